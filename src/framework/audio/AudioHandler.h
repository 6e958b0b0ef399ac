#pragma once

#include "framework/audio/AudioGroupSettings.h"
#include "framework/audio/PlayingSound.h"

namespace KOZ::Audio {

/// A wish for a sound: say how, then start it. Afterwards it is a way to the sound that plays, and can start
/// it anew. Copies are the same wish; one that was made without sounds is none, and plays nothing.
///
///     rain = AudioControllerBase::Play("SFX_rain").Volume(0.5f).Loop(true).AllowDuplicate(false);
///     rain.Start();
class AudioHandler {
public:
    using Clips = std::vector<Ref<Engine::SoundClip>>;

    AudioHandler() = default;
    explicit AudioHandler(Clips clips);

    explicit operator bool() const { return !AudioClips().empty(); }
    bool operator==(const AudioHandler& other) const = default;
    const Clips& AudioClips() const;

    // ---- before the start, and for the sound that plays ----

    AudioHandler& Volume(float volume); ///< negative counts as 1
    AudioHandler& Pitch(float pitch);
    AudioHandler& Loop(bool forEver) { return Loops(forEver ? -1 : 0); }
    AudioHandler& Loops(int times); ///< negative: for ever
    AudioHandler& MixerGroup(const std::string& group);
    AudioHandler& OnComplete(Callback<> call); ///< it has ended by itself; once
    AudioHandler& OnStop(Callback<> call);     ///< it has ended in any way
    float Volume() const;
    float Pitch() const;
    bool Loop() const;
    /// Seconds that one round of all its sounds takes, with the silence before them.
    float CalculateFullLength() const;

    // ---- only before the start ----

    AudioHandler& Group(StreamGroup group);
    AudioHandler& LikeVoice() { return Group(StreamGroup::VOICE); }
    AudioHandler& LikeMusic() { return Group(StreamGroup::MUSIC); }
    /// It plays on while all sounds are paused.
    AudioHandler& IgnorePause(bool ignore);
    /// Seconds of silence: entry i before sound i, one more entry after the last sound.
    AudioHandler& Intervals(std::vector<float> seconds);
    /// On top of those that are there.
    AudioHandler& AddIntervals(const std::vector<float>& seconds);
    /// False: while the same sound plays in the group, a start gives that one.
    AudioHandler& AllowDuplicate(bool allow);
    AudioHandler& StartTime(float seconds);
    /// The end of a single clip goes unnoticed: it counts as playing until it is stopped.
    AudioHandler& DisableManagedStopCall();

    // ---- the same under longer names ----

    AudioHandler& SetVolume(float volume = 1) { return Volume(volume); }
    AudioHandler& SetPitch(float pitch = 1) { return Pitch(pitch); }
    AudioHandler& SetLoop(bool forEver = false) { return Loop(forEver); }
    AudioHandler& SetMixerGroup(const std::string& group) { return MixerGroup(group); }
    AudioHandler& SetGroup(StreamGroup group) { return Group(group); }
    AudioHandler& SetIgnorePause(bool ignore = false) { return IgnorePause(ignore); }
    AudioHandler& SetIntervals(std::vector<float> seconds) { return Intervals(std::move(seconds)); }

    // ---- the start ----

    /// While scenes change nothing starts, and what is given back holds nothing.
    PlayingSound Start() { return Start(nullptr); }
    PlayingSound Start(Ref<Engine::SoundSource> source); ///< on a source of the scene
    PlayingSound Play(Ref<Engine::SoundSource> source = nullptr) { return Start(source); }
    /// Starts it unless it plays.
    PlayingSound Playing();
    PlayingSound Wait() { return Playing(); }
    /// For a doll that talks: calls `animate` with true now and with false at the end. Nothing starts while
    /// voices are muted.
    PlayingSound StartPhrase(Callback<bool> animate);
    /// Starts it unless it plays, and tells for how long it will be heard; 0.1 when nothing started.
    float PlayAndGetTime();

private:
    struct Request;
    Request& Own();
    const Request& Read() const;
    bool IsStarted() const;
    /// False, and an error in the log, once it has started.
    bool MayChange(std::string_view what) const;

    std::shared_ptr<Request> request;
};

} // namespace KOZ::Audio

namespace KOZ {
using Audio::AudioHandler;
}
