#pragma once

#include "physics3d/Thing3D.h"

namespace Engine {

/// Who touches whom, and telling them so.
class Pairs3D {
public:
    /// Looks at what Bullet has just found. True when a contact has begun.
    bool Find(btDispatcher& dispatcher);
    void TellBegun();
    /// Once a step: ends the contacts that were not found in it.
    void TellEnded();
    /// One of them has just been sent on its way by code, and the other must leave it alone.
    bool AreParting(const Thing3D& a, const Thing3D& b) const;

private:
    struct Side {
        Ref<Collider3D> collider;
        Ref<Component> head;
        Ref<Body3D> body;
        bool isFixed;
    };
    struct Pair {
        Side first, second;
        bool isTrigger;
        bool isTold = false, isFound = true;
        int partingSteps = 0;
        std::array<Contact3D::Point, MANIFOLD_CACHE_SIZE> points{}; ///< as the first side sees them
        size_t pointCount = 0;
    };
    void Note(const btPersistentManifold& manifold, const btManifoldPoint& point);
    static void Tell(const Pair& pair, bool toFirst, bool begins);

    std::vector<Pair> pairs;
};

} // namespace Engine
