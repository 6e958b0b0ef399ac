/*
 * Starts music from the component's own clip or by name and keeps the handle of the latest start,
 * through which `StopMusic` and the component's end stop it.
 */
#include "foundation/sounds/BackgroundSound.h"

using KOZ::AudioController;

namespace Game::Scripts {

/// In place of COMPONENT, which can't tell two operations of one name apart.
void RegisterBackgroundSound() {
    // The typed pointer selects the overload without parameters; the bare name would be ambiguous.
    constexpr void (BackgroundSound::*playOwnClip)() = &BackgroundSound::PlayMusic;
    Engine::Class::Register<BackgroundSound, Component>(
        {Engine::OperationOf<playOwnClip>("PlayMusic"),
         Engine::OperationOf<&BackgroundSound::StopMusic>("StopMusic")});
}

void BackgroundSound::OnCreated() {
    if (OnAwake) PlayMusic();
}

void BackgroundSound::OnDestroyed() { StopMusic(); }
void BackgroundSound::PlayMusic() { currentSound = AudioController::PlayMusic(audioClip, volume); }
void BackgroundSound::PlayMusic(std::string_view name) {
    currentSound = AudioController::PlayMusic(name, volume);
}

void BackgroundSound::StopMusic() {
    // The handle is empty while nothing has been played, as when `OnAwake` is off.
    if (currentSound) currentSound.Stop();
}

} // namespace Game::Scripts
