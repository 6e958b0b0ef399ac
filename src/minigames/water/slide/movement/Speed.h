#pragma once

#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

/// A racer's speed along the slide, and its changes for a while.
class MovementMultiplierModifier : public Component {
public:
    float targetMultiplier = 5;  ///< units/s, now
    float defaultMultuplier = 5; ///< what every change returns to

    /// In place of a change that still lasts.
    void Modify(float targetValue, float duration);
    /// The speed without what a jump adds. Before any change it is the one at which this was first asked.
    float TargetMultiplierFromModify();

    void OnPhysicsStep() override { movement->movementDirectionMultiplier = targetMultiplier; }

private:
    void Set(float speed);

    Ref<Rigidbody2DVelocityMovement> movement;
    std::optional<float> targetMultiplierFromModify;
    Running restoring;
    FIELDS(targetMultiplier, defaultMultuplier, movement)
};

/// Makes who enters it faster or slower for a while.
class SpeedModifierTrigger : public TriggerFor<MovementMultiplierModifier> {
    void OnEntered(MovementMultiplierModifier& modifier, const Engine::Contact&) override;

    float targetSpeedModifier = 1; ///< times the usual speed
    float duration = 1;            ///< s
    FIELDS(targetSpeedModifier, duration)
};

} // namespace Game::WaterSlide
