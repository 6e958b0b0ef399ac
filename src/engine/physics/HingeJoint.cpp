/*
 * Keeps a Box2D revolute joint for each shown hinge whose two bodies can be joined. Sync notes
 * once how the two stand, then makes a missing joint or drops one that can move neither side. The
 * note outlives the joint, so a later joint still measures from the first pose; Connect forgets
 * it.
 */
#include "engine/physics/HingeJoint.h"

#include "engine/physics/Box2D.h"

namespace Engine {

COMPONENT(HingeJoint, Component)

namespace {

std::vector<HingeJoint*> hinges; ///< the shown ones

/// A point of a thing's transform as Box2D counts it: unscaled.
b2Vec2 OnBody(const Thing& thing, Vec2 local) {
    return ToB2(Rotated(Vec2(thing.transform->ToWorld(local)) - thing.pose.at, -Degrees(thing.pose.angle)));
}

} // namespace

void HingeJoint::Connect(Ref<Body> to) {
    Hinges::Loosen(*this);
    connectedBody = std::move(to);
    rest.reset();
}

void HingeJoint::OnShown() {
    body = Get<Body>();
    hinges.push_back(this);
}

void HingeJoint::OnHidden() {
    // Comes before the removal, since LetGo reaches only the joints of listed hinges. `rest` stays
    // for the next showing.
    Hinges::Loosen(*this);
    std::erase(hinges, this);
}

void Hinges::Sync() {
    for (HingeJoint* hinge : hinges) {
        const Thing* own = hinge->body ? Simulation::ThingOf(*hinge->body) : nullptr;
        const Thing* other = hinge->connectedBody ? Simulation::ThingOf(*hinge->connectedBody) : nullptr;
        if (!own || !other || own == other) continue;
        const float turn = own->owner->Rotation() - other->owner->Rotation();
        if (!hinge->rest)
            hinge->rest = {other->transform->ToLocal(own->transform->ToWorld(hinge->anchor)), turn};
        if (own->kind != Thing::Free && other->kind != Thing::Free)
            Loosen(*hinge); // nobody can give way
        else if (!hinge->joint)
            Fasten(*hinge, *own, *other, turn - hinge->rest->turn);
    }
}

void Hinges::Fasten(HingeJoint& hinge, const Thing& own, const Thing& other, float turned) {
    b2RevoluteJointDef def;
    def.bodyA = other.body;
    def.bodyB = own.body;
    def.localAnchorA = OnBody(other, hinge.rest->pin);
    def.localAnchorB = OnBody(own, hinge.anchor);
    // Box2D counts the joint's angle from here. Pinned at 30 degrees and rejoined at 50, `turned`
    // is 20, so the joint starts at 20 and the limits still count from the first pose.
    def.referenceAngle = own.pose.angle - other.pose.angle - Radians(turned);
    def.enableLimit = hinge.limits.x < hinge.limits.y;
    if (def.enableLimit) {
        def.lowerAngle = Radians(hinge.limits.x);
        def.upperAngle = Radians(hinge.limits.y);
    }
    hinge.joint = Simulation::World().CreateJoint(&def);
}

void Hinges::Loosen(HingeJoint& hinge) {
    if (hinge.joint) Simulation::World().DestroyJoint(std::exchange(hinge.joint, nullptr));
}

// Box2D destroys a body's joints along with it, so this has to run before the body goes, or
// `joint` would dangle.
void Hinges::LetGo(const Thing& thing) {
    for (HingeJoint* hinge : hinges)
        if (hinge->joint &&
            (hinge->joint->GetBodyA() == thing.body || hinge->joint->GetBodyB() == thing.body))
            Loosen(*hinge);
}

} // namespace Engine
