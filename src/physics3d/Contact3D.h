#pragma once

#include "physics3d/Collider3D.h"

#include <span>

namespace Engine {

/// Two colliders that touch, as one of the two sides sees it. Valid during the call only.
struct Contact3D {
    struct Point {
        Vec3 at;
        Vec3 normal; ///< from the other one to the receiver: up when the receiver has landed on it
    };

    Collider3D& collider;          ///< the other one
    Object& object;                ///< on which the other collider stands; a body may be further up
    Collider3D& own;               ///< the receiver's
    bool isTrigger;                ///< they overlap and don't push each other
    std::span<const Point> points; ///< at least one at the beginning, none at the end
};

/// A second base for components that hear of contacts: those on the collider's object and on its body's, in
/// their order. Of the two sides, the collider that was shown first hears first.
class IContact3D {
public:
    virtual ~IContact3D() = default;
    /// Comes when the two have already bounced off each other, so a velocity that is set here stands. When
    /// the other one is no fixed scenery, it can't push again for a moment: a racket that swings on does not
    /// hit twice.
    virtual void OnContactEnter3D(const Contact3D&) {}
    /// Also when one was switched off, but not when it was destroyed.
    virtual void OnContactExit3D(const Contact3D&) {}
};

} // namespace Engine
