#pragma once

#include "engine/draw/Particles.h"
#include "engine/physics/Body.h"
#include "minigames/sport/soccer/Roles.h"
#include "minigames/sport/soccer/field/GroundChecker.h"

namespace Game::SportClub::Soccer::Scripts {

/// The football. It is hidden from a goal until the next kick-off.
class Ball : public Component, public IKickable, public IEntity, public IPositionGetter {
public:
    void Initialize(Ref<Engine::Collider> ground) { groundChecker->Initialize(ground); }
    void Kick(Vec2 force) override;
    void KickOver(Ref<Engine::Collider> doll, Vec2 force) override;
    /// At rest.
    void RespawnAt(Vec3 position);
    /// Rings spread around it, for as long as a child has lost sight of it.
    void Beckon(bool does);

    Entities Identifier() const override { return Entities::Ball; }
    Vec3 Position() const override { return transform->Position(); }

    void OnPhysicsStep() override;

private:
    void StopPassing();

    Ref<Engine::Body> body;
    Ref<GroundChecker> groundChecker;
    Ref<Engine::Particles> particleSystem; ///< at each kick
    Ref<Engine::Particles> rings;
    FIELDS(body, groundChecker, particleSystem, rings)

    double nextHit = 0;           ///< when a kick can be heard again
    Ref<Engine::Collider> passed; ///< the doll whom it doesn't touch,
    double passesUntil = 0;       ///< until then
};

/// Thuds once each time that the ball comes down.
class BallLandingSoundPlayer : public Component {
public:
    void OnPhysicsStep() override;

private:
    Ref<GroundChecker> groundChecker;
    bool isPrevGrounded = false;
    FIELDS(groundChecker)
};

/// Kicks the ball free for as long as both dolls are in its trigger.
class BallStuckSolver : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;
    void OnPhysicsStep() override;
    void OnHidden() override { currentEntities.clear(); }

private:
    bool IsTryingSolve() const;

    Ref<Ball> ball;
    Vec2 forceVectorFrom, forceVectorTo; ///< one of the two, by chance
    std::vector<Entities> entities{Entities::Player, Entities::Enemy};
    FIELDS(ball, forceVectorFrom, forceVectorTo, entities)

    std::vector<Entities> currentEntities; ///< once for each collider
};

} // namespace Game::SportClub::Soccer::Scripts
