#pragma once

#include "engine/sound/SoundSource.h"

namespace KOZ::Audio {

class AudioStreamContainer;

constexpr float shortestSound = 0.1f; ///< s; also what a sound that is over, or none, counts as

/// What is to be played, and how.
struct SoundOrder {
    std::vector<Ref<Engine::SoundClip>> clips; ///< one after the other; gaps in the list are skipped
    std::vector<float> intervals; ///< s of silence: entry i before clip i, one more entry after the last clip
    int repeats = 0;              ///< so many times in all; negative: for ever
    float volume = 1, pitch = 1;
    float startTime = 0; ///< s into a single clip
    bool ignoresPause = false;
    bool endsByItself = true; ///< else a single clip counts as playing until it is stopped
    std::string mixerGroup;
    std::vector<Callback<>> onComplete, onStop;

    /// Unless an equal one is there.
    void AddOnStop(Callback<> call);
    bool NeedsSequence() const { return clips.size() > 1 || repeats > 1 || !intervals.empty(); }
    /// Of one round, in seconds.
    float Length() const;
};

/// One source of a group, and what it plays. After a sound it waits for the next one.
class AudioStream : public Component {
public:
    /// Without a source of its own it makes one; with one of the scene it goes after its first sound.
    void Bind(AudioStreamContainer& to, Ref<Engine::SoundSource> sceneSource);

    void Play(SoundOrder wanted);
    /// At once.
    void Stop();
    /// Gets quiet first, but no longer than the sound would last.
    void Stop(float fadeSeconds);
    void Pause(bool pause);

    void SetVolume(float volume);
    void Fade(float target, float seconds, Callback<> then);
    void SetPitch(float pitch);
    void SetMute(bool mute);
    void SetMixerGroup(const std::string& name);
    /// A single clip that plays already can only go on for ever or end with this round.
    void SetRepeats(int times);
    void AddOnComplete(Callback<> call) { order.onComplete.push_back(std::move(call)); }
    void AddOnStop(Callback<> call) { order.AddOnStop(std::move(call)); }

    /// Also while it is paused or gets quiet.
    bool IsPlaying() const { return isPlaying; }
    bool IsPaused() const { return isPaused; }
    bool IsMuted() const { return isMuted; }
    /// As it was started, however few rounds are left.
    bool IsSequence() const { return isSequence; }
    /// Its source is the group's, not one of the scene.
    bool IsPooled() const { return isPooled; }
    bool IsFree() const { return !isPlaying && isPooled; }
    bool IsPlayingClip(std::string_view name, bool searchInWholeSequence) const;
    int PlayNumber() const { return playNumber; }
    const SoundOrder& Order() const { return order; }
    Ref<Engine::SoundSource> Source() const { return source; }
    /// Somebody wants to hear that it has ended by itself.
    bool IsAwaited() const;
    float TimeLeft() const;

    /// Makes its source sound as the group and the order say.
    void Apply();

private:
    Steps PlayOnce();
    Steps PlaySequence();
    Engine::Wait Silence(size_t place) const;
    Steps FadeTo(float target, float speed, Callback<> then);
    void Complete();
    /// Into the log, if the settings ask for `audio_controller_debug`.
    void Trace(std::string_view what) const;
    std::string TraceLine(std::string_view what) const;

    Ref<AudioStreamContainer> group;
    Ref<Engine::SoundSource> source;
    SoundOrder order;
    Running playing, fading;
    int playNumber = 0; ///< tells its sounds apart
    bool isPooled = true, isPlaying = false, isPaused = false, isMuted = false, isSequence = false;
};

} // namespace KOZ::Audio
