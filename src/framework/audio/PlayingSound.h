#pragma once

#include "engine/sound/SoundSource.h"

namespace KOZ::Audio {

class AudioStream;

/// Holds a sound that was started. Once the sound has ended it holds nothing: its operations then do nothing.
/// Copies hold the same sound.
class PlayingSound {
public:
    /// Holds nothing, as what a refused start gives.
    PlayingSound() = default;
    explicit PlayingSound(AudioStream& stream);

    explicit operator bool() const { return Held(); }
    /// Of the same sound, or both of nothing.
    bool operator==(const PlayingSound& other) const { return Held() == other.Held(); }

    bool IsPlaying() const { return Held(); }
    bool IsPaused() const;
    PlayingSound& Stop();
    /// Gets quiet first.
    void Stop(float fadeSeconds);
    void Pause(bool paused);

    /// Of this sound alone, 0 to 1 or more; negative counts as 1.
    void Volume(float volume);
    float Volume() const;
    void FadeVolume(float target, float seconds, Callback<> then = {});
    void Pitch(float pitch);
    float Pitch() const;
    void Mute(bool mute);
    bool Mute() const;
    void Loop(bool forEver) { Loops(forEver ? -1 : 0); }
    bool Loop() const;
    /// So many times in all; negative: for ever. A single sound that plays already can't do more than once.
    void Loops(int times);
    void MixerGroup(const std::string& group);
    /// Seconds into the sound.
    void Time(float position);
    float Time() const;

    /// When it has ended by itself. When it is over already, in the next frame.
    void OnComplete(Callback<> call);
    /// When it has ended in any way.
    void OnStop(Callback<> call);

    /// 0.1 when it is over. For several sounds in a row, all of them together.
    float TimeLeft() const;
    float Length() const;
    Ref<Engine::SoundClip> Clip() const;
    std::string ClipName() const;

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
