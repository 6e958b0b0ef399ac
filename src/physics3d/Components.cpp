/*
 * Connects the components to the simulation: bodies, colliders and hinges enter it when shown and
 * leave it when hidden, and ray questions are passed on to it. RegisterPhysics3d makes the
 * component types known and hooks stepping, smoothing and the reset to the engine's events.
 */
#include "engine/draw/DrawnPlace.h"
#include "physics3d/Simulation3D.h"

namespace Engine {

COMPONENT(Body3D, Component, Halt)
COMPONENT(Hinge3D, Component)

void Body3D::OnShown() { Simulation3D::Add(*this); }
void Body3D::OnHidden() { Simulation3D::Remove(*this); }
void Collider3D::OnShown() { Simulation3D::Add(*this); }
void Collider3D::OnHidden() { Simulation3D::Remove(*this); }
void Hinge3D::OnShown() { Simulation3D::Add(*this); }
void Hinge3D::OnHidden() { Simulation3D::Remove(*this); }

std::optional<RayHit3D> Physics3D::CastRay(Vec3 from, Vec3 direction, float distance, LayerMask mask) {
    return Simulation3D::CastRay(from, direction, distance, mask);
}

COMPONENT_LIST(RegisterComponents3D, Body3D, Hinge3D, Collider3D, SphereCollider3D, BoxCollider3D,
               ConvexCollider3D)

} // namespace Engine

void RegisterPhysics3d() {
    using namespace Engine;
    RegisterComponents3D();
    World::onSimulate.Add(&Simulation3D::Step);
    Smoothing::onRenew.Add(&Simulation3D::Smooth);
    // Otherwise Bullet's world would stay in its global until the program's statics are destroyed.
    World::onQuit.Add(&Simulation3D::Reset);
}
