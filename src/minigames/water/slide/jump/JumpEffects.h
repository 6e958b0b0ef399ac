#pragma once

#include "engine/physics/Colliders.h"
#include "minigames/water/slide/jump/Jump.h"
#include "minigames/water/slide/movement/Speed.h"

namespace Game::WaterSlide {

/// Lifts the racer's collider while she jumps.
class JumpProcessColliderHandler : public Component {
public:
    void OnCreated() override;

private:
    Ref<Jump> jump;
    Ref<Engine::CapsuleCollider> capsuleCollider;
    Curve colliderYOffsetCurve; ///< over the jump, from 0 to 1
    Vec2 defaultOffset;
    FIELDS(jump, capsuleCollider, colliderYOffsetCurve)
};

/// Changes her speed while she jumps, and for a moment afterwards.
class JumpToMovementMediator : public Component {
public:
    void OnCreated() override;

private:
    void OnProgress(float progress) { modifier->targetMultiplier = SpeedAt(progress); }
    void OnLanded();
    float SpeedAt(float progress) const;

    Ref<MovementMultiplierModifier> modifier;
    Ref<Jump> jump;
    Curve multiplierCurve; ///< over the jump, from 0 to 1; times her speed
    FIELDS(modifier, jump, multiplierCurve)
};

} // namespace Game::WaterSlide
