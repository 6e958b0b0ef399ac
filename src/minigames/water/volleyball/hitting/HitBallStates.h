#pragma once

#include "engine/skeleton/RootMotion.h"
#include "minigames/water/volleyball/dolls/DollStates.h"
#include "minigames/water/volleyball/hitting/BallInTriggerChecker.h"
#include "minigames/water/volleyball/hitting/Lunge.h"

namespace Game::WaterClub::Volleyball::Scripts {

class CharacterHitBallStateMachine;

class IStateCommand {
public:
    virtual ~IStateCommand() = default;
    virtual void Execute() = 0;
};

class ActionCommand : public IStateCommand {
public:
    explicit ActionCommand(std::function<void()> command) : command(std::move(command)) {}
    void Execute() override {
        if (command) command();
    }

private:
    std::function<void()> command;
};

/// A hit, played over whatever her legs do. At the move's event it strikes the ball, if that is in the hit
/// zone.
class HitBallState : public DollState {
public:
    void Initialize(Ref<CharacterHitBallStateMachine> machine);
    /// Either may be none.
    void Initialize(std::shared_ptr<IStateCommand> onEnter, std::shared_ptr<IStateCommand> onExit);
    void Enter() override;
    void Exit() override;

protected:
    virtual void OnAnimationCompleted() = 0;

private:
    void Strike();

    VolleyballEntities stateOwner = VolleyballEntities::Player;
    std::vector<std::string> animationNames;
    std::string hitBallEventName = "hit";
    Ref<BallInTriggerChecker> ballInTriggerCheckerForHit;
    Ref<Lunge> lunge;
    float strikeTime = 0.3f;  ///< s into each of the moves, at which `hitBallEventName` comes
    float mixDuration = 0.1f; ///< s in which the move fades out
    /// A faster ball makes a quicker hit: the slowest and the fastest of both.
    float minAnimationTimeScale = 1, maxAnimationTimeScale = 1;
    float minBallVelocityMagnitude = 0, maxBallVelocityMagnitude = 0;
    std::vector<std::string> hitBallSounds{"SFX_volleyball_bal_hit_1", "SFX_volleyball_bal_hit_2"};
    Ref<CharacterHitBallStateMachine> characterHitBallStateMachine;
    std::shared_ptr<IStateCommand> onEnterCommand, onExitCommand;
    FIELDS(stateOwner, animationNames, hitBallEventName, ballInTriggerCheckerForHit, lunge, strikeTime,
           mixDuration, minAnimationTimeScale, maxAnimationTimeScale, minBallVelocityMagnitude,
           maxBallVelocityMagnitude, hitBallSounds)
};

class GroundHitBallState : public HitBallState {
protected:
    void OnAnimationCompleted() override;
};

/// She stops, and only the leap itself carries her a little.
class JumpHitBallState : public HitBallState {
public:
    using HitBallState::Initialize;
    void Initialize();

protected:
    void OnAnimationCompleted() override;

private:
    void BeginJump();

    Ref<Engine::RootMotion> skeletonRootMotion;
    Connections jumping;
    FIELDS(skeletonRootMotion)
};

class NoHitBallState : public IState {
public:
    void Enter() override {}
    void Exit() override {}
};

/// Starts a hit, standing or jumping, when the ball comes within a doll's reach.
class CharacterHitBallStateMachine : public Component, public StateMachine {
public:
    float BallVelocityMagnitude = 0; ///< of the ball that started the hit
    Ref<Ball> BallInReach() const { return ballInTriggerChecker->GetBall(); }

    void OnCreated() override;
    void OnFrame() override;

private:
    void OnBallEntered(float speed);

    Ref<GroundHitBallState> groundHitBallState;
    Ref<JumpHitBallState> jumpHitBallState;
    Ref<BallInTriggerChecker> ballInTriggerChecker; ///< her reach
    int velocitySignCondition = 1;                  ///< in which direction a ball flies that comes to her
    FIELDS(groundHitBallState, jumpHitBallState, ballInTriggerChecker, velocitySignCondition)
};

} // namespace Game::WaterClub::Volleyball::Scripts
