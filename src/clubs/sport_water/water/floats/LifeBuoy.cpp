#include "clubs/sport_water/water/floats/LifeBuoy.h"

#include "engine/physics/Contact.h"
#include "location/core/TouchChecker.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(LifeBuoyController, ALongPoolObject)
COMPONENT(LifeBuoyStartTakerInitializator, AStartTakerInializator, SetTaker)
COMPONENT(LifeBuoyActivity, MovableActivity)

constexpr float ceiling = 6.45f; // it never lies higher
constexpr int behindPools = -2;  // sorting order

/// Beyond the far rim of a pool.
constexpr struct {
    float above, from, to;
} backs[] = {{4.4f, -15, 15}, {4.4f, -96, -63}, {3.7f, 93, 127}};

// ---- how it looks ----

void LifeBuoyController::EnableOnWaterParticles(bool enable) {
    waterRingsParticle->object->SetActive(enable);
    if (enable) waterRingsParticle->Play();
}

void LifeBuoyController::Trigger(const Engine::Contact& contact, const std::string& clip) {
    if (anim && contact.object.tag == "WorkSpace" && &contact.own == collisionCollider.Get())
        anim->Trigger(clip);
}

// ---- the drag ----

void LifeBuoyActivity::OnStarted() {
    MovableActivity::OnStarted();
    firstStartPosition = startPosition;
    startTakerInitializator->SetTaker();
}

void LifeBuoyActivity::OnDragStart() {
    if (TouchChecker::touchedObject != object || !IsCanMove) return;
    MovableActivity::OnDragStart();
    startPosition = transform->Position();
    controller->EnableCollisionCollider(false);
    controller->EnableShadow(false);
}

void LifeBuoyActivity::OnDragEnd() {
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

void LifeBuoyActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_INFL_BALL);
}

void LifeBuoyActivity::BackOnStart() {
    object->SetParent(startParent.Get());
    const Vec3 at = transform->Position();
    if (at.y > ceiling) MoveOnPosition({at.x, ceiling, 0});
    const bool isBehind = std::ranges::any_of(
        backs, [&](const auto& back) { return at.y > back.above && at.x > back.from && at.x < back.to; });
    if (isBehind) ChangeLayer("Default");
    ChangeSortingOrder(isBehind ? behindPools : 0);
}

// ---- places ----

void LifeBuoyActivity::Action(ActivityTaker* place) {
    if (!place) return;
    if (place->takerType == TakerType::WATER_LONG_POOL) return FloatOn(*place);
    if (place->takerType != TakerType::PERSONAGE) return;
    MovableActivity::Action(place);
    ShowImages(*object, false);
    isStandedOnTaker = true;
    LocationSounds::PlayActivitySound(ActivityType::LIFE_BUOY);
}

void LifeBuoyActivity::FloatOn(ActivityTaker& river) {
    ChangeLayer("Default");
    ChangeSortingOrder(0);
    startPosition = firstStartPosition;
    currentTaker = &river;
    if (river.activityPosition) object->SetParent(river.activityPosition->object);
    isStandedOnTaker = true;
    controller->Initialize(river);
    controller->StartMove();
    controller->EnableOnWaterParticles(true);
}

void LifeBuoyActivity::BreakAction(ActivityTaker* place) {
    const TakerType left = place ? place->takerType : TakerType::NONE;
    if (left == TakerType::WATER_LONG_POOL) {
        controller->StopMove(); // first, or it would end the flight home as well
        controller->EnableOnWaterParticles(false);
        BackSortingOrder();
        isStandedOnTaker = false;
    }
    MovableActivity::BreakAction(place);
    if (left == TakerType::PERSONAGE) {
        ShowImages(*object, true);
        EnableCollider(true);
        isStandedOnTaker = false;
    }
}

} // namespace Location::WaterClub
