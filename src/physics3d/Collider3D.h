#pragma once

#include "engine/Engine.h"

namespace Engine {

class Body3D;

/// A ball about `center` when it has a radius; else the hull of the points.
struct Shape3D {
    Vec3 center;
    float radius = 0;
    std::vector<Vec3> points;
};

/// The form with which an object touches others in space. It belongs to the nearest Body3D on its object or
/// above; without one it is scenery. Scenery that code moves hits what is on the way: to put it elsewhere,
/// also switch it off and on.
///
/// Two meet when one belongs to a body that is not kinematic, or one is a trigger and the other belongs to
/// any body. Its form is read when it is shown, and follows the transform's scale.
class Collider3D : public Component {
public:
    bool trigger = false;  ///< tells of contacts but pushes nothing
    float friction = 0.4f; ///< 0: ice, whatever the other has
    float bounce = 0;      ///< 1: comes back as fast as it came; the higher of the two counts

    /// None for scenery.
    Ref<Body3D> GetBody() const;
    /// With each point taken through `to`.
    virtual Shape3D Shape(const Matrix& to) const = 0;

    FIELDS(trigger, friction, bounce, offset)

protected:
    /// The middle and the size of the mesh on its object; of a unit cube when there is none.
    std::pair<Vec3, Vec3> MeshBox() const;
    void OnShown() override;
    void OnHidden() override;

    Vec3 offset;
};

class SphereCollider3D : public Collider3D {
public:
    float Radius() const;
    Shape3D Shape(const Matrix& to) const override;

private:
    float radius = 0; ///< 0: as the mesh on its object
    FIELDS(radius)
};

class BoxCollider3D : public Collider3D {
public:
    Shape3D Shape(const Matrix& to) const override;

private:
    Vec3 size; ///< 0: as the mesh on its object
    FIELDS(size)
};

/// As if its points were wrapped in foil: it has no hollows.
class ConvexCollider3D : public Collider3D {
public:
    Shape3D Shape(const Matrix& to) const override;

private:
    std::vector<Vec3> points; ///< none: those of the mesh on its object
    FIELDS(points)
};

} // namespace Engine
