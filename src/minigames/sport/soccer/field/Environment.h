#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/ScaleShake.h"
#include "foundation/world/ContactRelays.h"
#include "minigames/sport/soccer/Roles.h"
#include "minigames/sport/soccer/field/CornerSolver.h"
#include "minigames/sport/soccer/field/Net.h"

namespace Game::SportClub::Soccer::Scripts {

/// A gate: it tells of a ball in its mouth, and rattles when it is hit.
class SoccerGoal : public Component, public IGoalRegistrator {
public:
    SoccerGoal();
    void CollisionReaction();
    void OnCreated() override;

private:
    Entities owner = Entities::Player;
    Ref<::Game::Scripts::Common::TriggerEnterRelay> goalChecker; ///< in its mouth
    Ref<::Game::Scripts::Common::CollisionEnterRelay> collision; ///< its frame
    Ref<Net> net;
    FIELDS(owner, goalChecker, collision, net)

    Engine::ScaleShake shake;
};

/// Lies before the player's gate and throws low balls back. The better she plays, the lower it is: so a
/// higher difficulty is harder to her, too.
class Cushion : public Component {
public:
    /// It changes between a goal and the next kick-off.
    void Initialize(IGameStatusProvider& gameStatusProvider, std::shared_ptr<IDifficultyProvider> difficulty);

private:
    void Pile() const;

    std::vector<Ref<Object>> rolls; ///< from the ground up
    FIELDS(rolls)

    std::shared_ptr<IDifficultyProvider> difficultyProvider;
};

/// The pitch: its ground, its gates, and the places that the dolls go by.
class Environment : public Component {
public:
    Ref<Engine::Collider> groundCollider;
    std::vector<Ref<SoccerGoal>> soccerGoals;
    Ref<Cushion> cushion;
    Ref<CornerSolver> cornerSolver;

    Vec3 Center() const { return center->Position(); }
    Vec3 AIDefencePoint() const { return aiDefencePoint->Position(); }
    Vec3 AttackPoint() const { return attackPoint->Position(); }
    Vec3 PlayerStartPosition() const { return playerStartPosition->Position(); }
    Vec3 EnemyStartPosition() const { return enemyStartPosition->Position(); }

private:
    Ref<Transform> center, aiDefencePoint, attackPoint, playerStartPosition, enemyStartPosition;
    FIELDS(groundCollider, soccerGoals, cushion, cornerSolver, center, aiDefencePoint, attackPoint,
           playerStartPosition, enemyStartPosition)
};

/// Lies on the grass below its target, smaller and paler the higher that is.
class Shadow : public Component {
public:
    /// Leaves its parent: a body is drawn between two physics steps, and would swing it along.
    void OnStarted() override { object->SetParent(nullptr); }
    void OnFrame() override;

private:
    Ref<Engine::SpriteRenderer> shadowSpriteRenderer;
    Ref<Transform> target;
    float floorYPosition = 0;
    float maxYDistance = 1; ///< from this height on it is smallest
    Vec3 offset, maxScale{1, 1, 1}, minScale{1, 1, 1};
    float minAlpha = 0.2f, maxAlpha = 0.35f;
    FIELDS(shadowSpriteRenderer, target, floorYPosition, maxYDistance, offset, maxScale, minScale, minAlpha,
           maxAlpha)
};

} // namespace Game::SportClub::Soccer::Scripts
