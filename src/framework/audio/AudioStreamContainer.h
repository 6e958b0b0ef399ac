#pragma once

#include "framework/SafeEvent.h"
#include "framework/audio/AudioGroupSettings.h"
#include "framework/audio/PlayingSound.h"

namespace KOZ::Audio {

struct SoundOrder;

/// One group of sounds, with the volume and the mute switch that the player has chosen for it.
class AudioStreamContainer : public Component {
public:
    std::vector<PlayingSound> GetAllPlaying() const;
    /// Holds nothing when no sound of that name plays.
    PlayingSound GetPlaying(std::string_view name) const;
    bool IsSoundPlaying(std::string_view name, bool searchInWholeSequence = false) const;
    bool IsSoundPlayingAny() const;

    /// Gives how many were stopped.
    int StopSound(std::string_view name, float fadeSeconds = 0);
    void StopSounds(float fadeSeconds = 0);
    void Release() { StopSounds(); }
    /// Whether a new sound ends the others; at first as the settings say.
    bool Solo() const { return settings.isSoloGroup; }
    void Solo(bool solo) { settings.isSoloGroup = solo; }

    /// Saved values come back at the next start.
    float Volume() const { return volume; }
    void SetVolume(float to, bool save = false);
    void SetVolume(float to, float seconds, bool save = false);
    bool IsMuted() const { return isMuted; }
    void Mute(bool mute, bool save = false);
    bool IsMusicLike() const { return settings.isMusicLike; }

    /// Sounds get slower and deeper with the game's time, faster and higher too.
    void SetHandleTimeScale(bool handle);

    // ---- for those who play sounds of this group in a way of their own ----

    /// These two get a sound's name, empty for all sounds, and a count to which they add their own.
    Event<std::string_view, int&> OnSoundPlayingRequest; ///< asked when the group itself does not play it
    Event<std::string_view, int&> OnStopSound;
    Event<float> OnGroupVolumeChanged; ///< with the new `VolumeMultiplierForStreams`
    SafeEvent<bool> OnGroupMuted;
    /// The group's volume with the factor of the settings.
    float VolumeMultiplierForStreams() const { return volume * settings.volume_multiplier; }

    // ---- for the sounds themselves ----

    static Ref<AudioStreamContainer> Make(const AudioGroupSettings& settings, const std::string& name);
    PlayingSound Play(const SoundOrder& order, Ref<Engine::SoundSource> sceneSource);
    const std::string& Name() const { return name; }
    bool HandlesTimeScale() const { return handlesTimeScale; }
    void Remove(AudioStream& stream);

    void OnFrame() override;

private:
    void EndOthers();
    AudioStream& GetEmpty();
    AudioStream& Add(Ref<Engine::SoundSource> sceneSource);
    Steps FadeTo(float target, float speed);
    void ChangeVolume(float to);
    void ApplyToAll();
    bool IsPlayedByOthers(std::string_view sound) const;

    std::string name;
    AudioGroupSettings settings;
    std::vector<Ref<AudioStream>> streams;
    float volume = 1;
    bool isMuted = false, handlesTimeScale = false;
    Running fading;
};

} // namespace KOZ::Audio
