#pragma once

#include "engine/maths/Maths.h"

#include <span>

namespace Engine {

class Collider;
class Object;

/// Two colliders that touch, as one of the two sides sees it. Valid during the call only; the other side can
/// still be read in the call that tells of its end.
struct Contact {
    struct Point {
        Vec2 at;
        Vec2 normal; ///< from the other one to the receiver: up when the receiver has landed on it
    };

    Collider& collider;            ///< the other one
    Object& object;                ///< on which the other collider stands; a Body may be further up
    Collider& own;                 ///< the receiver's
    bool isTrigger;                ///< they overlap and don't push each other
    std::span<const Point> points; ///< none for triggers and at the end
};

} // namespace Engine
