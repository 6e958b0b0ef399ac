#include "foundation/spare/areas/RectangleAreaObserver.h"

#include "foundation/spare/world/RectExtensions.h"

namespace Additions::Utils::Rectangle {

COMPONENT(RectTriggerObserver, Component)
COMPONENT(RectangleAreaObserver, Component)

constexpr int mostSeen = 3;

void RectTriggerObserver::OnRectEnter(RectangleArea& area) {
    onRect = true;
    OnAreaEnter.Raise(area);
}

void RectTriggerObserver::OnRectExit(RectangleArea& area) {
    onRect = false;
    OnAreaExit.Raise(area);
}

void RectangleAreaObserver::OnCreated() {
    if (!rectangleArea) rectangleArea = Get<RectangleArea>();
}

void RectangleAreaObserver::OnPhysicsStep() {
    const auto found = Extensions::RectExtensions::CheckAreaForTarget<RectTriggerObserver>(
        rectangleArea->Rectangle(), mostSeen);
    for (const Ref<RectTriggerObserver>& one : found) {
        if (!one || std::ranges::count(inside, one) > 0) continue;
        inside.push_back(one);
        one->OnRectEnter(*rectangleArea);
    }
    for (auto i = std::ssize(inside); i-- > 0;) {
        const Ref<RectTriggerObserver> one = inside[size_t(i)];
        if (one && std::ranges::count(found, one) > 0) continue;
        inside.erase(inside.begin() + i);
        if (one) one->OnRectExit(*rectangleArea);
    }
}

} // namespace Additions::Utils::Rectangle
