#include "location/core/SurfaceSortOrder.h"

namespace Location {

COMPONENT(SurfaceSortOrder, Component)

void SurfaceSortOrder::AddTransform(Transform& thing) {
    RemoveTransform(thing);
    transformsOnSurface.push_back(&thing);
}

void SurfaceSortOrder::RemoveTransform(Transform& thing) { std::erase(transformsOnSurface, Ref(&thing)); }

void SurfaceSortOrder::OnStarted() {
    for (const Object* child : object->Children()) AddTransform(*child->transform);
}

void SurfaceSortOrder::Update() {
    std::erase(transformsOnSurface, nullptr);
    if (std::ranges::none_of(transformsOnSurface, [](const auto& thing) { return thing->HasMoved(); }))
        return;
    std::sort(transformsOnSurface.begin(), transformsOnSurface.end(),
              [](const auto& one, const auto& other) { return one->Position().y > other->Position().y; });
    int index = 0;
    for (const auto& thing : transformsOnSurface) {
        if (thing->Parent()) thing->object->SetSiblingIndex(index++); // what is dragged has none
        thing->ClearMoved();
    }
}

} // namespace Location
