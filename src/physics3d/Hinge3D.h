#pragma once

#include "physics3d/Body3D.h"

namespace Engine {

/// Lets the body on its object do nothing but turn about one axis, like a door. Angles are degrees from how
/// it stood in its first physics step, and count as the transform's do.
class Hinge3D : public Component {
public:
    using Needs = Companions<Body3D>;

    /// It pulls with `spring` for each radian that is left to `target`, and brakes with `damper`.
    bool useSpring = false;
    float spring = 0, damper = 0, target = 0;

    /// -180 to 180, as of the last physics step.
    float Angle() const { return angle; }

    FIELDS(useSpring, spring, damper, target, anchor, axis, limits, heldBy)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    friend class Joint3D;
    Vec3 anchor, axis{1, 0, 0}; ///< in its own space
    Vec2 limits;                ///< the lowest and the highest angle; equal: none
    Ref<Body3D> heldBy;         ///< none: the world. The two pass through each other
    float angle = 0;
    std::optional<Matrix> held; ///< the hinge as seen from what holds it
};

} // namespace Engine
