#include "metagame/minigame_frame/match_start/Countdown.h"

#include "foundation/sounds/VoicePlayer.h"

namespace Game::MiniGames {

COMPONENT(Countdown, Component, Activate, Complete)
COMPONENT(AnimationEvents, Component, PlayChangeDigitSound, PlayReadySound, OnComplete)

constexpr auto activationTrigger = "Countdown";
constexpr float voiceDelay = 0.5f; // s

void Countdown::Activate() {
    canvas->SetEnabled(true);
    animator->Trigger(activationTrigger);
    CallAfter(voiceDelay, &Countdown::Speak);
}

void Countdown::Speak() { Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_8"); }

void Countdown::Complete() {
    canvas->SetEnabled(false);
    OnComplete.Raise();
}

void AnimationEvents::PlayChangeDigitSound() { KOZ::AudioController::PlaySound("sfx_countdown"); }

void AnimationEvents::PlayReadySound() { KOZ::AudioController::PlaySound("sfx_whistle"); }

} // namespace Game::MiniGames
