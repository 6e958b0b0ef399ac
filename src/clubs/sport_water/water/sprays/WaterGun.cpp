#include "clubs/sport_water/water/sprays/WaterGun.h"

#include "engine/draw/Camera.h"
#include "foundation/world/Directions.h"
#include "location/core/TouchChecker.h"
#include "location/life/states/ItemForms.h"

namespace Location::WaterClub {

using ::Game::Scripts::Utils::VectorUtils;

COMPONENT(WaterGunController, Component, EnableGun)
COMPONENT(WaterGunActivity, MovableActivity)
COMPONENT(WaterGunTaker, ActivityTaker)

static Vec2 OnScreen(Vec3 point) { return Engine::Camera::Main()->WorldToScreen(point); }

/// Whoever aims it stands right behind it: a finger on it means the gun then.
void WaterGunController::EnableGun(bool on) {
    canMove = on;
    on ? water->Play() : water->Stop();
    if (const auto gun = target->Get<WaterGunActivity>())
        on ? gun->ChangeHitPriority(overTheDoll) : gun->BackHitPriority();
}

float WaterGunController::AngleOfFinger() const {
    return VectorUtils::GetAngleToTarget2D(screenPos, OnScreen(TouchChecker::Pointer()));
}

/// Also without a doll: one may walk up while the finger is down.
void WaterGunController::OnDragStart() {
    screenPos = OnScreen(target->Position());
    angleOffset = target->Angles().z - AngleOfFinger();
}

void WaterGunController::OnDrag() {
    if (!canMove) return;
    // Behind the gun the finger's angle jumps by a whole turn.
    const float wanted = std::remainder(AngleOfFinger() + angleOffset, 360.f);
    const float angle = std::clamp(wanted, minAngle, maxAngle), raised = angle / maxAngle;
    target->SetAngles({0, 0, angle});
    const float life = Engine::Mix(minLifeTime, maxLifeTime, raised);
    const float speed = Engine::Mix(maxXVelosity, minXVelosity, raised);
    water->life = {life, life};
    water->speed = {speed, speed};
}

void WaterGunActivity::OnDragStart() {
    isThisObject = true;
    PostEventStartDrag();
    waterGunController->OnDragStart();
}

void WaterGunActivity::OnDrag() {
    if (isThisObject) waterGunController->OnDrag();
}

void WaterGunActivity::OnDragEnd() {
    if (std::exchange(isThisObject, false)) PostEventEndDrag();
}

void WaterGunTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::PERSONAGE) controller->EnableGun(true);
}

void WaterGunTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    controller->EnableGun(false);
}

} // namespace Location::WaterClub
