#include "minigames/drawing_art/numbers_painting/painters/BombPainter.h"

#include "engine/physics/Contact.h"
#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/painters/BrushPainter.h"

namespace Game::DrawClub::NumbersPainting {

using KOZ::AudioController;
using KOZ::StreamGroup;

COMPONENT(BombPainter, Component)

constexpr float fuseTime = 2; // s

void BombPainter::OnShown() {
    AudioController::PlaySound(AudioMaterials::BOMB_APPEARANCE);
    transform->SetPosition({});
    fill->object->SetActive(false);
    crossChairImage->object->SetActive(false);
    counter = Engine::Timeline(this).Call(this, &BombPainter::LightFuse);
}

void BombPainter::LightFuse() {
    animationController->SetAnimation(bombJumpIdle, false);
    AudioController::PlaySound(AudioMaterials::BOMB_FIRE, StreamGroup::FX, 1, true);
    fill->object->SetActive(true);
    crossChairImage->object->SetActive(true);
    fireParticle->Play();
    isCanUseBomb = true;
    fill->SetFillAmount(1);
    counter = Engine::LookTween::Fill(fill, 0, fuseTime)
                  .Ease(Engine::Ease::Linear)
                  .Then(this, &BombPainter::StartExplosion);
}

void BombPainter::OnFrame() {
    if (isCanUseBomb) FollowFinger(*transform, *worldCamera);
}

void BombPainter::OnContactEnter(const Engine::Contact& contact) {
    if (const auto region = contact.object.Get<IColorable>()) colorables.push_back(region);
}

void BombPainter::OnContactExit(const Engine::Contact& contact) {
    std::erase(colorables, contact.object.Get<IColorable>());
}

void BombPainter::StartExplosion() {
    crossChairImage->object->SetActive(false);
    isCanUseBomb = false;
    animationController->AddEventToOneUsageHandler("FireEnd", {fireParticle.Get(), &Engine::Particles::Stop});
    animationController->AddEventToOneUsageHandler("Explode", {this, &BombPainter::Explode});
    animationController->SetAnimation(explodeBombEndJump, false);
}

void BombPainter::Explode() {
    explodeParticle->transform->SetPosition(transform->Position());
    explodeParticle->Play();
    // Taken out first: a coloured region loses its colliders, and so leaves the list.
    for (const auto& region : std::exchange(colorables, {})) region->Paint();
    object->SetActive(false);
    AudioController::PlaySound(AudioMaterials::BOMB_EXPLODE);
    OnCompleted.Raise();
}

void BombPainter::OnHidden() {
    AudioController::StopSound(AudioMaterials::BOMB_FIRE, StreamGroup::FX);
    counter.Kill();
}

} // namespace Game::DrawClub::NumbersPainting
