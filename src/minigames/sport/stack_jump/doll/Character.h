#pragma once

#include "minigames/sport/stack_jump/bonuses/Bonus.h"
#include "minigames/sport/stack_jump/doll/States.h"

namespace Game::StackJump {

/// The doll on the tower. Any state may follow any other.
class Character : public Component, public Scripts::StateMachineModule::StateMachine {
public:
    Ref<CollisionChecker> collisionChecker;
    Ref<BonusCollector> bonusCollector;
    Ref<Sight> sight;
    Ref<Jump> defaultJump;
    Ref<PlaySadAnimationOnHit> playSadAnimationOnHit;

    /// Dresses her as the doll who came from the club, and lets her stand.
    void InitializeSkin();
    void SetSadIdleAnimations() { idleState->ReplaceIdleAnimations({"sad"}); }
    /// From the take-off to the landing.
    bool IsInJump() const;

private:
    void OnCreated() override;
    void OnPhysicsStep() override;

    Ref<Object> doll;
    Ref<DefaultJumpState> defaultJumpState;
    Ref<MegaJumpState> megaJumpState;
    Ref<IdleState> idleState;
    Ref<AnimatedTransitionToIdle> animatedTransitionToIdle;
    FIELDS(collisionChecker, bonusCollector, sight, defaultJump, playSadAnimationOnHit, doll,
           defaultJumpState, megaJumpState, idleState, animatedTransitionToIdle)

    float homeX = 0;
};

} // namespace Game::StackJump
