/*
 * Turns one observed volume into the loudness of the music, the rate of the notes and the swing of
 * the loudspeakers.
 */
#include "minigames/dance_music/connect_pair/stage/SceneMusic.h"

#include "framework/audio/AudioControllerBase.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(SceneMusic, Component)

void SceneMusic::Initialize(const Ref<Scripts::Observable::IObservableValue<float>>& volume) {
    volume->OnChanged.Add(this, &SceneMusic::Volume_OnChanged);
    playingSound = KOZ::AudioControllerBase::PlayMusic("VUB Fizzet Music 9 Loop");
    // The handler uses playingSound, so the music has to be started before the value is set.
    volume->SetValue(1);
}

void SceneMusic::Volume_OnChanged(float volume) {
    // With the default range, 0.5 gives 0.1 + 0.9 * 0.5 = 0.55, and 0 still leaves 0.1.
    playingSound.Volume(Engine::Mix(minMusicVolume, maxMusicVolume, volume));
    for (const auto& notes : notesParticles) notes->rate = Engine::Mix(minNotesRate, maxNotesRate, volume);
    for (const auto& speaker : animatedSpeakers) speaker->ApplyAnimationAmplitude(volume);
}

} // namespace Game::RurerEdar::ConnectPair
