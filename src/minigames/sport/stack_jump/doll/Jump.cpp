#include "minigames/sport/stack_jump/doll/Jump.h"

#include "engine/physics/Body.h"

namespace Game::StackJump {

COMPONENT(Jump, Component)

void Jump::ActivateJump() {
    normalizedJumpProcess.SetValue(0);
    isJumping = true;
    jumpStartPosition = doll->Position();
    OnStart.Raise();
}

void Jump::StopJumping(bool callback) {
    if (!isJumping) return;
    isJumping = false;
    if (callback) OnComplete.Raise();
}

void Jump::OnPhysicsStep() {
    if (!isJumping) return;
    normalizedJumpProcess.SetValue(normalizedJumpProcess.Value() + Time::stepLength / Duration());
    const float progress = normalizedJumpProcess.Value();
    doll->SetPosition(jumpStartPosition + Vec3{0, jumpCurve.At(progress) * jumpHeight, 0});
    if (const auto body = doll->Get<Engine::Body>()) body->Halt(); // or her fall would gather speed meanwhile
    if (progress >= 1) StopJumping(true);
}

} // namespace Game::StackJump
