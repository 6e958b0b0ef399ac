#include "metagame/mainmenu/SpokenHint.h"

#include "engine/input/Fingers.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/panels/WarningPanel.h"

namespace Game::MainMenu {

using KOZ::LocalizationManager;

COMPONENT(SpokenHint, Component)

constexpr float afterChoice = 0.4f; // s; the button's click comes first

void SpokenHint::OnShown() {
    StartOver();
    LocalizationManager::OnLanguageLoaded.Add(this, &SpokenHint::SpeakSoon);
}
void SpokenHint::OnHidden() { LocalizationManager::OnLanguageLoaded.Remove(this, &SpokenHint::SpeakSoon); }

void SpokenHint::OnStarted() { CallAfter(after, &SpokenHint::Speak); }

void SpokenHint::SpeakSoon(Languages::Language) {
    CancelCalls();
    CallAfter(afterChoice, &SpokenHint::Speak);
}

void SpokenHint::OnFrame() {
    const auto isStill = [](const Engine::Finger& one) { return one.phase == Engine::Finger::Phase::Still; };
    if (!std::ranges::all_of(Engine::Fingers::All(), isStill)) StartOver();
    if (Time::Now() - quietSince < pause) return;
    pause *= 2;
    Speak();
}

void SpokenHint::StartOver() {
    quietSince = Time::Now();
    pause = again;
}

void SpokenHint::Speak() {
    quietSince = Time::Now();
    if (!KOZ::WarningPanel::IsShown()) Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(voice);
}

} // namespace Game::MainMenu
