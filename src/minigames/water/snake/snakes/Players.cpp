#include "minigames/water/snake/snakes/Players.h"

#include "engine/tween/Tween.h"
#include "framework/audio/AudioController.h"

namespace ZudoZizo::Snake {

using KOZ::AudioController;
using KOZ::StreamGroup;

COMPONENT(Player, BasePlayer)
COMPONENT(Opponent, BasePlayer)

constexpr float jumpDelay = 0.5f; // s
constexpr float jumpSpeed = 0.8f; // of her moves
constexpr Vec3 jumpWay{1.2f, -2.5f};
constexpr float splashVolume = 0.3f, swimVolume = 0.2f;
constexpr auto swimSound = "WaterSwim";

void Player::InitCutScene(Character who, Vec2 board, Vec2 position, bool isInTutorial) {
    inTutorial = isInTutorial;
    ActivateCollider(false);
    ActivateSkin(who);
    transform->SetPosition(position);
    playerAnimation->SetLifebuoyProps();
    const Vec3 inRing = playerAnimation->transform->LocalPosition();
    playerAnimation->transform->Move(board - position);
    Start(Jump(inRing));
}

Steps Player::Jump(Vec3 inRing) {
    co_await Seconds(jumpDelay);
    playerAnimation->SetAnimateTime(jumpSpeed);
    playerAnimation->StartJumpAnimation();
    co_await NextFrame();

    // She lands after half the time, and glides the rest of the way whatever is steered.
    const float flight = playerAnimation->JumpAnimation();
    Engine::Tween::Move(transform, transform->Position() + jumpWay, 2 * flight);
    Engine::Tween::MoveLocal(playerAnimation->transform, inRing, flight).Ease(Engine::Ease::InQuad);
    co_await Seconds(flight);

    legsOpacity->Init();
    splash->Play();
    AudioController::PlaySound("splash", StreamGroup::FX, splashVolume);
    playerAnimation->EndJumpAnimation();
    co_await NextFrame();

    playerAnimation->SetAnimateTime(1);
    playerAnimation->SwimIdle();
    co_await NextFrame();

    PlayerInPool();
    playerAnimation->Swim();
    co_await NextFrame();

    InPool.Raise();
    AudioController::PlaySound(swimSound, StreamGroup::FX, swimVolume, true);
}

void Player::PlayerInPool() {
    ActivateTail();
    if (!inTutorial) ActivateMoving();
    waterCircles->Play();
    edgeWarning->SetActive(true);
}

void Player::AddObjectToTail(Ref<Lifebuoy> lifebuoy) {
    AudioController::PlaySound("Splash_1", StreamGroup::FX, splashVolume);
    sparks->Play();
    BasePlayer::AddObjectToTail(std::move(lifebuoy));
}

void Player::Stop() {
    AudioController::StopSound(swimSound);
    BasePlayer::Stop();
}

void Player::GameOver() {
    playerAnimation->object->SetParent(nullptr);
    BasePlayer::GameOver();
}

void Player::BeSad() {
    dizziness->SetActive(IsOut());
    if (IsOut())
        playerAnimation->BeDazed();
    else
        playerAnimation->BeSad();
}

void Opponent::Initialize(Character who) {
    BasePlayer::Initialize(who);
    playerAnimation->SetLifebuoyProps();
    playerAnimation->Swim();
    legsOpacity->Init();
}

} // namespace ZudoZizo::Snake
