#include "engine/draw/DrawnPlace.h"
#include "engine/physics/Box2D.h"
#include "engine/physics/Physics.h"

namespace Engine {

namespace {

constexpr int velocityRounds = 8, positionRounds = 3; // fewer let piles sink into each other
constexpr float unmovable = 1e12f;                    // mass of what code moves
constexpr float lightest = 1e-4f, heaviest = 1e6f;    // mass of all others
constexpr float shapeTolerance = 5e-4f;               // units; smaller changes are rounding
constexpr float smallestScale = 1e-4f;                // below that a collider is nowhere

b2World* world = nullptr;
std::vector<std::unique_ptr<Thing>> things;
std::vector<Presence*> waiting; ///< for a place in a thing
std::unordered_map<const Object*, Body*> bodies;

/// From a collider's space to that of its body.
Matrix ToBody(const Pose& pose, const Matrix& m) {
    float c = std::cos(pose.angle), s = std::sin(pose.angle);
    auto turn = [&](Vec2 v) { return Vec3(c * v.x + s * v.y, c * v.y - s * v.x); };
    return {turn(m.right), turn(m.up), {}, turn(Vec2(m.at) - pose.at)};
}

bool IsSameShape(const Matrix& a, const Matrix& b) {
    return IsNear(a.right, b.right, shapeTolerance) && IsNear(a.up, b.up, shapeTolerance) &&
           IsNear(a.at, b.at, shapeTolerance);
}

Body* BodyAbove(const Object& object) {
    for (const Object* o = &object; o; o = o->Parent())
        if (auto found = bodies.find(o); found != bodies.end()) return found->second;
    return nullptr;
}

} // namespace

b2World& Simulation::World() {
    if (!world) {
        world = new b2World({0, 0});
        world->SetAllowSleeping(false); // a trigger that is moved onto a sleeping body would tell nothing
        Pairs::Listen(*world);
    }
    return *world;
}

void Simulation::Reset() {
    Physics::SetGravity(-9.81f);
    Pairs::Reset();
    // Even an empty world remembers in which order its places fell free, and would solve contacts by that.
    if (things.empty()) delete std::exchange(world, nullptr);
}

void Simulation::Complain(Thing& thing, const std::string& what) {
    if (thing.owner) thing.owner->Halt(), thing.owner->force = {};
    if (std::exchange(thing.hasComplained, true)) return;
    Log::Error(Text(thing.transform->object->Path(), " ", what, ": put to rest"));
}

// ---- coming and going ----

Thing* Simulation::Make(Transform& transform, Body* owner) {
    auto made = std::make_unique<Thing>();
    Thing& thing = *made;
    thing.transform = &transform;
    thing.owner = owner;
    b2BodyDef def;
    thing.body = World().CreateBody(&def);
    Follow(thing);
    thing.kind = Thing::Scenery;
    Put(thing, thing.pose);
    things.push_back(std::move(made));
    return &thing;
}

/// For a collider without a body. One that comes back elsewhere has moved, and so meets the scenery.
Thing* Simulation::MakeAlone(Collider& collider) {
    Thing* thing = Make(*collider.transform, nullptr);
    if (collider.stoodAt && !IsNear(*collider.stoodAt, thing->pose.at, smallestChange))
        collider.hasMoved = true;
    collider.stoodAt = thing->pose.at;
    if (collider.hasMoved) SetKind(*thing);
    return thing;
}

void Simulation::Remove(Thing& thing) {
    Hinges::LetGo(thing);
    World().DestroyBody(thing.body);
    std::erase_if(things, [&](const auto& one) { return one.get() == &thing; });
}

void Simulation::Add(Body& body) { bodies[body.object] = &body; }
void Simulation::Remove(Body& body) { bodies.erase(body.object); }

void Simulation::Enter(Body& body) {
    for (Ref<Collider>& collider : body.object->GetAllBelow<Collider>()) // some may have been scenery so far
        if (collider->presence) TakeOut(*collider->presence);
    body.thing = Make(*body.transform, &body);
    SetKind(*body.thing);
}

void Simulation::Leave(Body& body) {
    Thing* thing = std::exchange(body.thing, nullptr);
    if (!thing) return;
    std::vector<Ref<Collider>> colliders;
    for (Presence* presence : thing->presences) colliders.push_back(presence->collider);
    for (Ref<Collider>& collider : colliders) TakeOut(*collider->presence);
    Remove(*thing);
    for (Ref<Collider>& collider : colliders)
        if (collider && collider->presence) Pairs::End(*collider->presence);
}

void Simulation::Enter(Collider& collider) {
    collider.presence = std::make_unique<Presence>();
    collider.presence->collider = &collider;
    waiting.push_back(collider.presence.get());
}

void Simulation::Leave(Collider& collider) {
    if (!collider.presence) return;
    TakeOut(*collider.presence);
    std::unique_ptr<Presence> gone = std::move(collider.presence);
    std::erase(waiting, gone.get());
    Pairs::End(*gone);
}

/// Takes a collider out of Box2D's world. It waits for its next place; whom it touched is not told yet.
void Simulation::TakeOut(Presence& presence) {
    Thing* thing = std::exchange(presence.thing, nullptr);
    if (!thing) return;
    for (b2Fixture* fixture : std::exchange(presence.fixtures, {})) thing->body->DestroyFixture(fixture);
    std::erase(thing->presences, &presence);
    if (!thing->owner && thing->kind == Thing::Moved) presence.collider->hasMoved = true;
    if (thing->owner)
        Weigh(*thing);
    else
        Remove(*thing);
    waiting.push_back(&presence);
}

void Simulation::Settle() {
    std::erase_if(waiting, [](Presence* presence) {
        Collider& collider = *presence->collider;
        Body* body = BodyAbove(*collider.object);
        if (body && !body->thing) return false;
        presence->owner = body;
        presence->thing = body ? body->thing : MakeAlone(collider);
        presence->thing->presences.push_back(presence);
        presence->version = collider.transform->Version();
        presence->layer = collider.object->layer;
        Build(*presence);
        return true;
    });
}

// ---- what the game changed ----

void Simulation::Sync(float step) {
    static std::vector<Presence*> strays;
    for (const auto& one : things) {
        Thing& thing = *one;
        bool hasMoved = thing.transform->Version() != thing.version;
        if (hasMoved) Follow(thing);
        if (thing.owner && std::exchange(thing.owner->isChanged, false)) SetKind(thing);
        for (Presence* presence : thing.presences)
            if (!Follow(*presence, hasMoved)) strays.push_back(presence);
        if (thing.kind == Thing::Moved)
            Drive(thing, step);
        else if (thing.kind == Thing::Free && step > 0)
            Launch(thing, step);
    }
    for (Presence* presence : strays) TakeOut(*presence);
    strays.clear();
    if (!waiting.empty()) Settle();
}

/// False when it belongs to another thing by now.
bool Simulation::Follow(Presence& presence, bool hasMoved) {
    Collider& collider = *presence.collider;
    Thing& thing = *presence.thing;
    if (collider.transform != thing.transform) hasMoved = collider.transform->Version() != presence.version;
    if (hasMoved) {
        presence.version = collider.transform->Version();
        if ((!thing.owner || collider.transform != thing.transform) &&
            BodyAbove(*collider.object) != thing.owner)
            return false;
    }
    if (collider.isChanged ||
        (hasMoved && !IsSameShape(ToBody(thing.pose, collider.transform->World()), presence.shape)))
        Build(presence);
    if (collider.object->layer != presence.layer) {
        presence.layer = collider.object->layer;
        for (b2Fixture* fixture : presence.fixtures) fixture->Refilter();
    }
    return true;
}

void Simulation::SetKind(Thing& thing) {
    thing.kind = thing.owner && !thing.owner->kinematic ? Thing::Free : Thing::Moved;
    thing.body->SetType(b2_dynamicBody);
    thing.body->SetBullet(thing.kind == Thing::Moved); // or fast balls fly through it
    if (thing.kind == Thing::Free)
        Put(thing, thing.pose);
    else
        thing.body->SetGravityScale(0);
    Weigh(thing);
}

void Simulation::Weigh(Thing& thing) {
    if (thing.kind == Thing::Scenery) return;
    b2MassData sum{unmovable, {0, 0}, unmovable};
    if (thing.kind == Thing::Free) {
        sum.mass = sum.I = 0;
        for (Presence* presence : thing.presences)
            for (b2Fixture* fixture : presence->fixtures) {
                b2MassData part;
                fixture->GetShape()->ComputeMass(&part, 1);
                sum.mass += part.mass;
                sum.center += part.mass * part.center;
                sum.I += part.I;
            }
        float mass = thing.owner->mass > lightest ? std::min(thing.owner->mass, heaviest) : lightest;
        if (sum.mass > 0) {
            sum.center *= 1 / sum.mass;
            sum.I *= mass / sum.mass;
            sum.I = std::max(sum.I, mass * sum.center.LengthSquared() + lightest * mass);
        }
        sum.mass = mass;
        if (thing.owner->upright) sum.I = 0; // nothing turns it
    }
    thing.body->SetMassData(&sum);
}

void Simulation::Build(Presence& presence) {
    static std::vector<ShapePart> parts;
    Collider& collider = *presence.collider;
    Thing& thing = *presence.thing;
    collider.isChanged = false;
    presence.shape = ToBody(thing.pose, collider.transform->World());
    parts.clear();
    if (std::abs(Cross(Vec2(presence.shape.right), Vec2(presence.shape.up))) > smallestScale * smallestScale)
        collider.Build(presence.shape, parts);
    std::erase_if(parts, [&](const ShapePart& part) {
        auto end = part.points.begin() + part.count;
        if (part.radius < farthest &&
            std::all_of(part.points.begin(), end, [](Vec2 point) { return IsWithin(point, farthest); }))
            return false;
        Complain(thing, "has a collider without end");
        return true;
    });
    b2FixtureDef def;
    def.friction = collider.friction;
    def.restitution = collider.bounce;
    def.isSensor = collider.trigger;
    def.userData.pointer = reinterpret_cast<uintptr_t>(&presence);
    FitFixtures(*thing.body, presence.fixtures, parts, def);
    Weigh(thing);
}

// ---- a step ----

void Simulation::Step(float seconds) {
    Sync(seconds);
    Hinges::Sync();
    World().SetGravity({0, Physics::Gravity()});
    World().Step(seconds, velocityRounds, positionRounds);
    for (const auto& thing : things)
        if (thing->kind != Thing::Scenery) WriteBack(*thing);
    Pairs::Tell();
}

void Simulation::Smooth() {
    float rest = 1 - Time::StepPart();
    for (const auto& thing : things)
        if (thing->movesItself && thing->stepped != thing->before &&
            thing->transform->Version() == thing->version)
            Smoothing::Set(*thing->transform, (thing->before.at - thing->stepped.at) * rest,
                           Degrees(thing->before.angle - thing->stepped.angle) * rest);
}

void Simulation::Refilter(const std::function<bool(const Presence&)>& which) {
    for (const auto& thing : things)
        for (Presence* presence : thing->presences)
            if (which(*presence))
                for (b2Fixture* fixture : presence->fixtures) fixture->Refilter();
}

} // namespace Engine
