/*
 * Keeps one record for each two colliders that touch, and tells the listeners on both sides when a
 * contact begins and ends. Find reads Bullet's manifolds and adds or renews records, TellBegun
 * reports the new ones, and TellEnded drops those that were not renewed. A record can also hold a
 * parting countdown, during which AreParting lets the dispatcher suppress the push between the two
 * things.
 */
#include "physics3d/Pairs3D.h"

namespace Engine {

constexpr float touching = 0.005f; // units; a contact begins nearer than this, and ends a little farther off
constexpr int partingSteps = 10;   // long enough for a swing to end, too short for a ball to come back

bool Pairs3D::Find(btDispatcher& dispatcher) {
    const size_t known = pairs.size();
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& manifold = *dispatcher.getManifoldByIndexInternal(i);
        for (int point = 0; point < manifold.getNumContacts(); ++point)
            Note(manifold, manifold.getContactPoint(point));
    }
    // Note only ever adds pairs, so a larger count means that a contact has begun.
    return pairs.size() > known;
}

void Pairs3D::Note(const btPersistentManifold& manifold, const btManifoldPoint& point) {
    const Thing3D *a = &Thing3D::Of(*manifold.getBody0()), *b = &Thing3D::Of(*manifold.getBody1());
    // The two indices are part indices: the contact-added callback in BulletWorld.cpp wrote them
    // from each shape's user index.
    const Part3D *partA = &a->parts[size_t(point.m_index0)], *partB = &b->parts[size_t(point.m_index1)];
    Vec3 normal = FromBullet(point.m_normalWorldOnB);
    // The collider that was shown first is always `first`, whichever way round Bullet has the two.
    // The normal points towards the first side, so it turns with the swap.
    if (partB->number < partA->number) {
        std::swap(a, b);
        std::swap(partA, partB);
        normal = -normal;
    }
    auto pair = std::ranges::find_if(pairs, [&](const Pair& one) {
        return one.first.collider == partA->collider && one.second.collider == partB->collider;
    });
    if (pair == pairs.end()) {
        // Only a new pair has to pass this test. At a distance of 0.01 without an impulse nothing
        // begins, but a pair that is already known is renewed by any point that Bullet still
        // keeps, so it doesn't flicker at the limit.
        if (point.getDistance() > touching && point.getAppliedImpulse() <= 0) return;
        auto side = [](const Thing3D& thing, const Part3D& part) {
            return Side{part.collider, thing.head, thing.owner, !thing.owner && !thing.hasMoved};
        };
        pair = pairs.insert(pair, {side(*a, *partA), side(*b, *partB), a->isTrigger || b->isTrigger});
    }
    pair->isFound = true;
    // Points are gathered only until the pair has been told, and no more than the array holds.
    if (!pair->isTold && pair->pointCount < pair->points.size())
        pair->points[pair->pointCount++] = {
            FromBullet(point.m_positionWorldOnA + point.m_positionWorldOnB) / 2, normal};
}

void Pairs3D::Tell(const Pair& pair, bool toFirst, bool begins) {
    const Side &own = toFirst ? pair.first : pair.second, &other = toFirst ? pair.second : pair.first;
    // A collider that has been destroyed leaves its Ref empty, and then neither side hears of the
    // end.
    if (!own.collider || !other.collider) return;
    auto points = pair.points;
    if (!toFirst)
        for (Contact3D::Point& point : points) point.normal = -point.normal;
    const Contact3D contact{*other.collider, *other.collider->object, *own.collider, pair.isTrigger,
                            std::span(points).first(begins ? pair.pointCount : 0)};
    auto tell = [&](const Object& to) {
        for (size_t i = 0; i < to.Components().size(); ++i) { // a call may add some or take some away
            Component* one = to.Components()[i];
            auto* listener = dynamic_cast<IContact3D*>(one);
            if (!listener || !one->IsShown() || !one->HasStarted()) continue;
            Guarded(one, "a contact", [&] {
                begins ? listener->OnContactEnter3D(contact) : listener->OnContactExit3D(contact);
            });
        }
    };
    tell(*contact.own.object);
    // When the body stands on the collider's own object, its listeners have already been called.
    if (own.body && own.body->object != contact.own.object) tell(*own.body->object);
}

void Pairs3D::TellBegun() {
    auto velocity = [](const Side& side) { return side.body ? side.body->velocity : Vec3(); };
    for (Pair& pair : pairs) {
        if (std::exchange(pair.isTold, true)) continue;
        // Velocities are compared around both calls, so a change counts whichever listener made
        // it. Against fixed scenery no parting starts, and the wall or floor goes on pushing.
        const Vec3 first = velocity(pair.first), second = velocity(pair.second);
        Tell(pair, true, true);
        Tell(pair, false, true);
        if ((velocity(pair.first) != first && !pair.second.isFixed) ||
            (velocity(pair.second) != second && !pair.first.isFixed))
            pair.partingSteps = partingSteps;
    }
}

void Pairs3D::TellEnded() {
    for (size_t i = 0; i < pairs.size();) {
        Pair& pair = pairs[i];
        if (pair.partingSteps > 0) --pair.partingSteps;
        // Clearing the mark here means that the next step has to find the pair again. A parting
        // pair is kept even when it isn't found, so a short gap doesn't end the contact and begin
        // it anew.
        if (std::exchange(pair.isFound, false) || pair.partingSteps > 0) {
            ++i;
            continue;
        }
        Tell(pair, true, false);
        Tell(pair, false, false);
        pairs.erase(pairs.begin() + long(i));
    }
}

bool Pairs3D::AreParting(const Thing3D& a, const Thing3D& b) const {
    return std::ranges::any_of(pairs, [&](const Pair& pair) {
        // Heads are compared, not colliders, so one parting pair frees the two things with all
        // their parts.
        return pair.partingSteps > 0 && ((pair.first.head == a.head && pair.second.head == b.head) ||
                                         (pair.first.head == b.head && pair.second.head == a.head));
    });
}

} // namespace Engine
