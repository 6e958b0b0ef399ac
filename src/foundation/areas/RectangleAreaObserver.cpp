#include "foundation/areas/RectangleAreaObserver.h"

#include "engine/physics/Physics.h"

namespace Additions::Utils::Rectangle {

COMPONENT(RectTriggerObserver, Component)
COMPONENT(RectangleAreaObserver, Component)

constexpr int mostSeen = 3;

static std::vector<Ref<RectTriggerObserver>> ObserversIn(const Rect& area) {
    auto colliders = Engine::Physics::InBox(area.Center(), area.Size(), 0, Engine::LayerMask::Of({"Rect"}));
    std::erase_if(colliders, [](const auto& one) { return std::abs(one->transform->Position().z) > 1; });
    if (colliders.size() > mostSeen) colliders.resize(mostSeen);
    std::vector<Ref<RectTriggerObserver>> found;
    for (const Ref<Engine::Collider>& collider : colliders)
        if (auto observer = collider->Get<RectTriggerObserver>()) found.push_back(observer);
    return found;
}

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
    const auto found = ObserversIn(rectangleArea->Rectangle());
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
