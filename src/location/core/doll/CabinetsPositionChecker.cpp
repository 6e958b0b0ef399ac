#include "location/core/doll/CabinetsPositionChecker.h"

#include "location/core/LocationController.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

COMPONENT(CabinetsPositionChecker, Component)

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
    const bool isDragged = personageController->IsOnDraging();
    if (!isDragged && !personageController->movementController->isMoving) return;
    const Vec3 at = transform->Position();
    if (const CabinetData* zone = Find(at.x); zone && zone->cabinetType != cabinetTypeIn) {
        cabinetTypeIn = zone->cabinetType;
        cabinetChanged.Raise(cabinetTypeIn);
    }
    if (isDragged) CheckPosition(at.y);
}

void CabinetsPositionChecker::CheckPosition(float y) {
    const bool isDown = y - offsetYTolerance <= LocationController::PersonageArea().yMIN;
    if (isDown == std::exchange(inDownPosition, isDown)) return;
    (isDown ? onEnterDownPosition : onExitDownPosition).Raise();
    if (isDown)
        personageController->ChangeParametrsInBackToPanel();
    else
        personageController->ChangeParametrsInBackFromPanel();
}

} // namespace Location
