#pragma once

#include "engine/physics/Body.h"
#include "minigames/water/slide/input/InputSystems.h"

namespace Game::WaterSlide {

/// Carries a racer along the slide, and lets her steer across it.
class Rigidbody2DVelocityMovement : public Component {
public:
    bool isMovementAllowed = false; ///< false: the body keeps whatever velocity others give it
    float velocityChangeSpeed = 10;
    Vec2 movementDirection;                ///< of the slide
    float movementDirectionMultiplier = 0; ///< units/s along it
    float inputDirectionMultiplier = 0;    ///< units/s across it

    /// Without one nobody steers.
    void Initialize(Ref<IInputSystem> input) { inputSystem = std::move(input); }
    Vec2 Velocity() const { return body->Velocity(); }
    void SetVelocity(Vec2 to) { body->SetVelocity(to); }
    /// Where a point of the world lies for her: x ahead along the slide, y to the left of that.
    Vec2 Seen(Vec2 point) const;
    /// How a stick is pushed to bring her to the height of that point; it never leads along the slide.
    Vec2 PushTowards(Vec2 point) const;

    void OnPhysicsStep() override;

private:
    Ref<Engine::Body> body;
    Ref<IInputSystem> inputSystem;
    Vec2 velocity; ///< of the smoothing itself
    FIELDS(isMovementAllowed, velocityChangeSpeed, movementDirection, movementDirectionMultiplier,
           inputDirectionMultiplier, body)
};

/// Keeps a body upright.
class ConstantRotation : public Component {
public:
    void OnCreated() override { body = Get<Engine::Body>(); }
    void OnFrame() override { transform->SetAngles({}); }
    void OnPhysicsStep() override;

private:
    Ref<Engine::Body> body;
};

} // namespace Game::WaterSlide
