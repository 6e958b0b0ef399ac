/*
 * Sets up Bullet's dynamics world around our own dispatcher, which Bullet asks whether two objects
 * may collide and whether they may then push each other.
 */
#pragma once

#include "physics3d/Pairs3D.h"

namespace Engine {

/// Bullet's world, set up with our rules of who meets whom, and how.
class BulletWorld {
public:
    explicit BulletWorld(const Pairs3D& pairs);
    static bool Meet(const Thing3D& a, const Thing3D& b);

private:
    struct Dispatcher : btCollisionDispatcher {
        Dispatcher(btCollisionConfiguration* configuration, const Pairs3D& pairs)
            : btCollisionDispatcher(configuration), pairs(pairs) {}
        bool needsCollision(const btCollisionObject* a, const btCollisionObject* b) override;
        bool needsResponse(const btCollisionObject* a, const btCollisionObject* b) override;
        const Pairs3D& pairs;
    };

    // Order matters: `dynamics` is built from pointers to these four, so it is declared after them
    // and destroyed before them.
    btDefaultCollisionConfiguration configuration;
    Dispatcher dispatcher;
    btDbvtBroadphase broadphase;
    btSequentialImpulseConstraintSolver solver;

public:
    btDiscreteDynamicsWorld dynamics{&dispatcher, &broadphase, &solver, &configuration};
};

} // namespace Engine
