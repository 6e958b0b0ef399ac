/*
 * Registers the physics components and hooks the Simulation into the World's simulating and
 * quitting and into Smoothing.
 */
#include "engine/draw/DrawnPlace.h"
#include "engine/physics/Simulation.h"

namespace Engine {

COMPONENT_LIST(RegisterPhysicsComponents, Body, Collider, BoxCollider, CircleCollider, CapsuleCollider,
               EdgeCollider, PolygonCollider, SpringJoint, HingeJoint)

void RegisterPhysics() {
    RegisterPhysicsComponents();
    World::onSimulate.Add(&Simulation::Step);
    Smoothing::onRenew.Add(&Simulation::Smooth);
    World::onQuit.Add(&Simulation::Reset);
}

} // namespace Engine
