#include "physics3d/Thing3D.h"

#include "engine/draw/DrawnPlace.h"
#include "engine/physics/Physics.h"

namespace Engine {

constexpr float lightest = 1e-3f;       // mass
constexpr float shapeTolerance = 2e-3f; // units; smaller changes are rounding
constexpr float farthest = 1e5f;        // units, and units a second; more is a mistake
constexpr float creeping = 0.02f;       // units/s; what stands and is slower only shows the solver's rounding

namespace {

bool IsSameShape(const Matrix& a, const Matrix& b) {
    return Distance(a.right, b.right) + Distance(a.up, b.up) + Distance(a.forward, b.forward) +
               Distance(a.at, b.at) <
           shapeTolerance;
}

/// False for "not a number" as well.
bool IsSane(Vec3 vector) { return vector.Length() < farthest; }

} // namespace

Thing3D::Thing3D(Component& of, Ref<Body3D> owner, std::vector<Part3D> made)
    : head(&of), owner(owner), body(owner == &of ? owner : nullptr), parts(std::move(made)),
      isFree(body && !body->kinematic), isTrigger(!body && parts[0].collider->trigger),
      pose(Pose3D::Of(*of.transform)), build(BuildNow()), before(pose), version(of.transform->Version()) {
    for (const Part3D& part : parts) center += part.middle / float(parts.size());
    center += build.weightAt;
    for (const Part3D& part : parts) {
        if (!part.shape) continue;
        part.shape->setUserIndex(int(&part - parts.data()));
        shape.addChildShape(ToBullet(Matrix{.at = part.middle - center}), part.shape.get());
        thinnest = std::min({thinnest, part.half.x, part.half.y, part.half.z});
        const float corner =
            part.shape->isPolyhedral() ? part.half.Length() : 0; // a ball turns within itself
        reach = std::max(reach, Distance(part.middle, center) + corner);
    }

    const float mass = isFree ? std::max(lightest, build.mass) : 0;
    btVector3 inertia(mass, mass, mass);
    if (const int count = shape.getNumChildShapes(); isFree && count > 0)
        (count == 1 ? shape.getChildShape(0) : &shape)->calculateLocalInertia(mass, inertia);
    rigid = std::make_unique<btRigidBody>(mass, nullptr, &shape, inertia);
    rigid->setUserPointer(this);
    rigid->setCollisionFlags(btCollisionObject::CF_CUSTOM_MATERIAL_CALLBACK |
                             (isFree ? 0 : btCollisionObject::CF_KINEMATIC_OBJECT) |
                             (isTrigger ? btCollisionObject::CF_NO_CONTACT_RESPONSE : 0));
    rigid->setActivationState(DISABLE_DEACTIVATION);
    if (build.upright) rigid->setAngularFactor(0);
    rigid->setWorldTransform(Centered());
    rigid->setCenterOfMassTransform(Centered());
}

Thing3D::Build Thing3D::BuildNow() const {
    return body ? Build{body->kinematic, body->upright, body->mass, body->weightAt} : Build{};
}

bool Thing3D::IsUpToDate() const {
    if (!head || !head->IsShown() || BuildNow() != build) return false;
    const Matrix back = Pose3D::Of(*head->transform).FromWorld();
    return std::ranges::all_of(parts, [&](const Part3D& part) {
        return part.collider && part.collider->trigger == isTrigger &&
               IsSameShape(back * part.collider->transform->World(), part.place);
    });
}

void Thing3D::Follow() {
    if (head->transform->Version() == version) return;
    version = head->transform->Version();
    const Pose3D now = Pose3D::Of(*head->transform);
    if (now.at != pose.at) before = now;
    hasMoved |= now != pose;
    pose = now;
    if (isFree) rigid->setCenterOfMassTransform(Centered());
}

void Thing3D::BeginStep() {
    before = pose;
    if (!body) return;
    if (!IsSane(body->velocity + body->force * Time::stepLength / std::max(lightest, body->mass)) ||
        !IsSane(body->spin + body->twist)) {
        Log::Error(Text(body->Describe(), " is impossibly fast: put to rest"));
        body->Halt();
    }
    const Vec3 force = std::exchange(body->force, {}), twist = std::exchange(body->twist, {});
    if (isFree) {
        body->velocity += force * (Time::stepLength * rigid->getInvMass());
        body->spin += FromBullet(rigid->getInvInertiaTensorWorld() * ToBullet(twist)) * Degrees(1);
    } else if (body->velocity != Vec3() || body->spin != Vec3()) {
        Transform& transform = *body->transform;
        transform.Move(body->velocity * Time::stepLength);
        if (const float pace = body->spin.Length(); pace > 0)
            transform.SetTurn(Quaternion::About(body->spin / pace, pace * Time::stepLength) * pose.turn);
        pose = Pose3D::Of(transform);
        version = transform.Version();
    }
}

void Thing3D::Launch(float left) {
    btVector3 velocity, spin;
    if (isFree) {
        velocity = ToBullet(body->velocity);
        spin = ToBullet(build.upright ? Vec3() : body->spin * Radians(1));
        rigid->setGravity({0, Physics::Gravity() * body->gravityScale, 0});
        rigid->setDamping(1 - std::exp(-body->drag), 1 - std::exp(-body->spinDrag));
    } else {
        btTransformUtil::calculateVelocity(rigid->getWorldTransform(), Centered(), left, velocity, spin);
    }
    rigid->setLinearVelocity(velocity);
    rigid->setAngularVelocity(spin);
}

/// Bullet works the velocity of such a thing out from the two places.
void Thing3D::Drive(float part) {
    if (isFree) return;
    const btTransform from = rigid->getWorldTransform(), goal = Centered();
    rigid->setInterpolationWorldTransform(from);
    if (part >= 1 || from == goal) return rigid->setWorldTransform(goal);
    rigid->setWorldTransform(btTransform(from.getRotation().slerp(goal.getRotation(), part),
                                         from.getOrigin().lerp(goal.getOrigin(), part)));
}

void Thing3D::WriteBack() {
    if (!isFree) return;
    body->velocity = Velocity();
    body->spin = FromBullet(rigid->getAngularVelocity()) * Degrees(1);
    const btTransform &now = rigid->getWorldTransform(), former = Centered();
    const bool creeps = Velocity().Length() < creeping && body->spin.Length() < Degrees(creeping) &&
                        now.getOrigin().distance(former.getOrigin()) < creeping * Time::stepLength;
    if (creeps && body->gravityScale != 0) return rigid->setCenterOfMassTransform(former);
    Transform& transform = *body->transform;
    if (!build.upright) transform.SetTurn(FromBullet(now.getRotation()));
    transform.SetPosition(FromBullet(now * ToBullet(-center)));
    pose = Pose3D::Of(transform);
    version = transform.Version();
}

void Thing3D::Smooth() const {
    if (!body || before == pose || body->transform->Position() != pose.at) return;
    const float rest = 1 - Time::StepPart();
    Smoothing::Set(*body->transform, (before.at - pose.at) * rest,
                   Slerp({}, before.turn * pose.turn.Inverse(), rest));
}

} // namespace Engine
