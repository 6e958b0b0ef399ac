#pragma once

#include "engine/sound/SoundSource.h"

namespace KOZ::Audio {

class AudioStream;

/// Holds a sound that was started. Once the sound has ended it holds nothing: its operations then do nothing.
/// Copies hold the same sound. Whatever changes it gives the handle back, for the next change.
class PlayingSound {
public:
    /// Holds nothing, as what a refused start gives.
    PlayingSound() = default;
    explicit PlayingSound(AudioStream& stream);
    static const PlayingSound Empty;

    explicit operator bool() const { return Held(); }
    /// Of the same sound, or both of nothing.
    bool operator==(const PlayingSound& other) const { return Held() == other.Held(); }

    bool IsPlaying() const { return Held(); }
    bool IsPaused() const;
    /// Several sounds, pauses or counted rounds, not one clip alone.
    bool IsSequence() const;
    PlayingSound& Stop();
    /// Gets quiet first.
    PlayingSound& Stop(float fadeSeconds);
    PlayingSound& Pause(bool paused);

    /// Of this sound alone, 0 to 1 or more; negative counts as 1.
    PlayingSound& Volume(float volume);
    float Volume() const;
    PlayingSound& FadeVolume(float target, float seconds, Callback<> then = {});
    PlayingSound& Pitch(float pitch);
    float Pitch() const;
    PlayingSound& Mute(bool mute);
    bool Mute() const;
    PlayingSound& Loop(bool forEver) { return Loops(forEver ? -1 : 0); }
    bool Loop() const;
    /// So many times in all; negative: for ever. A single sound that plays already can't do more than once.
    PlayingSound& Loops(int times);
    /// The rounds that a sequence has left; -1: for ever; 0 for a single clip.
    int Loops() const;
    PlayingSound& MixerGroup(const std::string& group);
    std::string MixerGroup() const;
    bool IgnoreListenerPause() const;
    /// Seconds into the sound.
    PlayingSound& Time(float position);
    float Time() const;

    /// When it has ended by itself. When it is over already, in the next frame.
    PlayingSound& OnComplete(Callback<> call);
    /// When it has ended in any way.
    PlayingSound& OnStop(Callback<> call);

    /// 0.1 when it is over. For several sounds in a row, all of them together.
    float TimeLeft() const;
    float Length() const;
    Ref<Engine::SoundClip> Clip() const;
    std::string ClipName() const;
    /// None when the sound is over, or plays on a source of the scene.
    Ref<Engine::SoundSource> TryGetSource() const;
    /// Lets go of the sound, which plays on.
    void Dispose() { stream = nullptr; }

    /// `co_await sound;` waits for its end. When it was refused because scenes change, until sounds may start
    /// again.
    operator Engine::Wait() const;

private:
    AudioStream* Held() const;
    /// The same for those who want to use it; says so in the log when it is over.
    AudioStream* Use() const;

    Ref<AudioStream> stream;
    int playNumber = 0; ///< of the stream, which plays one sound after the other
};

} // namespace KOZ::Audio

namespace KOZ {
using Audio::PlayingSound;
}
