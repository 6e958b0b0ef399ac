#include "minigames/water/slide/obstacles/Holds.h"

#include "engine/tween/Tween.h"
#include "minigames/water/slide/view/FxSoundPlayer.h"

namespace Game::WaterSlide {

using Engine::Tween;

COMPONENT(HoldHandler, Component)
COMPONENT(FountainHandler, HoldHandler)
COMPONENT(Fountain, Component)
COMPONENT(WhirlPoolHandler, HoldHandler)
COMPONENT(WhirlPool, Component)

constexpr float mountTime = 0.25f; // s in which she slides onto the jet

void HoldHandler::SetHeld(bool isHeld) {
    inputController->ignoreJumpInput = isHeld;
    movement->isMovementAllowed = !isHeld;
    if (isHeld) movement->SetVelocity({});
}

Steps FountainHandler::Ride(Ref<Transform> carrier, float duration) {
    FxSoundPlayer::Instance->PlaySound("SFX_water_acceleration", transform->Position());
    animationStateMachine->Enter<FountainState>();
    const Ref<Object> ownParent = object->Parent();
    object->SetParent(carrier->object);
    SetHeld(true);
    collider->SetEnabled(false);
    Tween::MoveLocal(transform, {}, mountTime);

    co_await Seconds(duration);
    SetHeld(false);
    collider->SetEnabled(true);
    object->SetParent(ownParent.Get());
}

void Fountain::OnEntered(FountainHandler& handler, const Engine::Contact&) {
    if (collider->IsEnabled()) Start(Spout(&handler)); // both may come in one physics step
}

Steps Fountain::Spout(Ref<FountainHandler> handler) {
    animator->Play("Active");
    collider->SetEnabled(false);
    handler->Handle(parent, duration);
    co_await Seconds(duration);
    animator->Play("Disabled");
    co_await Seconds(cooldown);
    collider->SetEnabled(true);
}

Steps WhirlPoolHandler::Whirl(Vec3 center, float duration) {
    FxSoundPlayer::Instance->PlaySound("SFX_whirlpool", transform->Position());
    animationStateMachine->Enter<WhirlpoolState>();
    SetHeld(true);
    Tween::Move(movement->transform, center + centerOffset, duration);
    co_await Seconds(duration);
    SetHeld(false);
}

void WhirlPool::OnEntered(WhirlPoolHandler& handler, const Engine::Contact&) {
    if (std::ranges::count(cooldownHandler, Ref(&handler)) == 0) Start(Catch(&handler));
}

Steps WhirlPool::Catch(Ref<WhirlPoolHandler> handler) {
    cooldownHandler.push_back(handler);
    handler->Handle(transform->Position(), duration);
    co_await Seconds(duration + cooldown);
    std::erase(cooldownHandler, handler);
}

} // namespace Game::WaterSlide
