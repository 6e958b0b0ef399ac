#include "clubs/dance_draw/dance/battle/BattleClocks.h"

#include "engine/tween/LookTween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

using Engine::Ease;
using Engine::LookTween;
using Engine::Tween;

COMPONENT(DanceButtleCountdown, Component)
COMPONENT(DanceBattleTimer, Component)

constexpr float fadeTime = 0.5f, digitTime = 1; // s

void DanceButtleCountdown::Activate() {
    if (!activated) Start(playRoutine, Play());
}

void DanceButtleCountdown::Deactivate() {
    Stop(playRoutine);
    Reload();
}

void DanceButtleCountdown::Reload() {
    Tween::KillAll(canvasGroup);
    Tween::KillAll(number->transform);
    canvasGroup->SetOpacity(0);
    number->SetEnabled(false);
    number->transform->SetScale({});
}

Steps DanceButtleCountdown::Play() {
    number->SetEnabled(false); // or the last battle's 1 fades in first
    LookTween::Fade(canvasGroup, 1, fadeTime);
    co_await Seconds(fadeTime);
    number->SetEnabled(true);
    for (size_t left = numbers.size(); left > 0; --left) {
        Tween::KillAll(number->transform);
        number->sprite = numbers[left - 1];
        number->transform->SetScale({startScale, startScale, 0});
        Tween::Scale(number->transform, inceaseScale, digitTime).Ease(Ease::OutExpo);
        co_await Seconds(digitTime);
    }
    LookTween::Fade(canvasGroup, 0, fadeTime);
    LocationSounds::PlayAt(*this, "sfx_whistle");
    OnComplete.Raise();
}

void DanceBattleTimer::StartTimer(float time) {
    Tween::Spin(arrow, {0, 0, 360}, time).Ease(Ease::Linear);
    LookTween::Fill(filler, 1, time).Ease(Ease::Linear).Then(this, [this] { onTimerFinished.Raise(); });
}

void DanceBattleTimer::StopTimer() {
    Tween::KillAll(arrow);
    Tween::KillAll(filler);
}

void DanceBattleTimer::RestartTimer() {
    StopTimer();
    filler->SetFillAmount(0);
    arrow->SetLocalAngles({});
}

} // namespace Location::RurerEdar
