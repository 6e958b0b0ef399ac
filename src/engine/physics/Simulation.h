#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"

class b2Body;
class b2Fixture;
class b2World;

// Where Box2D's world and ours meet. For the files of this folder; the game uses Body, the colliders and
// Physics.
namespace Engine {

class HingeJoint;
struct Pair;

/// A place in the plane; the angle in radians, not held within a full turn.
struct Pose {
    Vec2 at;
    float angle = 0;
    bool operator==(const Pose&) const = default;
};

/// What is one body to Box2D: a Body with its colliders, or a single collider without one.
struct Thing {
    enum Kind {
        Scenery, ///< never moved so far
        Moved,   ///< by code: a dynamic body that nothing can push, since Box2D tells of no contact without a
                 ///< dynamic one
        Free,
    };

    Transform* transform;
    Body* owner; ///< none for scenery
    b2Body* body = nullptr;
    std::vector<Presence*> presences;
    Kind kind = Scenery;
    Pose pose;                             ///< as the transform says
    Pose stepped;                          ///< where the last step left it
    Pose before;                           ///< and the one before; drawing goes from there to `stepped`
    unsigned version = 0;                  ///< of the transform, when it was last looked at
    float turnAtRest = 0, angleAtRest = 0; ///< the local turn in degrees that belongs to an angle
    bool movesItself = false;              ///< in the last step
    bool hasComplained = false;
};

/// A shown collider.
struct Presence {
    Collider* collider;
    Thing* thing = nullptr; ///< none while its Body is switched off
    Ref<Body> owner;        ///< whose object hears of its contacts, too
    std::vector<b2Fixture*> fixtures;
    std::vector<Pair*> pairs;
    Matrix shape;         ///< from the collider's space to the body's, when the fixtures were made
    unsigned version = 0; ///< of its transform
    int layer = 0;
};

class Simulation {
public:
    static b2World& World();
    /// Tells Box2D what has changed since. `step` is 0 for a question between two steps.
    static void Sync(float step = 0);
    static void Step(float seconds);
    /// Draws what moves between its last two places.
    static void Smooth();
    static void Reset();

    /// From now on the colliders below belong to this body, also while it is switched off.
    static void Add(Body& body);
    static void Remove(Body& body);
    static void Enter(Body& body);
    static void Leave(Body& body);
    static void Enter(Collider& collider);
    static void Leave(Collider& collider);

    /// None while the body is switched off.
    static const Thing* ThingOf(const Body& body) { return body.thing; }
    static const Presence* PresenceOf(const Collider& collider) { return collider.presence.get(); }
    static unsigned NumberOf(const Collider& collider) { return collider.number; }
    /// Box2D looks again at who meets whom.
    static void Refilter(const std::function<bool(const Presence&)>& which);

private:
    static void Follow(Thing& thing);
    static bool Follow(Presence& presence, bool hasMoved);
    static void Drive(Thing& thing, float step);
    static void Launch(Thing& thing, float step);
    static void Put(Thing& thing, const Pose& at);
    static void SetKind(Thing& thing);
    static void Weigh(Thing& thing);
    static void Build(Presence& presence);
    static void WriteBack(Thing& thing);
    static void TakeOut(Presence& presence);
    static Thing* Make(Transform& transform, Body* owner);
    static Thing* MakeAlone(Collider& collider);
    static void Remove(Thing& thing);
    static void Settle();
    static void CheckSpeed(Thing& thing);
    static void Complain(Thing& thing, const std::string& what);
};

/// Box2D's joints for the shown hinges.
class Hinges {
public:
    /// Before a step: joins all whose two bodies are there.
    static void Sync();
    static void Loosen(HingeJoint& hinge);
    /// The thing is going, and its joints with it.
    static void LetGo(const Thing& thing);

private:
    /// `turned`: degrees since the two were pinned.
    static void Fasten(HingeJoint& hinge, const Thing& own, const Thing& other, float turned);
};

/// Which colliders touch, and who has been told.
class Pairs {
public:
    static void Listen(b2World& world);
    /// Tells of all contacts of the last step.
    static void Tell();
    /// The collider is going: its contacts end now.
    static void End(Presence& presence);
    static bool DoTouch(const Collider& a, const Collider& b);

    static void Ignore(const Collider& a, const Collider& b, bool on);
    static void ForgetIgnored(const Collider& collider);
    static bool DoLayersMeet(int a, int b);
    static void SetLayersMeet(int a, int b, bool on);
    static void Reset();

private:
    friend class ContactWatch;
    static Pair* Find(const Presence& a, const Presence& b);
    static Pair& FindOrMake(Presence& a, Presence& b);
    static void Unlink(Pair& pair);
    struct Side;
    static void Tell(Pair& pair, int moment);
    static void TellSide(const Side& own, const Side& other, const Pair& pair, bool isFirst, int moment);
};

} // namespace Engine
