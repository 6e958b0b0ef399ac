#pragma once

#include "engine/Engine.h"

namespace Location {

/// Where the children of `holder` are, in their order; nowhere without one.
inline std::vector<Vec3> PointsOf(const Ref<Transform>& holder) {
    std::vector<Vec3> points;
    if (holder)
        for (const Object* child : holder->object->Children()) points.push_back(child->transform->Position());
    return points;
}

/// A copy of a template at the top of the scene.
inline Ref<Object> PlaceCopy(const Object& original, Vec3 point, Vec3 scale) {
    const Ref<Object> copy = Engine::Copy(original);
    copy->transform->SetPosition(point);
    copy->transform->SetScale(scale);
    return copy;
}

} // namespace Location
