/*
 * Switches, flickers, blinks and turns lights. In Light, isActive keeps the state that was asked
 * for while a flicker uses the renderer, so the flicker's end can restore it.
 */
#include "minigames/dance_music/connect_pair/stage/Lights.h"

#include "engine/tween/LookTween.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(Light, Component)
COMPONENT(SpriteRendererColorIllumination, Component)
COMPONENT(SpriteChangeLight, Component)
COMPONENT(LightBlinking, Component)
COMPONENT(LightRotation, Component)

constexpr float flickerTime = 1; // s
constexpr int flashes = 3;

void Light::Switch(bool on) {
    if (tween) spriteRenderer->color.a = 1; // or it would stay as faint as the flicker left it
    tween.Kill();
    isActive = on;
    spriteRenderer->SetEnabled(on);
}

void Light::ActivateBrokenLight() {
    // A light that is off must be shown too, or its flicker would not be seen; isActive is left as
    // it was.
    spriteRenderer->SetEnabled(true);
    tween.Kill();
    tween = Engine::LookTween::Fade(spriteRenderer, 0, flickerTime).Flash(flashes).Then(this, [this] {
        spriteRenderer->SetEnabled(isActive);
        spriteRenderer->color.a = 1;
    });
}

void LightBlinking::OnShown() {
    // Hiding may have stopped the last fade halfway; the new one has to start from full
    // brightness.
    spriteRenderer->color.a = 1;
    tween = Engine::LookTween::Fade(spriteRenderer, fadeTarget, duration).Ease(ease).BackAndForth();
}

void LightRotation::OnStarted() {
    Engine::Tween::Turn(transform, {0, 0, to}, duration).Ease(ease).BackAndForth().LinkTo(this);
}

} // namespace Game::RurerEdar::ConnectPair
