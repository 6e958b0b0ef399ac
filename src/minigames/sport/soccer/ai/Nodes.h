#pragma once

#include "foundation/patterns/BehaviorTree.h"
#include "foundation/time/CoroutineExtensions.h"
#include "minigames/sport/soccer/dolls/PlayerPositionReset.h"

// When the opponent acts, jumps and kicks. Where she runs is in Tactics.h.
namespace Game::SportClub::Soccer::Scripts::AiModule {

using namespace ::Game::Scripts::BehaviorTree;
using ::Game::Scripts::Interfaces::ICoroutineRunner;
using InputSystems::IInputSystemCaller;

/// Succeeds up to this difficulty.
struct DifficultyNode : ConditionNode {
    DifficultyNode(std::shared_ptr<IDifficultyProvider> provider, float threshold)
        : ConditionNode([=] { return provider->Difficulty() <= threshold; }) {}
};

struct RunningGamePredicate : ConditionNode {
    explicit RunningGamePredicate(Ref<IGameStatusProvider> match)
        : ConditionNode([=] { return match->Status() == GameStatus::Running; }) {}
};

/// Fails for `time` seconds from when it is first asked, and again so after each `Reset`.
class TimerConditionNode : public Node, public Engine::Tracked {
public:
    TimerConditionNode(float time, ICoroutineRunner& runner) : time(time), coroutineRunner(runner) {}
    TaskStatus Evaluate() override;
    void Reset();

private:
    float time;
    ICoroutineRunner& coroutineRunner;
    std::optional<Running> timer;
    bool isAllowed = false;
};

/// Sends her back to her start in a pause, until she is there or play goes on.
class BackToInitialPositionNode : public Node, public Engine::Tracked {
public:
    BackToInitialPositionNode(Ref<PlayerPositionReset> reset, IGameStatusProvider& gameStatusProvider);
    TaskStatus Evaluate() override;

private:
    Ref<PlayerPositionReset> playerPositionReset;
    bool allowed = false;
};

/// What can't be done again for a while.
class Cooldown : public Engine::Tracked {
public:
    explicit Cooldown(ICoroutineRunner& runner) : coroutineRunner(runner) {}
    bool IsReady() const { return isReady; }
    void Begin(float seconds);

private:
    ICoroutineRunner& coroutineRunner;
    bool isReady = true;
};

/// Jumps unless she has just done so. Always running.
class JumpNode : public Node {
public:
    JumpNode(IInputSystemCaller& caller, ICoroutineRunner& runner, float jumpCooldown)
        : inputSystemCaller(caller), rest(runner), jumpCooldown(jumpCooldown) {}
    TaskStatus Evaluate() override;

private:
    IInputSystemCaller& inputSystemCaller;
    Cooldown rest;
    float jumpCooldown; ///< s
};

/// Kicks, wherever the ball is, and then fails for a while.
class KickBallNode : public Node {
public:
    /// One number is drawn: below the first probability she kicks forward, else below the second upward.
    KickBallNode(IInputSystemCaller& caller, float delayForKickBall, ICoroutineRunner& runner,
                 float probabilityKickForward, float probabilityKickUp)
        : inputSystemCaller(caller), rest(runner), delayForKickBall(delayForKickBall),
          probabilityKickForward(probabilityKickForward), probabilityKickUp(probabilityKickUp) {}
    TaskStatus Evaluate() override;

private:
    IInputSystemCaller& inputSystemCaller;
    Cooldown rest;
    float delayForKickBall; ///< s
    float probabilityKickForward, probabilityKickUp;
};

} // namespace Game::SportClub::Soccer::Scripts::AiModule
