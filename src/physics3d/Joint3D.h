#pragma once

#include "physics3d/Hinge3D.h"
#include "physics3d/Thing3D.h"

namespace Engine {

/// A hinge as Bullet has it. It lasts as long as the two things do.
class Joint3D {
public:
    /// `holder` none: the world.
    Joint3D(Hinge3D& hinge, Thing3D& thing, Thing3D* holder);
    static Ref<Body3D> HolderOf(const Hinge3D& hinge) { return hinge.heldBy; }

    /// Sets the spring's pull for the next `seconds`.
    void Pull(float seconds);
    void WriteBack() { hinge->angle = Degrees(constraint->getHingeAngle()); }

    const Ref<Hinge3D> hinge;
    Thing3D* const thing;
    Thing3D* const holder;
    std::unique_ptr<btHingeConstraint> constraint;
};

} // namespace Engine
