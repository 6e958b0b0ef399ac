/*
 * Keeps Bullet's bodies and hinges in line with the components that are shown. Add and Remove only
 * edit a list; the work waits for Refresh, which drops what no longer fits, lets the rest follow
 * their objects and then builds what is missing. CastRay refreshes first, so it sees changes made
 * since the last step. A thing is found by its head, the component whose place it takes: a body,
 * or a collider that moves by itself.
 */
#include "physics3d/Simulation3D.h"

// From the components to Bullet's world. The step itself is in Step3D.cpp.
namespace Engine {

namespace {

// The pointer is bare, so a component must be removed before it dies. Numbers are never used
// twice: a collider that was hidden and shown again no longer matches the part made for it
// earlier.
struct Shown {
    Component* component;
    int number;
};
std::vector<Shown> shown; // bodies, colliders and hinges, in the order in which they came
int lastNumber = 0;
bool hasChanged = false; // that list, since the last refresh
std::unique_ptr<Simulation3D> simulation;

/// What a collider moves with: its body, or nothing but itself.
const Component* HeadOf(const Collider3D& collider) {
    const Ref<Body3D> body = collider.GetBody();
    // A trigger is its own head even under a body, so it becomes a separate thing and not one of
    // the body's parts.
    return body && !collider.trigger ? static_cast<const Component*>(body.Get()) : &collider;
}

std::vector<Shown> CollidersOf(const Component& head) {
    std::vector<Shown> found;
    for (const Shown& one : shown)
        if (auto* collider = dynamic_cast<Collider3D*>(one.component); collider && HeadOf(*collider) == &head)
            found.push_back(one);
    return found;
}

bool HasItsColliders(const Thing3D& thing) {
    // A thing without a body of its own is a single collider, which may have come under another
    // body, or lost one, since it was made.
    if (!thing.body && thing.parts[0].collider->GetBody() != thing.owner) return false;
    // Both lists are in the order of showing, so comparing them number by number finds any
    // collider that came, went or was shown again.
    return std::ranges::equal(CollidersOf(*thing.head), thing.parts, {}, &Shown::number, &Part3D::number);
}

} // namespace

void Simulation3D::Add(Component& component) {
    if (!simulation) simulation = std::make_unique<Simulation3D>();
    shown.push_back({&component, ++lastNumber});
    hasChanged = true;
}

void Simulation3D::Remove(Component& component) {
    std::erase_if(shown, [&](const Shown& one) { return one.component == &component; });
    hasChanged = true;
}

void Simulation3D::Step(float seconds) {
    // With nothing shown, Bullet's world is given up; the next Add makes a new one.
    if (shown.empty()) return Reset();
    simulation->Run(seconds);
}

void Simulation3D::Smooth() {
    if (!simulation) return;
    for (const auto& thing : simulation->things) thing->Smooth();
}

void Simulation3D::Reset() { simulation = nullptr; }

Simulation3D::~Simulation3D() {
    // Hinges go before bodies because they refer to them, and both must leave the world before
    // their owners free them, since it holds plain pointers.
    for (const auto& joint : joints) world.dynamics.removeConstraint(joint->constraint.get());
    for (const auto& thing : things) world.dynamics.removeRigidBody(thing->rigid.get());
}

void Simulation3D::Refresh() {
    hasChanged |= std::exchange(arrangement, Object::Arrangement()) != Object::Arrangement();
    // Must come first, so that Follow runs only on things that are still valid.
    DropOutdated();
    for (const auto& thing : things) thing->Follow();
    if (std::exchange(hasChanged, false)) MakeMissing();
}

void Simulation3D::DropOutdated() {
    std::vector<const Thing3D*> outdated;
    for (const auto& thing : things)
        if (!thing->IsUpToDate()) outdated.push_back(thing.get());
    // A dropped thing counts as a change, so MakeMissing can build it anew in the same refresh.
    // Without any change the costlier comparison of colliders is skipped.
    hasChanged |= !outdated.empty();
    if (!hasChanged) return;
    auto goes = [&](const Thing3D* thing) { return std::ranges::count(outdated, thing) > 0; };
    for (const auto& thing : things)
        if (!goes(thing.get()) && !HasItsColliders(*thing)) outdated.push_back(thing.get());

    // Joints hold plain pointers to their things, so they have to go before those are erased. A
    // hinge held by the world has no holder, and a null one is never among the outdated.
    std::erase_if(joints, [&](const auto& joint) {
        if (joint->hinge && joint->hinge->IsShown() && !goes(joint->thing) && !goes(joint->holder))
            return false;
        world.dynamics.removeConstraint(joint->constraint.get());
        return true;
    });
    for (const Thing3D* thing : outdated) world.dynamics.removeRigidBody(thing->rigid.get());
    std::erase_if(things, [&](const auto& thing) { return goes(thing.get()); });
}

void Simulation3D::MakeMissing() {
    for (const Shown& one : shown) {
        if (ThingOf(one.component)) continue;
        if (auto* body = dynamic_cast<Body3D*>(one.component)) MakeThing(*body, body);
        // A collider whose head is a body is passed over here, since MakeThing collects it for
        // that body.
        if (auto* collider = dynamic_cast<Collider3D*>(one.component);
            collider && HeadOf(*collider) == collider)
            MakeThing(*collider, collider->GetBody());
    }
    // Only now, when all the things have been made: a hinge may come earlier in the list than the
    // body that holds it.
    for (const Shown& one : shown)
        if (auto* hinge = dynamic_cast<Hinge3D*>(one.component)) MakeJoint(*hinge);
}

void Simulation3D::MakeThing(Component& head, Ref<Body3D> owner) {
    // The head's pose has no scale, so the scale stays in each part's matrix and goes into its
    // shape.
    const Matrix back = Pose3D::Of(*head.transform).FromWorld();
    if (!std::isfinite(back.at.Length())) return; // it is nowhere
    std::vector<Part3D> parts;
    for (const auto& [collider, number] : CollidersOf(head))
        parts.emplace_back(static_cast<Collider3D&>(*collider), number, back * collider->transform->World());
    things.push_back(std::make_unique<Thing3D>(head, std::move(owner), std::move(parts)));
    // With the default groups Bullet would keep things that are static or kinematic from meeting
    // each other, triggers among them. The same wide filter for all leaves the choice to our
    // dispatcher.
    world.dynamics.addRigidBody(things.back()->rigid.get(), btBroadphaseProxy::DefaultFilter,
                                btBroadphaseProxy::AllFilter);
}

void Simulation3D::MakeJoint(Hinge3D& hinge) {
    if (std::ranges::any_of(joints, [&](const auto& joint) { return joint->hinge == &hinge; })) return;
    const Ref<Body3D> heldBy = Joint3D::HolderOf(hinge);
    Thing3D *thing = ThingOf(hinge.Get<Body3D>().Get()), *holder = ThingOf(heldBy.Get());
    // Without a free body on either side there is nothing for the hinge to move. A holder that is
    // set but has no thing also means no joint, rather than one fixed to the world.
    if (!thing || (heldBy && !holder) || !(thing->isFree || (holder && holder->isFree))) return;
    joints.push_back(std::make_unique<Joint3D>(hinge, *thing, holder));
    // `true` turns off collisions between the two linked bodies.
    world.dynamics.addConstraint(joints.back()->constraint.get(), true);
}

Thing3D* Simulation3D::ThingOf(const Component* head) const {
    for (const auto& thing : things)
        if (thing->head.Get() == head) return thing.get();
    return nullptr;
}

std::optional<RayHit3D> Simulation3D::CastRay(Vec3 from, Vec3 direction, float distance, LayerMask mask) {
    direction = direction.Normalized();
    if (!simulation || direction == Vec3()) return {};
    simulation->Refresh();
    std::optional<RayHit3D> nearest;
    for (const auto& thing : simulation->things) {
        if (thing->isTrigger) continue;
        // The pose has no scale, so distances in the thing's space equal those in the world and
        // can be compared between things.
        const Matrix back = thing->pose.FromWorld();
        for (const Part3D& part : thing->parts) {
            if (!mask.Has(part.collider->object->layer)) continue;
            const std::optional<RayHit3D> hit =
                part.CastRay(back * from, back.Direction(direction), distance);
            if (!hit) continue;
            // Each hit shortens the ray, so a later one can't lie farther off: after hits at 6 and
            // then 4, a part at 5 is refused.
            distance = hit->distance;
            nearest = {hit->collider, from + direction * distance, thing->pose.turn * hit->normal, distance};
        }
    }
    return nearest;
}

} // namespace Engine
