#include "foundation/widgets/ShakingEffect.h"

#include "framework/audio/AudioController.h"

namespace Game::Scripts::Components {

COMPONENT(ShakingEffect, Component, Play)

constexpr float lean = 9;         // degrees to each side
constexpr float leanTime = 0.07f; // s from one side to the other
constexpr int leans = 6;          // even, so that it ends upright

void ShakingEffect::Play() {
    shaking.Complete();
    shaking = Engine::Tween::Count(this, 0, 1, leanTime * leans, [this](float part) {
                  transform->SetLocalAngles({0, 0, lean * (1 - part) * std::sin(part * leans * Engine::pi)});
              }).Ease(Engine::Ease::Linear);
    KOZ::AudioController::PlaySound("boing");
}

} // namespace Game::Scripts::Components
