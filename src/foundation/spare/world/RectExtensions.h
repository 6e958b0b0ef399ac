#pragma once

#include "engine/physics/Collider.h"

namespace Additions::Extensions {

/// Questions to an upright area of the world.
class RectExtensions {
public:
    /// Everywhere equally likely, the edges included.
    static Vec2 GetRandomPosition(const Rect& rect);

    /// What lies in it on the layer "Rect", between the depths -1 and 1. Only `maxTarget` colliders are
    /// looked at, whether their objects have a T or not.
    template <class T> static std::vector<Ref<T>> CheckAreaForTarget(const Rect& rect, int maxTarget) {
        std::vector<Ref<T>> targets;
        for (const Ref<Engine::Collider>& collider : CollidersIn(rect, maxTarget))
            if (Ref<T> target = collider->Get<T>()) targets.push_back(target);
        return targets;
    }

private:
    static std::vector<Ref<Engine::Collider>> CollidersIn(const Rect& rect, int most);
};

} // namespace Additions::Extensions
