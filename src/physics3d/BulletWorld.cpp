#include "physics3d/BulletWorld.h"

#include "engine/physics/Physics.h"

namespace Engine {

constexpr int usualContacts = 512;    // memory for more is taken when it is needed
constexpr float slowestBounce = 1.0f; // units/s; what lands more slowly stays down

namespace {

btDefaultCollisionConstructionInfo SmallPools() {
    btDefaultCollisionConstructionInfo info;
    info.m_defaultMaxPersistentManifoldPoolSize = info.m_defaultMaxCollisionAlgorithmPoolSize = usualContacts;
    return info;
}

/// Notes which parts touch in a new point, and mixes their surfaces as the flat world does.
bool Prepare(btManifoldPoint& point, const btCollisionObjectWrapper* a, int, int,
             const btCollisionObjectWrapper* b, int, int) {
    auto collider = [](const btCollisionObjectWrapper& side, int& index) -> const Collider3D& {
        index = side.getCollisionShape()->getUserIndex();
        return *Thing3D::Of(*side.getCollisionObject()).parts[size_t(index)].collider;
    };
    const Collider3D &first = collider(*a, point.m_index0), &second = collider(*b, point.m_index1);
    point.m_combinedFriction = std::sqrt(std::max(first.friction * second.friction, 0.f));
    point.m_combinedRestitution = std::max(first.bounce, second.bounce);
    return true;
}

} // namespace

BulletWorld::BulletWorld(const Pairs3D& pairs)
    : configuration(SmallPools()), dispatcher(&configuration, pairs) {
    gContactAddedCallback = Prepare;
    btContactSolverInfo& solving = dynamics.getSolverInfo();
    solving.m_restitutionVelocityThreshold = slowestBounce;
    solving.m_splitImpulsePenetrationThreshold = 0; // what has sunk in is lifted out, never thrown out
}

bool BulletWorld::Meet(const Thing3D& a, const Thing3D& b) {
    if (a.owner == b.owner) return false;
    const bool matters = a.isFree || b.isFree || (a.isTrigger && b.body) || (b.isTrigger && a.body);
    return matters && Physics::DoLayersMeet(a.head->object->layer, b.head->object->layer);
}

bool BulletWorld::Dispatcher::needsCollision(const btCollisionObject* a, const btCollisionObject* b) {
    return Meet(Thing3D::Of(*a), Thing3D::Of(*b)) && a->checkCollideWith(b) && b->checkCollideWith(a);
}

bool BulletWorld::Dispatcher::needsResponse(const btCollisionObject* a, const btCollisionObject* b) {
    return btCollisionDispatcher::needsResponse(a, b) && needsCollision(a, b) &&
           !pairs.AreParting(Thing3D::Of(*a), Thing3D::Of(*b));
}

} // namespace Engine
