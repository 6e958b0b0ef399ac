#pragma once

#include "framework/audio/AudioController.h"

namespace Game::Scripts::Components {

/// Plays its sounds, one after the other, whenever its object is shown, and stops when it is hidden: the
/// music of a place, a string that is plucked.
class PlaySoundComponent : public Component {
public:
    std::vector<std::string> Sounds;     ///< names; "||0.5" is half a second of silence
    KOZ::AudioHandler::Clips AudioClips; ///< if there are any, they are played instead
    KOZ::PlayingSound PlayingSound;      ///< what it started last

    Event<> OnComplete; ///< all have been heard; never for endless ones

    /// From the start. It stays silent while very much else sounds.
    void Play();
    void Stop() { PlayingSound.Stop(); }

    FIELDS(Sounds, AudioClips, streamGroup, volume, loop, delays, OnComplete)

protected:
    void OnShown() override { Play(); }
    void OnHidden() override { Stop(); }

private:
    KOZ::StreamGroup streamGroup = KOZ::StreamGroup::FX;
    float volume = 1;
    bool loop = false;
    std::vector<float> delays; ///< s of silence before each sound
};

} // namespace Game::Scripts::Components
