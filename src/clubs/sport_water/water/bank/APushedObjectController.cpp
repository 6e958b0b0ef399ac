#include "clubs/sport_water/water/bank/APushedObjectController.h"

namespace Location::WaterClub {

COMPONENT(APushedObjectController, Component, PushOut)

Vec3 APushedObjectController::GetNearestColliderPoint(const Transform& position) const {
    Vec3 nearest;
    float best = std::numeric_limits<float>::max();
    for (const auto& point : posesExtremePosition) {
        if (!point) continue;
        const float distance = Distance(position.Position(), point->Position());
        if (distance >= best) continue;
        best = distance;
        nearest = point->Position();
    }
    return nearest;
}

void APushedObjectController::PushOut(Ref<Object> pushedObject) const {
    if (pushedObject) pushedObject->transform->SetPosition(GetNearestColliderPoint(*pushedObject->transform));
}

} // namespace Location::WaterClub
