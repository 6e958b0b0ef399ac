/*
 * Holds the nodes that decide when the opponent may act, and the cooldown that jumps and kicks
 * share as a mechanism. Delays run as coroutines on a runner that is passed in, and their
 * callbacks flip a flag which the next evaluation reads. Match status events switch the way back
 * on and off.
 */
#include "minigames/sport/soccer/ai/Nodes.h"

namespace Game::SportClub::Soccer::Scripts::AiModule {

using ::Game::Scripts::Interfaces::CoroutineRunnerExtensions;

TaskStatus TimerConditionNode::Evaluate() {
    if (!timer)
        timer = CoroutineRunnerExtensions::DelayedCall(coroutineRunner, time,
                                                       {this, [this] { isAllowed = true; }});
    return isAllowed ? TaskStatus::Success : TaskStatus::Failure;
}

void TimerConditionNode::Reset() {
    isAllowed = false;
    // Without this the old call could still come and allow the node too early.
    if (timer) Engine::Stop(*timer);
    timer.reset();
}

BackToInitialPositionNode::BackToInitialPositionNode(Ref<PlayerPositionReset> reset,
                                                     IGameStatusProvider& gameStatusProvider)
    : playerPositionReset(reset) {
    gameStatusProvider.OnChanged.Add(this, [this](GameStatus status) {
        allowed = status == GameStatus::Paused;
        if (status == GameStatus::Running) playerPositionReset->SetEnabled(false);
    });
    reset->OnPositionReached.Add(this, [this] { allowed = false; });
}

TaskStatus BackToInitialPositionNode::Evaluate() {
    // Success lets the enclosing sequence go on to play.
    if (!allowed) return TaskStatus::Success;
    playerPositionReset->SetEnabled(true);
    return TaskStatus::Running;
}

void Cooldown::Begin(float seconds) {
    isReady = false;
    CoroutineRunnerExtensions::DelayedCall(coroutineRunner, seconds, {this, [this] { isReady = true; }});
}

TaskStatus JumpNode::Evaluate() {
    if (rest.IsReady()) {
        inputSystemCaller.Jump();
        rest.Begin(jumpCooldown);
    }
    return TaskStatus::Running;
}

TaskStatus KickBallNode::Evaluate() {
    if (!rest.IsReady()) return TaskStatus::Failure;
    // With 0.3 and 0.7, a draw of 0.2 kicks forward, 0.5 upward and 0.8 not at all. The rest
    // begins in all three cases.
    const float drawn = Random::Float(0, 1);
    if (drawn < probabilityKickForward)
        inputSystemCaller.ForwardKick();
    else if (drawn < probabilityKickUp)
        inputSystemCaller.UpKick();
    rest.Begin(delayForKickBall);
    return TaskStatus::Running;
}

} // namespace Game::SportClub::Soccer::Scripts::AiModule
