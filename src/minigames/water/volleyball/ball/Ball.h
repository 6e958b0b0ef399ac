#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/Sorted.h"
#include "engine/physics/Body.h"
#include "engine/tween/Tween.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The two sides: who has scored, or who has hit the ball.
enum class VolleyballEntities { Player = 0, Enemy = 1 };

/// Marks the water's collider.
class Ground : public Component {};

/// Tells whose point it is when the ball comes down where it is now.
class BallScoredLogic : public Component {
public:
    VolleyballEntities GetGoalCreatorEntity() const;

private:
    Ref<Transform> center; ///< the net; without one it stands at x = 0
    FIELDS(center)
};

/// Draws the ball before the water while it flies, and behind it once it swims.
class BallOrderSwitcher : public Component {
public:
    void SetDefaultOrder() { sortingGroup->SetOrder(defaultOrderInLayer); }
    void SetInWaterOrder() { sortingGroup->SetOrder(inWaterOrderInLayer); }
    void OnCreated() override;

private:
    int inWaterOrderInLayer = 0, defaultOrderInLayer = 0;
    Ref<Engine::SortingGroup> sortingGroup;
    FIELDS(inWaterOrderInLayer)
};

/// The ball's spin, which is only for the eye.
class BallView : public Component {
public:
    /// Anew, in either direction and at any speed.
    void PlayAnimation();
    void DisableAnimations() { rotationTween.Kill(); }

private:
    Ref<Transform> root;
    Engine::Tween rotationTween;
    FIELDS(root)
};

/// It waits with its body switched off until the first serve.
class Ball : public Component {
public:
    Event<VolleyballEntities> OnGround;   ///< with who has scored; at each contact with the water
    Event<VolleyballEntities> OnCallPush; ///< with who has hit it: the listener says where it goes

    /// It falls from here.
    void Spawn(Vec2 position);
    void ClearVelocity() { rigidbody2D->Halt(); }
    /// In an arc that starts at `angle` degrees.
    void PushTo(Vec2 target, float angle);
    void Push(VolleyballEntities side) { OnCallPush.Raise(side); }
    Vec2 Velocity() const { return rigidbody2D->Velocity(); }
    /// The x at which it was aimed; none from a landing until the next hit.
    std::optional<float> Goal() const { return goal; }

    void OnContactEnter(const Engine::Contact& contact) override;

private:
    Ref<Engine::Body> rigidbody2D;
    Ref<BallView> ballView;
    Ref<BallScoredLogic> ballScoredLogic;
    Ref<BallOrderSwitcher> ballOrderSwitcher;
    Ref<Engine::Particles> hitParticle;
    FIELDS(rigidbody2D, ballView, ballScoredLogic, ballOrderSwitcher, hitParticle, OnGround)

    std::optional<float> goal;
};

} // namespace Game::WaterClub::Volleyball::Scripts
