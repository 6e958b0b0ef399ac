#pragma once

// Obstacles that hold a racer for a while. Meanwhile she neither moves by herself nor jumps.

#include "engine/draw/Animator.h"
#include "engine/physics/Collider.h"
#include "minigames/water/slide/input/InputController.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

/// The racer's side of being held.
class HoldHandler : public Component {
protected:
    void SetHeld(bool isHeld);

    Ref<Rigidbody2DVelocityMovement> movement;
    Ref<InputController> inputController;
    Ref<AnimationStateMachine> animationStateMachine;
    FIELDS(movement, inputController, animationStateMachine)
};

class FountainHandler : public HoldHandler {
public:
    /// She rides on `tempParent`, touching nothing, and is let go wherever that is after `duration`.
    void Handle(Ref<Transform> tempParent, float duration) { Start(Ride(std::move(tempParent), duration)); }

private:
    Steps Ride(Ref<Transform> carrier, float duration);

    Ref<Engine::Collider> collider;
    FIELDS(collider)
};

/// Lifts the first who comes, and then rests.
class Fountain : public TriggerFor<FountainHandler> {
    void OnEntered(FountainHandler& handler, const Engine::Contact&) override;
    Steps Spout(Ref<FountainHandler> handler);

    float duration = 2;             ///< s
    float cooldown = 4;             ///< s after that
    Ref<Engine::Animator> animator; ///< "Active" has to bring `parent` back down within `duration`
    Ref<Transform> parent;          ///< carries her
    Ref<Engine::Collider> collider;
    FIELDS(duration, cooldown, animator, parent, collider)
};

class WhirlPoolHandler : public HoldHandler {
public:
    void Handle(Vec3 whirlCenter, float duration) { Start(Whirl(whirlCenter, duration)); }

private:
    Steps Whirl(Vec3 center, float duration);

    Vec3 centerOffset{0, 0.8f, 0};
    FIELDS(centerOffset)
};

/// Pulls everybody who comes to its middle, but nobody twice in a row.
class WhirlPool : public TriggerFor<WhirlPoolHandler> {
    void OnEntered(WhirlPoolHandler& handler, const Engine::Contact&) override;
    Steps Catch(Ref<WhirlPoolHandler> handler);

    float duration = 2; ///< s
    float cooldown = 4; ///< s after that in which it leaves her alone
    std::vector<Ref<WhirlPoolHandler>> cooldownHandler;
    FIELDS(duration, cooldown)
};

} // namespace Game::WaterSlide
