#include "metagame/mainmenu/SpokenHint.h"

#include "engine/input/Fingers.h"
#include "framework/audio/AudioController.h"

namespace Game::MainMenu {

COMPONENT(SpokenHint, Component)

void SpokenHint::OnFrame() {
    if (!Engine::Fingers::All().empty()) quietSince = Time::Now();
    if (Time::Now() - quietSince < (hasSpoken ? again : after)) return;
    KOZ::AudioController::PlayVoice(voice);
    hasSpoken = true;
    quietSince = Time::Now();
}

} // namespace Game::MainMenu
