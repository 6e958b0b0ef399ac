#include "engine/physics/Simulation.h"

namespace Engine {

COMPONENT_LIST(RegisterPhysicsComponents, Body, Collider, BoxCollider, CircleCollider, CapsuleCollider,
               EdgeCollider, PolygonCollider)

void RegisterPhysics() {
    RegisterPhysicsComponents();
    World::onSimulate.Add(&Simulation::Step);
    World::onDraw.Add(&Simulation::Smooth); // before the drawing itself, which is registered later
    World::onQuit.Add(&Simulation::Reset);
}

} // namespace Engine
