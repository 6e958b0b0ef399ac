#pragma once

#include "engine/draw/Particles.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/patterns/StateMachine.h"

namespace Game::WaterSlide {

using Scripts::StateMachineModule::IStateMachineHandler;

/// A state in which the racer's doll plays a move.
class AnimationState : public Component, public Scripts::StateMachineModule::IState {
public:
    /// The move fades out, and its end is never told.
    void Exit() override;

protected:
    void Play(const std::string& name, Callback<Engine::TrackEntry&> atEnd);

    Ref<Engine::TrackEntry> trackEntry;

private:
    Ref<Engine::WorldSkeleton> skeletonAnimation;
    FIELDS(skeletonAnimation)
};

/// Plays one of its moves after the other, each drawn anew.
class IdleState : public AnimationState {
public:
    struct AnimationProbability {
        std::string name;
        float probability = 0;
        FIELDS(name, probability)
    };

    void Enter() override;
    /// The move for a lot from 0 to 1; the first one for a lot beyond all shares.
    const std::string& AnimationFor(float lot) const;

private:
    std::vector<AnimationProbability> animationProbabilities{
        {"water_slide_sit_idle", 0.5f}, {"water_slide_sit_idle2", 0.25f}, {"water_slide_sit_idle3", 0.25f}};
    FIELDS(animationProbabilities)
};

/// Plays its move once, and goes back to idling.
class AnimationStateToIdleTransition : public AnimationState {
public:
    /// `handler` stands on the same racer.
    void Initialize(IStateMachineHandler& handler) { stateMachineHandler = &handler; }
    void Enter() override;

private:
    std::string animationName;
    IStateMachineHandler* stateMachineHandler = nullptr;
    FIELDS(animationName)
};

class JumpState : public AnimationStateToIdleTransition {
public:
    Event<> OnExit; ///< at the move's end, or when it is cut short

    /// 0 to 1; 0 outside a jump.
    float Progress() const;
    void Exit() override;
};

class WhirlpoolState : public AnimationStateToIdleTransition {
public:
    void Enter() override;

private:
    Ref<Engine::Particles> particleSystem;
    FIELDS(particleSystem)
};

// The machine and its rules tell states apart by their class.
class HitState : public AnimationStateToIdleTransition {};
class BonusTakeState : public AnimationStateToIdleTransition {};
class SpeedDownState : public AnimationStateToIdleTransition {};
class SpeedUpState : public AnimationStateToIdleTransition {};
class FountainState : public AnimationStateToIdleTransition {};
class WinState : public AnimationStateToIdleTransition {};
class LoseState : public AnimationStateToIdleTransition {};

} // namespace Game::WaterSlide
