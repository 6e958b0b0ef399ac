#pragma once

#include "engine/physics/Colliders.h"
#include "minigames/sport/soccer/field/Ball.h"

// The triggers around a footballer.
namespace Game::SportClub::Soccer::Scripts {

class SoccerPlayer;

/// Knows whether a certain somebody is in the way on its side.
class EntityChecker : public Component {
public:
    bool IsEntitiesExist() const { return inside > 0; }

    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    Entities checkableEntity = Entities::Enemy;
    int inside = 0; ///< colliders
    FIELDS(checkableEntity)
};

/// What her foot reaches on one side.
class KickZone : public Component {
public:
    Direction GetDirection() const { return direction; }
    bool IsCanKick() const { return bool(kickable); }
    /// Only while it can.
    void KickForward() { Kick(forwardPower); }
    void KickUp() { Kick(upPower); }

    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    void Kick(Vec2 power);

    Vec2 forwardPower, upPower;
    Direction direction = Direction::Left;
    Ref<Engine::Collider> over; ///< a doll over whom its kicks lead; may be none
    Ref<IKickable> kickable;
    FIELDS(forwardPower, upPower, direction, over)
};

/// Heads the ball while she is in the air, once each time that it comes.
class HeadKickZone : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;
    void OnPhysicsStep() override;

private:
    Ref<SoccerPlayer> soccerPlayer;
    Vec2 kickForceLeft, kickForceRight; ///< for a ball at its ends; a mix of both between them
    Ref<Engine::CapsuleCollider> capsuleCollider;
    Ref<Ball> ball;
    FIELDS(soccerPlayer, kickForceLeft, kickForceRight, capsuleCollider)
};

} // namespace Game::SportClub::Soccer::Scripts
