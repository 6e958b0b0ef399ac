#include "engine/physics/Simulation.h"

#include "engine/draw/DrawnPlace.h"
#include "engine/physics/Physics.h"

#include <box2d/box2d.h>

namespace Engine {

namespace {

constexpr int velocityRounds = 8, positionRounds = 3; // fewer let piles sink into each other
constexpr float unmovable = 1e12f;                    // mass of what code moves
constexpr float longestMove = 1.8f; // units a step; Box2D allows 2. What goes further is put there
constexpr float largestTurn = 1.2f; // radians a step; Box2D allows a quarter turn
constexpr float farthest = 1e5f;    // units from the middle of the world
constexpr float fastest = 1e6f;     // units/s; Box2D slows down to 100
constexpr float smallestChange = 1e-5f;
constexpr float shapeTolerance = 5e-4f;            // units; smaller changes are rounding
constexpr float lightest = 1e-4f, heaviest = 1e6f; // mass
constexpr float smallestScale = 1e-4f;             // below that a collider is nowhere
constexpr float smallestArea = 1e-6f; // units²; Box2D stops the program at polygons without an area

b2World* world = nullptr;
std::vector<std::unique_ptr<Thing>> things;
std::vector<Presence*> waiting; ///< for a place in a thing
std::unordered_map<const Object*, Body*> bodies;

b2Vec2 ToB2(Vec2 v) { return {v.x, v.y}; }
Vec2 FromB2(b2Vec2 v) { return {v.x, v.y}; }
Pose PoseOf(const b2Body& body) { return {FromB2(body.GetPosition()), body.GetAngle()}; }

bool IsWithin(Vec2 v, float most) { return std::abs(v.x) < most && std::abs(v.y) < most; } // false for NaN

bool IsNear(Vec2 a, Vec2 b, float tolerance) { return IsWithin(a - b, tolerance); }

/// Half turns are left to the shape, so that a mirrored thing does not spin round.
float AngleNear(const Matrix& m, float near) {
    Vec2 right = m.right, up = m.up;
    float angle = right.LengthSquared() > 1e-12f ? std::atan2(right.y, right.x)
                  : up.LengthSquared() > 1e-12f  ? std::atan2(-up.x, up.y)
                                                 : near;
    return angle + pi * std::round((near - angle) / pi);
}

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

/// Brings a polygon into the form that Box2D wants. False when nothing is left of it.
bool Tidy(ShapePart& part) {
    int count = 0;
    for (int i = 0; i < part.count; ++i)
        if (count == 0 || !IsNear(part.points[i], part.points[count - 1], smallestChange))
            part.points[count++] = part.points[i];
    while (count > 1 && IsNear(part.points[count - 1], part.points[0], smallestChange)) --count;
    if (part.count <= 2) return part.count == 1 || count == 2;
    float area = 0;
    for (int i = 2; i < count; ++i)
        area += Cross(part.points[i - 1] - part.points[0], part.points[i] - part.points[0]) / 2;
    if (area < 0) std::reverse(part.points.begin(), part.points.begin() + count); // mirrored
    part.count = count;
    return std::abs(area) > smallestArea;
}

b2Shape::Type TypeOf(const ShapePart& part) {
    return part.count == 1 ? b2Shape::e_circle : part.count == 2 ? b2Shape::e_edge : b2Shape::e_polygon;
}

void Write(b2Shape& shape, const ShapePart& part) {
    if (part.count == 1) {
        static_cast<b2CircleShape&>(shape).m_p = ToB2(part.points[0]);
        shape.m_radius = part.radius;
    } else if (part.count == 2) {
        static_cast<b2EdgeShape&>(shape).SetTwoSided(ToB2(part.points[0]), ToB2(part.points[1]));
    } else {
        auto& polygon = static_cast<b2PolygonShape&>(shape); // its own Set stops the program for thin ones
        polygon.m_count = part.count;
        polygon.m_centroid.SetZero();
        for (int i = 0; i < part.count; ++i) {
            Vec2 edge = (part.points[(i + 1) % part.count] - part.points[i]).Normalized();
            polygon.m_vertices[i] = ToB2(part.points[i]);
            polygon.m_normals[i] = {edge.y, -edge.x};
            polygon.m_centroid += (1.f / float(part.count)) * polygon.m_vertices[i];
        }
    }
}

template <class F> void WithShape(const ShapePart& part, F&& use) {
    b2CircleShape circle;
    b2EdgeShape edge;
    b2PolygonShape polygon;
    b2Shape& shape = part.count == 1   ? static_cast<b2Shape&>(circle)
                     : part.count == 2 ? static_cast<b2Shape&>(edge)
                                       : polygon;
    Write(shape, part);
    use(shape);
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

void Simulation::Remove(Thing& thing) {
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
        presence->thing = body ? body->thing : Make(*collider.transform, nullptr);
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

void Simulation::Put(Thing& thing, const Pose& at) {
    thing.body->SetTransform(ToB2(at.at), at.angle);
    thing.stepped = thing.before = at;
}

/// Takes over a place that code has changed.
void Simulation::Follow(Thing& thing) {
    const Matrix& world = thing.transform->World();
    thing.version = thing.transform->Version();
    if (!IsWithin(world.at, farthest) || !IsWithin(world.right, farthest) || !IsWithin(world.up, farthest)) {
        Complain(thing, Text("stands at ", world.at.x, ", ", world.at.y));
        if (thing.owner)
            thing.transform->SetPosition(thing.pose.at), thing.version = thing.transform->Version();
        return;
    }
    Pose pose{world.at, AngleNear(world, thing.pose.angle)};
    if (IsNear(pose.at, thing.pose.at, smallestChange)) pose.at = thing.pose.at;
    if (std::abs(pose.angle - thing.pose.angle) < shapeTolerance) pose.angle = thing.pose.angle;
    thing.turnAtRest = thing.transform->LocalAngles().z;
    thing.angleAtRest = pose.angle;
    if (pose == thing.pose) return;
    thing.pose = pose;
    if (thing.kind == Thing::Free)
        Put(thing, pose);
    else if (thing.kind == Thing::Scenery && !thing.presences.empty())
        SetKind(thing);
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
        sum = {};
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
    std::erase_if(parts, [&](ShapePart& part) {
        bool isSane = part.radius < farthest && std::all_of(
                                                    part.points.begin(), part.points.begin() + part.count,
                                                    [](Vec2 point) { return IsWithin(point, farthest); });
        if (!isSane) Complain(thing, "has a collider without end");
        return !isSane || !Tidy(part);
    });

    // Shapes change in place where they can: new fixtures would end all contacts.
    size_t same = 0;
    auto& fixtures = presence.fixtures;
    while (same < std::min(parts.size(), fixtures.size()) &&
           fixtures[same]->GetType() == TypeOf(parts[same])) {
        Write(*fixtures[same]->GetShape(), parts[same]);
        ++same;
    }
    for (; fixtures.size() > same; fixtures.pop_back()) thing.body->DestroyFixture(fixtures.back());
    for (size_t i = same; i < parts.size(); ++i)
        WithShape(parts[i], [&](const b2Shape& shape) {
            b2FixtureDef def;
            def.shape = &shape;
            def.friction = collider.friction;
            def.restitution = collider.bounce;
            def.isSensor = collider.trigger;
            def.userData.pointer = reinterpret_cast<uintptr_t>(&presence);
            fixtures.push_back(thing.body->CreateFixture(&def));
        });
    for (b2Fixture* fixture : fixtures)
        if (fixture->IsSensor() != collider.trigger) fixture->SetSensor(collider.trigger);
    if (same > 0) thing.body->SetTransform(thing.body->GetPosition(), thing.body->GetAngle());
    Weigh(thing);
}

// ---- a step ----

/// Lets the world have what code moved: between steps at its new place, in a step on its way there, so that
/// it pushes.
void Simulation::Drive(Thing& thing, float step) {
    Pose now = PoseOf(*thing.body);
    auto isAt = [&](const Pose& pose) {
        return IsNear(now.at, pose.at, smallestChange) && std::abs(now.angle - pose.angle) < smallestChange;
    };
    auto put = [&](const Pose& pose) { thing.body->SetTransform(ToB2(pose.at), pose.angle); };
    if (step == 0) {
        if (!isAt(thing.pose)) put(thing.pose);
        return;
    }
    Vec2 way = thing.pose.at - thing.stepped.at;
    float turn = thing.pose.angle - thing.stepped.angle;
    if (!IsWithin(way, longestMove) || std::abs(turn) > largestTurn) {
        put(thing.pose);
        way = {}, turn = 0;
    } else if (!isAt(thing.stepped))
        put(thing.stepped);
    if (IsWithin(way, smallestChange)) way = {};
    if (std::abs(turn) < smallestChange) turn = 0;
    Vec2 velocity = way / step;
    float spin = turn / step;
    thing.movesItself = thing.owner && (thing.owner->velocity != Vec2() || thing.owner->spin != 0);
    if (thing.movesItself) {
        CheckSpeed(thing);
        velocity += thing.owner->velocity;
        spin += Radians(thing.owner->spin);
    }
    thing.body->SetLinearVelocity(ToB2(velocity));
    thing.body->SetAngularVelocity(spin);
}

void Simulation::CheckSpeed(Thing& thing) {
    const Body& body = *thing.owner;
    if (!IsWithin(body.velocity, fastest) || !(std::abs(body.spin) < fastest))
        Complain(thing,
                 Text("moves at ", body.velocity.x, ", ", body.velocity.y, " and turns at ", body.spin));
}

void Simulation::Launch(Thing& thing, float step) {
    Body& body = *thing.owner;
    thing.movesItself = true;
    body.velocity += std::exchange(body.force, {}) * (step / body.mass);
    CheckSpeed(thing);
    thing.body->SetLinearVelocity(ToB2(body.velocity));
    thing.body->SetAngularVelocity(body.upright ? 0 : Radians(body.spin));
    thing.body->SetGravityScale(body.gravityScale);
}

void Simulation::Step(float seconds) {
    Sync(seconds);
    World().SetGravity({0, Physics::Gravity()});
    World().Step(seconds, velocityRounds, positionRounds);
    for (const auto& thing : things)
        if (thing->kind != Thing::Scenery) WriteBack(*thing);
    Pairs::Tell();
}

/// What moved by itself takes its transform along.
void Simulation::WriteBack(Thing& thing) {
    Pose now = PoseOf(*thing.body);
    if (!IsWithin(now.at, farthest) || !std::isfinite(now.angle)) {
        Complain(thing, "left the world");
        return Put(thing, thing.pose);
    }
    thing.before = thing.stepped;
    thing.stepped = now;
    if (!thing.movesItself) return;
    if (thing.kind == Thing::Free) {
        thing.owner->velocity = FromB2(thing.body->GetLinearVelocity());
        thing.owner->spin = Degrees(thing.body->GetAngularVelocity());
    }
    if (now == thing.pose) return;

    Transform& transform = *thing.transform;
    transform.SetPosition({now.at, transform.Position().z});
    if (now.angle != thing.pose.angle) {
        const Transform* parent = transform.Parent();
        bool isMirrored = parent && Cross(Vec2(parent->World().right), Vec2(parent->World().up)) < 0;
        Vec3 angles = transform.LocalAngles();
        if (angles.x == 0 && angles.y == 0) {
            float turned = Degrees(now.angle - thing.angleAtRest);
            transform.SetLocalAngles({0, 0, thing.turnAtRest + (isMirrored ? -turned : turned)});
        } else {
            float turned = Degrees(now.angle - thing.pose.angle);
            transform.SetLocalTurn(Quaternion::About({0, 0, 1}, isMirrored ? -turned : turned) *
                                   transform.LocalTurn());
        }
    }
    thing.pose = now;
    thing.version = transform.Version();
}

void Simulation::Smooth() {
    Smoothing::Clear();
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
