#include "clubs/sport_water/water/floats/AFloatActivity.h"

#include "engine/physics/Contact.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(AFloatController, ALongPoolObject)
COMPONENT(AFloatActivity, MovableActivity)

constexpr float ceiling = 6.45f; // it never lies higher
constexpr int behindPools = -2;  // sorting order

// ---- how it looks ----

void AFloatController::EnableOnWaterParticles(bool enable) {
    waterRingsParticle->object->SetActive(enable);
    if (enable) waterRingsParticle->Play();
}

void AFloatController::SetAnimation(const std::string& clip) {
    if (anim) anim->Trigger(clip);
}

void AFloatController::Trigger(const Engine::Contact& contact, const std::string& clip) {
    if (contact.object.tag == "WorkSpace" && &contact.own == collisionCollider.Get()) SetAnimation(clip);
}

// ---- the drag ----

void AFloatActivity::OnStarted() {
    MovableActivity::OnStarted();
    firstStartPosition = startPosition;
    startTakerInitializator->SetOnTaker();
}

void AFloatActivity::OnDragStart() {
    if (!IsCanMove) return;
    MovableActivity::OnDragStart();
    startPosition = transform->Position();
    controller->EnableCollisionCollider(false);
    controller->EnableShadow(false);
}

void AFloatActivity::OnDragEnd() {
    if (!isThisObject) return;
    controller->EnableShadow(true);
    BackLayer();
    TryToSetTaker();
    PostEventEndDrag();
    EnableCollider(true);
    isThisObject = false;
    controller->EnableCollisionCollider(true);
    PlayEndDragSound();
}

void AFloatActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_INFL_BALL);
}

bool AFloatActivity::IsBehindPool(Vec2 at) const {
    const auto isBehind = [&](float back, float from, float to) {
        return at.y > back && at.x > from && at.x < to;
    };
    return isBehind(backs.left, -96, -63) || isBehind(backs.middle, -15, 15) ||
           isBehind(backs.right, 93, 127);
}

void AFloatActivity::BackOnStart() {
    object->SetParent(startParent.Get());
    const Vec3 at = transform->Position();
    if (at.y > ceiling) MoveOnPosition({at.x, ceiling, 0});
    const bool isBehind = IsBehindPool(at);
    if (isBehind) ChangeLayer("Default");
    ChangeSortingOrder(isBehind ? behindPools : 0);
}

// ---- places ----

void AFloatActivity::Action(ActivityTaker* place) {
    if (!place) return;
    if (place->takerType == TakerType::WATER_LONG_POOL) return FloatOn(*place);
    if (place->takerType != TakerType::PERSONAGE) return;
    MovableActivity::Action(place);
    OnGiven();
    LocationSounds::PlayActivitySound(activityType);
}

void AFloatActivity::FloatOn(ActivityTaker& river) {
    ChangeLayer("Default");
    ChangeSortingOrder(0);
    startPosition = firstStartPosition;
    currentTaker = &river;
    if (river.activityPosition) object->SetParent(river.activityPosition->object);
    controller->Initialize(river);
    controller->StartMove();
    controller->EnableOnWaterParticles(true);
}

void AFloatActivity::BreakAction(ActivityTaker* place) {
    const TakerType left = place ? place->takerType : TakerType::NONE;
    if (left == TakerType::WATER_LONG_POOL) {
        controller->StopMove(); // first, or it would end the flight home as well
        controller->EnableOnWaterParticles(false);
        BackSortingOrder();
    }
    MovableActivity::BreakAction(place);
    if (left == TakerType::PERSONAGE) {
        ShowImages(*object, true); // its shadow too
        EnableCollider(true);
    }
}

} // namespace Location::WaterClub
