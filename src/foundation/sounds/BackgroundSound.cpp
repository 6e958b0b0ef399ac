#include "foundation/sounds/BackgroundSound.h"

using KOZ::AudioController;

namespace Game::Scripts {

COMPONENT(BackgroundSound, Component, StopMusic)

void BackgroundSound::OnCreated() {
    if (OnAwake) PlayMusic();
}

void BackgroundSound::OnDestroyed() { StopMusic(); }
void BackgroundSound::PlayMusic() { currentSound = AudioController::PlayMusic(audioClip, volume); }
void BackgroundSound::PlayMusic(std::string_view name) {
    currentSound = AudioController::PlayMusic(name, volume);
}

void BackgroundSound::StopMusic() {
    if (currentSound) currentSound.Stop();
}

} // namespace Game::Scripts
