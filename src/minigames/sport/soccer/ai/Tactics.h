#pragma once

#include "minigames/sport/soccer/ai/Nodes.h"

// Where the opponent runs. Her gate is on the right. Each way of playing is a condition and a node that moves
// her, which is always running; where it sets no input she stands.
namespace Game::SportClub::Soccer::Scripts::AiModule {

struct AiTargets {
    Ref<IPositionGetter> Ball, Player;
    Vec3 Center, DefencePoint, AttackPoint;
};

/// What the opponent sees.
struct Situation {
    AiTargets aiTargets;
    Ref<Transform> aiPlayer;
    float groundYPosition = 0;

    float OwnX() const { return aiPlayer->Position().x; }
    float PlayerX() const { return aiTargets.Player->Position().x; }
    float BallX() const { return aiTargets.Ball->Position().x; }
    float BallDistance() const { return std::abs(OwnX() - BallX()); }
    float BallHeight() const { return std::abs(aiTargets.Ball->Position().y - groundYPosition); }
    float CenterX() const { return aiTargets.Center.x; }
    float DefenceX() const { return aiTargets.DefencePoint.x; }
};

/// The ball is in front of her.
struct KickBallConditionNode : ConditionNode {
    explicit KickBallConditionNode(const Situation& now);
};

/// The ball is between the dolls, and near her or in her half.
struct AttackConditionNode : ConditionNode {
    AttackConditionNode(const Situation& now, float maxDistanceToBall);
};

/// Runs at the ball until it is within `ballOffset`.
struct AttackNode : FunctionalNode {
    AttackNode(const Situation& now, IInputSystemCaller& caller, float ballOffset);
};

/// The ball is in her half in front of the player, or behind herself.
struct DefenceTerritoryConditionNode : ConditionNode {
    explicit DefenceTerritoryConditionNode(const Situation& now);
};

/// Follows a low ball, and falls back from a high one.
struct DefenceTerritoryNode : FunctionalNode {
    DefenceTerritoryNode(const Situation& now, IInputSystemCaller& caller, float distanceToBallRight,
                         float distanceToBallLeft);
};

/// The ball is far off in the player's half, or behind the player.
struct DefenceConditionNode : ConditionNode {
    DefenceConditionNode(const Situation& now, float minDistanceToBall);
};

/// Goes to one spot of her half after the other, and waits at each.
class DefenceNode : public Node {
public:
    DefenceNode(const Situation& now, IInputSystemCaller& caller, float minWaitStayTime,
                float maxWaitStayTime, ICoroutineRunner& runner, Ref<DirectionFlipper> directionFlipper)
        : now(now), inputSystemCaller(caller), minWaitStayTime(minWaitStayTime),
          maxWaitStayTime(maxWaitStayTime), stay(runner), directionFlipper(directionFlipper) {}
    TaskStatus Evaluate() override;

private:
    void MarkDefencePositionIsReached();

    Situation now;
    IInputSystemCaller& inputSystemCaller;
    float minWaitStayTime, maxWaitStayTime; ///< s
    Cooldown stay;
    Ref<DirectionFlipper> directionFlipper;
    bool isMovingToDefence = false;
    float defencePosition = 0, playerInitialPosition = 0; ///< x of the spot, and of where she set out
};

/// A high ball comes from a player who is far away.
struct DefenceGateUpConditionNode : ConditionNode {
    explicit DefenceGateUpConditionNode(const Situation& now);
};

/// Runs to her gate and faces the pitch.
struct DefenceGateUpNode : FunctionalNode {
    DefenceGateUpNode(const Situation& now, IInputSystemCaller& caller,
                      Ref<DirectionFlipper> directionFlipper);
};

} // namespace Game::SportClub::Soccer::Scripts::AiModule
