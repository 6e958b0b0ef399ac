#pragma once

#include "framework/SafeEvent.h"
#include "framework/audio/AudioGroupSettings.h"
#include "framework/audio/PlayingSound.h"

namespace KOZ::Audio {

/// One group of sounds, with the volume and the mute switch that the player has chosen for it.
class AudioStreamContainer : public Engine::Tracked {
public:
    std::vector<PlayingSound> GetAllPlaying() const;
    /// Holds nothing when no sound of that name plays.
    PlayingSound GetPlaying(std::string_view name) const;
    bool IsSoundPlaying(std::string_view name, bool searchInWholeSequence = false) const;
    bool IsSoundPlayingAny() const;

    /// Gives how many were stopped.
    int StopSound(std::string_view name, float fadeSeconds = 0);
    void StopSounds(float fadeSeconds = 0);

    float Volume() const;
    void SetVolume(float volume, bool save = false);
    void SetVolume(float volume, float seconds, bool save = false);
    bool IsMuted() const;
    void Mute(bool mute, bool save = false);
    bool IsMusicLike() const;

    SafeEvent<bool> OnGroupMuted;
};

} // namespace KOZ::Audio
