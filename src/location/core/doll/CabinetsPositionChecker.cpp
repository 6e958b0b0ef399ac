#include "location/core/doll/CabinetsPositionChecker.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "location/core/LocationController.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

COMPONENT(CabinetsPositionChecker, Component)

constexpr float shortestPull = 0.55f; // units; a tapping finger slips less

const CabinetsPositionChecker::CabinetData* CabinetsPositionChecker::Find(float x) const {
    for (const CabinetData& zone : sceneCabinetsData)
        if (zone.posxMin < x && x < zone.posxMax) return &zone;
    return nullptr;
}

CabinetType CabinetsPositionChecker::ZoneAt(float x) const {
    const CabinetData* zone = Find(x);
    return zone ? zone->cabinetType : CabinetType::NONE;
}

void CabinetsPositionChecker::CheckFirstCabinetByPosition(Vec3 position) {
    if (const CabinetData* zone = Find(position.x)) cabinetTypeIn = zone->cabinetType;
}

void CabinetsPositionChecker::OnFrame() {
    const bool isTouched = TouchChecker::touchedObject == personageController->object;
    highestFinger = isTouched ? std::max(highestFinger, Engine::FirstFinger::Position().y) : 0;
    const bool isDragged = personageController->IsOnDraging();
    if (!isDragged && !personageController->movementController->isMoving) return;
    const Vec3 at = transform->Position();
    if (const CabinetData* zone = Find(at.x); zone && zone->cabinetType != cabinetTypeIn) {
        cabinetTypeIn = zone->cabinetType;
        cabinetChanged.Raise(cabinetTypeIn);
    }
    if (isDragged) CheckPosition(at.y);
}

/// On the screen, since the view moves with the panel.
bool CabinetsPositionChecker::IsPulledDown() const {
    const float pixels = highestFinger - Engine::FirstFinger::Position().y;
    return pixels >= shortestPull * Engine::Camera::Main()->PixelsPerUnit();
}

/// The finger is on a place that takes her, or on a button in the floor, and the cards don't hide that.
bool CabinetsPositionChecker::IsOverHerGoal() const {
    if (Engine::PointerDispatcher::IsOverUi(Engine::FirstFinger::Position())) return false;
    const auto touches = World::Find<TouchChecker>();
    const Vec2 finger = TouchChecker::Pointer();
    const auto thing = touches->ThingAt(finger);
    const auto button = thing ? thing->Get<Activity>() : nullptr;
    return touches->PlaceAt(finger, *personageController->activityComponent) ||
           (button && button->activityType == ActivityType::BUTTON_ONFLOOR);
}

void CabinetsPositionChecker::CheckPosition(float y) {
    const float depth = LocationController::PersonageArea().yMIN - y;
    const bool isLow = depth >= -offsetYTolerance || (isForCards && depth >= 0 && !IsOverHerGoal());
    const bool isDown = isLow && (inDownPosition || IsPulledDown());
    if (isDown == std::exchange(inDownPosition, isDown)) return;
    (isDown ? onEnterDownPosition : onExitDownPosition).Raise();
    if (isDown)
        personageController->ChangeParametrsInBackToPanel();
    else
        personageController->ChangeParametrsInBackFromPanel();
    Log::Message(isDown ? "DOWN_POS" : "UP_POS");
}

} // namespace Location
