#include "minigames/water/slide/jump/Jump.h"

#include "engine/physics/Physics.h"
#include "minigames/water/slide/obstacles/PhysicsObstacles.h"
#include "minigames/water/slide/race/Racing.h"
#include "minigames/water/slide/view/FxSoundPlayer.h"

namespace Game::WaterSlide {

namespace Physics = Engine::Physics;

COMPONENT(Jump, Component)

constexpr float touchdown = 0.86f; // of the jump; then her ring meets the water, and she springs a little

void Jump::ActivateJump() {
    animationStateMachine->Enter<JumpState>();
    if (!animationStateMachine->IsIn<JumpState>()) return;

    FxSoundPlayer::Instance->PlaySound("SFX_water_jump", transform->Position());
    NormalizedJumpProcess.SetValue(0);
    isJumping = true;
    SetMeeting(false);
    OnStart.Raise();
}

void Jump::OnPhysicsStep() {
    if (!isJumping) return;
    const float before = NormalizedJumpProcess.Value(), now = jumpState->Progress();
    NormalizedJumpProcess.SetValue(now);
    if (before < touchdown && now >= touchdown) {
        splash->Play();
        FxSoundPlayer::Instance->PlaySound("splash", transform->Position());
    }
}

void Jump::Land() {
    isJumping = false;
    PassPaddles();
    SetMeeting(true);
    OnComplete.Raise();
}

/// One on which she lands would push her through the wall.
void Jump::PassPaddles() const {
    const Engine::LayerMask obstacles{1u << Layers::Obstacle()};
    for (const auto& near :
         Physics::InCapsule(transform->Position(), JumpCondition::capsuleSize, 0, obstacles))
        if (near->Get<RotatableObstacle>()) near->Ignore(*Get<Engine::Collider>());
}

void Jump::SetMeeting(bool on) const {
    const int own = object->layer, other = own == Layers::Player() ? Layers::Enemy() : Layers::Player();
    Physics::SetLayersMeet(own, Layers::Bonus(), on);
    Physics::SetLayersMeet(own, Layers::Obstacle(), on);

    // The racers share this pair: it is joined by the last to land.
    const bool isOtherDown = Physics::DoLayersMeet(other, Layers::Obstacle());
    Physics::SetLayersMeet(own, other, on && isOtherDown);
}

bool JumpCondition::IsCanJump(const Jump& jump) {
    if (jump.IsJumping()) return false;
    const Engine::LayerMask racers{1u << Layers::Player() | 1u << Layers::Enemy()};
    const auto near = Physics::InCapsule(jump.transform->Position(), capsuleSize, 0, racers);
    // Her own ring is one; the magnet's triggers are nobody.
    return std::ranges::count_if(near, [](const auto& collider) { return !collider->IsTrigger(); }) < 2;
}

} // namespace Game::WaterSlide
