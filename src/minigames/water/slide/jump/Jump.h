#pragma once

#include "engine/draw/Particles.h"
#include "foundation/patterns/Observable.h"
#include "minigames/water/slide/animation/AnimationStateMachine.h"

namespace Game::WaterSlide {

/// Takes a racer over the other one, over bonuses and over obstacles, for as long as her doll plays the jump.
class Jump : public Component {
public:
    Event<> OnStart, OnComplete;
    Scripts::Observable::FloatClamped01ObservableValue NormalizedJumpProcess;

    /// Does nothing while she shows something that matters more, such as her win.
    void ActivateJump();
    bool IsJumping() const { return isJumping; }

    void OnCreated() override { jumpState->OnExit.Add(this, &Jump::Land); }
    void OnPhysicsStep() override;
    void OnDestroyed() override { SetMeeting(true); }

private:
    void Land();
    void PassPaddles() const;
    void SetMeeting(bool on) const;

    Ref<JumpState> jumpState;
    Ref<Engine::Particles> splash; ///< where she lands
    Ref<AnimationStateMachine> animationStateMachine;
    bool isJumping = false;
    FIELDS(jumpState, splash, animationStateMachine)
};

struct JumpCondition {
    static constexpr Vec2 capsuleSize{2.16f, 1.18f};

    /// Not in the air, and not while the other racer is within the capsule around her.
    static bool IsCanJump(const Jump& jump);
};

} // namespace Game::WaterSlide
