#include "location/sounds/MusicGroup.h"

namespace Location {

COMPONENT(PlayableSound, Component, OnClick, PostOnSuccededClickEvent)
COMPONENT(PlayableSoundsController, Component)

void PlayableSound::OnClick() {
    if (!IsPlayed()) PostOnSuccededClickEvent();
}

void PlayableSound::OnSucceededClick(PlayableSound& sender) {
    const bool isSender = &sender == this;
    if (IsPlayed() != isSender) SetPlayedState(isSender, isSender);
}

void PlayableSoundsController::OnStarted() {
    for (const auto& member : Engine::World::FindAll<IPlayableSoundActivity>()) {
        member->soundOn.Add(this, &PlayableSoundsController::OnPlayPlayable);
        member->soundOff.Add(this, &PlayableSoundsController::OnStopPlayable);
    }
}

void PlayableSoundsController::OnPlayPlayable() {
    if (playCount++ == 0) playSoundComponent->Stop();
}

void PlayableSoundsController::OnStopPlayable() {
    playCount = std::max(0, playCount - 1);
    if (playCount == 0) playSoundComponent->Play();
}

} // namespace Location
