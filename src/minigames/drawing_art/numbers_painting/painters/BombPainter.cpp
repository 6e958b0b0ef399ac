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
    _fill->object->SetActive(false);
    _crossChairImage->object->SetActive(false);
    _counter = Engine::Timeline(this).Call(this, &BombPainter::LightFuse);
}

void BombPainter::LightFuse() {
    _animationController->SetAnimation(_bombJumpIdle, false);
    AudioController::PlaySound(AudioMaterials::BOMB_FIRE, StreamGroup::FX, 1, true);
    _fill->object->SetActive(true);
    _crossChairImage->object->SetActive(true);
    _fireParticle->Play();
    _isCanUseBomb = true;
    _fill->SetFillAmount(1);
    _counter = Engine::LookTween::Fill(_fill, 0, fuseTime)
                   .Ease(Engine::Ease::Linear)
                   .Then(this, &BombPainter::StartExplosion);
}

void BombPainter::OnFrame() {
    if (_isCanUseBomb) FollowFinger(*transform, *_worldCamera);
}

void BombPainter::OnContactEnter(const Engine::Contact& contact) {
    if (const auto region = contact.object.Get<IColorable>()) _colorables.push_back(region);
}

void BombPainter::OnContactExit(const Engine::Contact& contact) {
    std::erase(_colorables, contact.object.Get<IColorable>());
}

void BombPainter::StartExplosion() {
    _crossChairImage->object->SetActive(false);
    _isCanUseBomb = false;
    _animationController->AddEventToOneUsageHandler("FireEnd",
                                                    {_fireParticle.Get(), &Engine::Particles::Stop});
    _animationController->AddEventToOneUsageHandler("Explode", {this, &BombPainter::Explode});
    _animationController->SetAnimation(_explodeBombEndJump, false);
}

void BombPainter::Explode() {
    _explodeParticle->transform->SetPosition(transform->Position());
    _explodeParticle->Play();
    // Taken out first: a coloured region loses its colliders, and so leaves the list.
    for (const auto& region : std::exchange(_colorables, {})) region->Paint();
    object->SetActive(false);
    AudioController::PlaySound(AudioMaterials::BOMB_EXPLODE);
    OnCompleted.Raise();
}

void BombPainter::OnHidden() {
    AudioController::StopSound(AudioMaterials::BOMB_FIRE, StreamGroup::FX);
    _counter.Kill();
}

} // namespace Game::DrawClub::NumbersPainting
