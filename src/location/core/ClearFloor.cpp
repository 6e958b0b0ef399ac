#include "location/core/ClearFloor.h"

#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

COMPONENT(ClearFloor, Component)

constexpr float beside = 1; // units off the floor: so far they go

bool ClearFloor::IsBetween(float x, float otherX) {
    const auto [left, right] = std::minmax(x, otherX);
    return std::ranges::any_of(all, [=](const ClearFloor* one) {
        const float middle = one->transform->Position().x;
        return left < middle + one->width / 2 && right > middle - one->width / 2;
    });
}

void ClearFloor::OnFrame() {
    for (const auto& doll : World::FindAll<PersonageController>()) {
        const Vec3 at = doll->transform->Position();
        const float away = at.x - transform->Position().x, side = away < 0 ? -1 : 1;
        if (std::abs(away) > width / 2) continue;
        if (doll->isOnDialog) doll->BreakCurrentDialog();
        const auto& legs = *doll->movementController;
        const bool isGoing = legs.isMoving && float(legs.direction) == side;
        if (!isGoing && VisibleOnCameraController::IsFree(*doll))
            VisibleOnCameraController::Send(*doll, {at.x + side * (width / 2 + beside) - away, at.y});
    }
}

} // namespace Location
