#include "foundation/economy/PurchaseJoy.h"

#include "framework/audio/AudioController.h"

namespace GameResources {

COMPONENT(PurchaseJoy, Component, EndGlow)

constexpr float hopSize = 0.16f; // of its own size
constexpr float hopTime = 0.6f;  // s
constexpr float starsStay = 2;   // s

void PurchaseJoy::Burst() {
    hop.Complete();
    hop = Engine::Tween::Wobble(transform, transform->Scale() * hopSize, hopTime, 2);
    KOZ::AudioController::PlaySound("SFX_puzzle_done");
    if (stars) Engine::Destroy(Copy(*stars, object), starsStay);
    if (!glow || glowing) return;
    glowing = Copy(*glow, object);
    glowing->SetSiblingIndex(0);
}

void PurchaseJoy::EndGlow() {
    if (glowing) Engine::Destroy(glowing);
}

} // namespace GameResources
