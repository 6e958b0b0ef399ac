#pragma once

#include "physics3d/BulletWorld.h"
#include "physics3d/Joint3D.h"

namespace Engine {

/// Keeps Bullet's world like the scenes, and steps it. There is one only while a body or a collider is shown,
/// so each game begins with a new one, and other scenes pay nothing.
class Simulation3D {
public:
    static void Add(Component& shown);
    static void Remove(Component& hidden);
    static void Step(float seconds);
    static void Smooth();
    static void Reset();
    static std::optional<RayHit3D> CastRay(Vec3 from, Vec3 direction, float distance, LayerMask mask);

    ~Simulation3D();

private:
    /// Makes things and joints anew where components have changed, and follows the transforms.
    void Refresh();
    void DropOutdated();
    void MakeMissing();
    void MakeThing(Component& head, Ref<Body3D> owner);
    void MakeJoint(Hinge3D& hinge);
    Thing3D* ThingOf(const Component* head) const;

    void Run(float seconds);
    float SafeTime(float left) const;
    void WriteBack();

    Pairs3D pairs;
    BulletWorld world{pairs};
    std::vector<std::unique_ptr<Thing3D>> things;
    std::vector<std::unique_ptr<Joint3D>> joints;
    unsigned arrangement = 0; ///< of the objects, when it was last refreshed
};

} // namespace Engine
