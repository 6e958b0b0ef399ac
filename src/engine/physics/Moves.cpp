#include "engine/physics/Box2D.h"

// Places and speeds: from transforms to Box2D before a step, and back after it.
namespace Engine {

namespace {

constexpr float longestMove = 1.8f;   // units a step; Box2D allows 2. What goes further is put there
constexpr float largestTurn = 1.2f;   // radians a step; Box2D allows a quarter turn
constexpr float fastest = 1e6f;       // units/s; Box2D slows down to 100
constexpr float smallestTurn = 5e-4f; // radians; less is rounding

/// Half turns are left to the shape, so that a mirrored thing does not spin round.
float AngleNear(const Matrix& m, float near) {
    Vec2 right = m.right, up = m.up;
    float angle = right.LengthSquared() > 1e-12f ? std::atan2(right.y, right.x)
                  : up.LengthSquared() > 1e-12f  ? std::atan2(-up.x, up.y)
                                                 : near;
    return angle + pi * std::round((near - angle) / pi);
}

} // namespace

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
    if (std::abs(pose.angle - thing.pose.angle) < smallestTurn) pose.angle = thing.pose.angle;
    thing.turnAtRest = thing.transform->LocalAngles().z;
    thing.angleAtRest = pose.angle;
    if (pose == thing.pose) return;
    thing.pose = pose;
    if (thing.kind == Thing::Free)
        Put(thing, pose);
    else if (thing.kind == Thing::Scenery && !thing.presences.empty())
        SetKind(thing);
}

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

} // namespace Engine
