/*
 * Ties a Body to the Simulation through its life, and reads and sets its rotation about z with the
 * parent's included.
 */
#include "engine/physics/Body.h"

#include "engine/physics/Simulation.h"

namespace Engine {

COMPONENT(Body, Component, Halt)

void Body::OnCreated() { Simulation::Add(*this); }
void Body::OnShown() { Simulation::Enter(*this); }
void Body::OnDestroyed() { Simulation::Remove(*this); }

void Body::OnHidden() {
    Simulation::Leave(*this);
    // Force gathered for a step that it no longer takes part in must not act later.
    force = {};
    if (!object->IsShown()) Halt();
}

float Body::Rotation() const {
    const Transform* parent = transform->Parent();
    return transform->LocalAngles().z + (parent ? parent->Angles().z : 0);
}

void Body::SetRotation(float degrees) {
    const Transform* parent = transform->Parent();
    // Under a parent at 30 degrees, 90 is stored as 60. Turns about x and y are reset.
    transform->SetLocalAngles({0, 0, degrees - (parent ? parent->Angles().z : 0)});
}

bool Body::Touches(const Collider& other) const {
    return thing && std::any_of(thing->presences.begin(), thing->presences.end(),
                                [&](const Presence* own) { return Pairs::DoTouch(*own->collider, other); });
}

} // namespace Engine
