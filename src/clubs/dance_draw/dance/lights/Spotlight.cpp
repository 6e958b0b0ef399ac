#include "clubs/dance_draw/dance/lights/Spotlight.h"

#include "engine/device/Random.h"
#include "engine/tween/LookTween.h"

namespace Location::RurerEdar {

using Engine::LookTween, Engine::Tween;

COMPONENT(Spotlight, Component, ChangeColor, ResetColor, Enable)
COMPONENT(SpotlightAnimation, Spotlight, StartPlay, StopPlay, NewColor)

constexpr float changeTime = 0.3f; // s; it dims in the first half and brightens in the second
constexpr float dimmed = 0.5f;     // alpha
constexpr float firstRepeat = 1;   // s

void Spotlight::OnCreated() {
    startColor = color;
    ChangeColor(color);
}

void Spotlight::ChangeColor(Color to) {
    for (const auto& cone : spriteRenderers) {
        if (!cone) continue;
        LookTween::Tint(cone, to, changeTime); // first, so that the other one wins the alpha
        Tween::Count(cone, 1, dimmed, changeTime / 2, [](Engine::SpriteRenderer& it, float alpha) {
            it.color.a = alpha;
        }).BackAndForth(2);
    }
}

void Spotlight::Enable(bool on) {
    for (const auto& cone : spriteRenderers)
        if (cone) cone->SetEnabled(on);
}

void SpotlightAnimation::OnStarted() {
    if (playOnStart) StartPlay();
}

void SpotlightAnimation::StartPlay() {
    Enable(true);
    NewColor();
    CallEvery(firstRepeat, timeChange, &SpotlightAnimation::NewColor);
}

void SpotlightAnimation::StopPlay() {
    if (needOffLight) Enable(false);
    ResetColor();
    CancelCalls();
}

void SpotlightAnimation::NewColor() {
    if (changeColors.empty()) return;
    if (!byOrder) return ChangeColor(changeColors[Engine::Random::Int(0, int(changeColors.size()))]);
    ChangeColor(changeColors[curentIndex]);
    curentIndex = (curentIndex + 1) % changeColors.size();
}

} // namespace Location::RurerEdar
