#pragma once

#include "engine/draw/Particles.h"
#include "foundation/patterns/Observable.h"
#include "framework/audio/PlayingSound.h"
#include "metagame/minigame_frame/frame/AnimatedSpeaker.h"

namespace Game::RurerEdar::ConnectPair {

/// The music, the loudspeakers and the notes that fly from them: all as strong as the fader says.
class SceneMusic : public Component {
public:
    /// Starts the music, and sets `volume` to its top.
    void Initialize(const Ref<Scripts::Observable::IObservableValue<float>>& volume);

private:
    void Volume_OnChanged(float volume);

    std::vector<Ref<MiniGames::AnimatedSpeaker>> animatedSpeakers;
    std::vector<Ref<Engine::Particles>> notesParticles;
    float minNotesRate = 0, maxNotesRate = 3; ///< notes a second
    float minMusicVolume = 0.1f, maxMusicVolume = 1;
    KOZ::PlayingSound playingSound;
    FIELDS(animatedSpeakers, notesParticles, minNotesRate, maxNotesRate, minMusicVolume, maxMusicVolume)
};

} // namespace Game::RurerEdar::ConnectPair
