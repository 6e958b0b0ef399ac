#pragma once

#include "engine/physics/Body.h"
#include "location/core/LocationController.h"
#include "location/core/doll/Footing.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// Walks the doll about: to places that she picks at random, round what stands in her way, always within the
/// club.
class PersonageMovementController : public Component {
public:
    using Needs = Engine::Companions<Engine::Body>;

    Ref<PersonageController> personageController;

    bool isMoving = false; ///< she walks about
    bool isCanMove = false;
    bool initialized = false;
    int direction = 1; ///< 1: she looks to the right; -1: to the left

    /// Once, and again after each reset: takes a pace of her own, and looks to the left.
    void Initialize();
    void SetSpeed(float to) { speed = to; }

    /// Goes for somewhere far enough.
    void StartRandomMoving();
    void StartRandomMoving(Vec3 toPoint);
    void StopRandomMoving();
    /// Comes to a stop, stands for so many seconds, and walks on.
    void Rest(int shortest, int longest);
    /// There she would neither be in somebody, nor hide who uses a place, nor be where dolls only pass.
    bool IsRoomToRest() const;
    /// She has come to rest where a finger would find only one of the two.
    bool StandsIn(PersonageController& other) const;
    /// She still goes there, and has to go on to the side.
    bool IsOnWayTo(Vec3 point) const { return IsWalking() && pointToMove == point && !IsNear(point); }
    /// To the sides; she may stand before or behind it.
    bool IsNear(Vec3 point) const;
    /// Leads her to a point; gives how many seconds it takes.
    float StartMovingTo(Vec3 toPoint, Callback<> then = {});
    /// `then` is not called.
    void StopMovingTo();

    /// She is in a `Passage`, or slips through somebody, and won't stop there.
    bool IsPassing() const;

    /// Her body takes a moment to turn; she sets off afterwards.
    void Rotate(bool toRight);
    void Rotate(Vec3 towards) { Rotate(transform->Position().x < towards.x); }
    /// Her body looks there already.
    void EndTurn();
    /// To the left, as she began.
    void ResetRotation() {
        if (direction == 1) Rotate(false);
    }

    /// Puts her there, or as near as the club's floor reaches, at depth 0.
    void SetOnPosition(Vec3 point);
    void CorrectPosition() { SetOnPosition(transform->Position()); }
    /// The same, but beside whatever stands there already, and whoever.
    void SetOnFreeGround(Vec3 point);

    FIELDS(skeletonBody, ground)

protected:
    void OnFrame() override;
    void OnPhysicsStep() override;
    void OnContactStay(const Engine::Contact& contact) override;

private:
    using Dolls = std::vector<Ref<PersonageController>>;

    bool IsInSomebody(Vec2 there, const Dolls& dolls) const;
    bool IsWalking() const { return initialized && isCanMove && isMoving; }
    bool IsTurning() const { return turn != (direction == 1 ? 180.f : 0.f); }
    void Head(Vec3 to);
    void TurnBody();
    void ShowTurn();
    void ReStartRandomMoving();
    void Squeeze();
    void SqueezeFor(float seconds);
    bool IsOpen(Vec2 at, Vec2 to) const;
    Vec2 OpenWay(Vec2 at, float onSide) const;
    float OpenSide() const;
    Vec2 RoundFurniture();
    bool WillMeet(const Engine::Collider& doll, Vec2 way) const;
    Ref<Engine::Collider> DollAhead(Vec2 way) const;
    float NearerSide(const Engine::Collider& doll, Vec2 ahead) const;
    Vec2 PastDoll(const Ref<Engine::Collider>& doll, Vec2 way);
    Vec2 Way();
    Vec2 WayOut(Vec2 at) const;

    Ref<Transform> skeletonBody;         ///< is turned about when she looks to the right
    Ref<Engine::CapsuleCollider> ground; ///< what she takes up of the floor
    Footing floor;
    float speed = 1; ///< units/s
    float turn = 0;  ///< degrees of her body, on its way to where she looks
    Vec3 pointToMove;
    Vec2 lastProgress, velocity;
    Vec2 way;               ///< where she goes now; nothing: she waits
    float side = 0;         ///< 1 or -1: goes round furniture to her left or right
    float dodge = 0;        ///< the same, past a doll
    int stepsSinceLook = 0; ///< physics steps
    float heldUp = 0;       ///< s since she was at `lastProgress`
    float nearest = 0;      ///< units that were left to her point at best
    float detour = 0;       ///< s since then
    bool hasTurnedBack = false;
    float squeeze = 0; ///< s for which she still passes through things
    Vec2 hemmedIn;     ///< where that began
};

} // namespace Location
