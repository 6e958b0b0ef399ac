#include "foundation/sounds/PlaySoundComponent.h"

using KOZ::AudioController;

namespace Game::Scripts::Components {

COMPONENT(PlaySoundComponent, Component, Play, Stop)

constexpr size_t maxSounds = 14; // in the group, before this one

void PlaySoundComponent::Play() {
    if (AudioController::GetGroup(streamGroup)->GetAllPlaying().size() > maxSounds) return;
    if (loop) Stop(); // nobody could end the one before any more
    KOZ::AudioHandler sound =
        AudioClips.empty() ? AudioController::Play(Sounds) : AudioController::Play(AudioClips);
    PlayingSound = sound.Group(streamGroup).Volume(volume).Loop(loop).AddIntervals(delays).Start();
    if (!loop) PlayingSound.OnComplete({this, [this] { OnComplete.Raise(); }});
}

} // namespace Game::Scripts::Components
