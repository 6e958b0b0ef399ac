/*
 * Switches a lifebuoy between floating and being carried: once taken, it stays inactive until
 * `FreeSwim` lets it go, which also hides the coloured pad.
 */
#include "minigames/water/snake/pool/Lifebuoy.h"

#include "engine/tween/Tween.h"

namespace ZudoZizo::Snake {

COMPONENT(Lifebuoy, Component)

constexpr float driftTime = 0.55f;   // s
constexpr float padPaleness = 0.58f; // the share of white; the snakes' own colours are glaring

void Lifebuoy::SetColor(Color color) {
    spriteInMiniMap->color = color;
    pad->color = Mix(color, Color{}, padPaleness);
    pad->object->SetActive(true);
}

void Lifebuoy::Selected(Character by) {
    isActive = false;
    boxCollider->SetEnabled(false);
    character = by;
    // Raised last, so that listeners find it already inactive and with its new owner.
    Hitted.Raise(this);
}

void Lifebuoy::FreeSwim() {
    isActive = true;
    pad->object->SetActive(false);
    boxCollider->SetEnabled(true);
    // Both parts can come out as 0, and then it stays where it was let go.
    const Vec3 drift{float(Random::Int(-1, 1)), float(Random::Int(-1, 1))};
    Engine::Tween::Move(transform, transform->Position() + drift, driftTime);
}

} // namespace ZudoZizo::Snake
