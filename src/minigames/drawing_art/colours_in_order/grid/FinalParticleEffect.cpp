#include "minigames/drawing_art/colours_in_order/grid/FinalParticleEffect.h"

#include "engine/tween/Tween.h"
#include "framework/audio/AudioController.h"

namespace ColorsInOrder {

COMPONENT(FinalParticleEffect, Component)

constexpr float sweepTime = 0.1f; // s

void FinalParticleEffect::PlayEffect() {
    KOZ::AudioController::PlaySound("SFX_line_done_in_puzzle", KOZ::StreamGroup::FX);
    transform->SetLocalPosition({startPos, transform->LocalPosition().y, 0});
    particle->Play();
    Engine::Tween::MoveLocalX(transform, endPos, sweepTime).Then(this, [this] { particle->Stop(); });
}

} // namespace ColorsInOrder
