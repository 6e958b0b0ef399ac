/*
 * Decides by x positions and the ball's height where the opponent runs; the player's side is on
 * the left, hers on the right. Conditions only read the situation, while the moving nodes set the
 * horizontal input to -1, 0 or 1 and report Running. Most keep nothing between steps, but
 * `DefenceNode` remembers its spot and its wait.
 */
#include "minigames/sport/soccer/ai/Tactics.h"

namespace Game::SportClub::Soccer::Scripts::AiModule {

constexpr float fallBackHeight = 2.8f; // of a ball that will fly over her
constexpr float guardHeight = 2.5f;    // of a ball that sends her to the gate,
constexpr float guardDistance = 3;     // when the player is farther off than this
constexpr float atDefencePoint = 0.1f; // near enough

KickBallConditionNode::KickBallConditionNode(const Situation& now)
    : ConditionNode([now] { return now.OwnX() > now.BallX(); }) {}

AttackConditionNode::AttackConditionNode(const Situation& now, float maxDistanceToBall)
    : ConditionNode([now, maxDistanceToBall] {
          // With the centre at 0, the ball at 1 and herself at 5, the distance of 4 is too far for
          // a limit of 2, but the ball is in her half, so it counts as within reach.
          const bool isWithinReach = now.BallDistance() < maxDistanceToBall || now.BallX() >= now.CenterX();
          return isWithinReach && now.PlayerX() <= now.BallX() && now.BallX() <= now.OwnX();
      }) {}

AttackNode::AttackNode(const Situation& now, IInputSystemCaller& caller, float ballOffset)
    : FunctionalNode([now, &caller, ballOffset] {
          if (now.OwnX() > now.BallX() + ballOffset)
              caller.SetHorizontalInput(-1);
          else
              caller.SetHorizontalInput(now.OwnX() < now.BallX() - ballOffset ? 1 : 0);
          return TaskStatus::Running;
      }) {}

DefenceTerritoryConditionNode::DefenceTerritoryConditionNode(const Situation& now)
    : ConditionNode([now] {
          const float ball = now.BallX();
          // The second part holds in either half: a ball that has passed her must be fetched.
          return (ball >= now.PlayerX() && ball >= now.CenterX()) || ball >= now.OwnX();
      }) {}

DefenceTerritoryNode::DefenceTerritoryNode(const Situation& now, IInputSystemCaller& caller,
                                           float distanceToBallRight, float distanceToBallLeft)
    : FunctionalNode([now, &caller, distanceToBallRight, distanceToBallLeft] {
          const float own = now.OwnX(), ball = now.BallX();
          // Going right comes first, so a high ball sends her back even if it is in front of her.
          // For a low one with offsets of 0.5 and the ball at 2, she runs right from 1 and left
          // from 3. At 2.3 she goes left only if she is behind her defence point; otherwise no
          // input is set.
          if (now.BallHeight() > fallBackHeight || own < ball - distanceToBallLeft)
              caller.SetHorizontalInput(1);
          else if (ball < own && (own > now.DefenceX() || own > ball + distanceToBallRight))
              caller.SetHorizontalInput(-1);
          return TaskStatus::Running;
      }) {}

DefenceConditionNode::DefenceConditionNode(const Situation& now, float minDistanceToBall)
    : ConditionNode([now, minDistanceToBall] {
          const bool isFarOff = now.BallDistance() > minDistanceToBall && now.BallX() < now.CenterX();
          return isFarOff || now.BallX() < now.PlayerX();
      }) {}

TaskStatus DefenceNode::Evaluate() {
    // A new spot is drawn only after the wait at the last one is over.
    if (!isMovingToDefence && stay.IsReady()) {
        defencePosition = Random::Float(now.CenterX(), now.DefenceX());
        playerInitialPosition = now.OwnX();
        isMovingToDefence = true;
    }
    // The direction is taken from where she set out, so arriving means reaching or passing the
    // spot, and a step too far doesn't turn her round. From 2 to a spot at 5 she goes on at 4.9
    // and stops at 5.2.
    const float way = defencePosition < playerInitialPosition ? -1 : 1;
    if ((defencePosition - now.OwnX()) * way > 0)
        inputSystemCaller.SetHorizontalInput(way);
    else
        MarkDefencePositionIsReached();
    return TaskStatus::Running;
}

void DefenceNode::MarkDefencePositionIsReached() {
    isMovingToDefence = false;
    inputSystemCaller.SetHorizontalInput(0);
    directionFlipper->SetDirection(Direction::Left);
    // This is called again in each step of the wait, so the check keeps the wait from starting
    // over.
    if (stay.IsReady()) stay.Begin(Random::Float(minWaitStayTime, maxWaitStayTime));
}

DefenceGateUpConditionNode::DefenceGateUpConditionNode(const Situation& now)
    : ConditionNode([now] {
          // All three must hold: with the player at -2 and herself at 2 the distance is 4, and a
          // ball at height 2.5 sends her back unless it is behind the player.
          return std::abs(now.OwnX() - now.PlayerX()) > guardDistance && now.BallHeight() >= guardHeight &&
                 now.BallX() >= now.PlayerX();
      }) {}

DefenceGateUpNode::DefenceGateUpNode(const Situation& now, IInputSystemCaller& caller,
                                     Ref<DirectionFlipper> directionFlipper)
    : FunctionalNode([now, &caller, directionFlipper] {
          const float way = now.DefenceX() - now.OwnX();
          // The margin lets her come to rest; an exact match would hardly be met, and she would
          // run to and fro around the point.
          if (std::abs(way) < atDefencePoint) {
              directionFlipper->SetDirection(Direction::Left);
              caller.SetHorizontalInput(0);
          } else {
              caller.SetHorizontalInput(way >= 0 ? 1 : -1);
          }
          return TaskStatus::Running;
      }) {}

} // namespace Game::SportClub::Soccer::Scripts::AiModule
