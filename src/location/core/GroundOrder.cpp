#include "location/core/GroundOrder.h"

namespace Location {

COMPONENT(GroundOrder, Component)

constexpr float stepsPerUnit = 20;

void GroundOrder::OnShown() { seen = 0; }

void GroundOrder::OnLateFrame() {
    if (std::exchange(seen, transform->Version()) == transform->Version()) return;
    const Object* parent = object->Parent();
    const bool isOnOther = parent && parent->GetAbove<GroundOrder>();
    Get<Engine::SortingGroup>()->SetOrder(
        isOnOther ? 1 : -int(std::lround(transform->Position().y * stepsPerUnit)));
}

} // namespace Location
