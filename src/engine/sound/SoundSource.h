#pragma once

#include "engine/sound/SoundClip.h"
#include "engine/steps/Steps.h"

namespace Engine {

class Voice;

/// Plays one sound at a time. Its fields may be changed at any moment and are heard from the same frame on.
///
///     bell->clip = Resources::Load<SoundClip>("NonLanguage/bell");
///     bell->Play();
///     co_await bell->Ended();
///
/// All that start in the same frame start together and stay in step, those that can't be heard included.
/// Positions and ends follow real time, also when there are no speakers.
class SoundSource : public Component {
public:
    Ref<SoundClip> clip; ///< heard from the next `Play` on
    float volume = 1;    ///< may be above 1
    float pitch = 1;     ///< 2 is twice as fast and an octave higher
    bool loop = false;
    bool mute = false;
    bool ignoresPause = false; ///< plays on while the listener is paused
    bool playsWhenShown = false;
    std::string group; ///< of the mixer, and for the log

    SoundSource();
    ~SoundSource() override;

    /// From the start, or from the position that was set before. A paused one goes on.
    void Play();
    void Pause();
    void Resume();
    /// Back to the start, without a call to anyone.
    void Stop();

    /// Not while it is paused itself; the listener's pause doesn't count.
    bool IsPlaying() const { return state == State::Playing; }
    bool IsPaused() const { return state == State::Paused; }
    /// Seconds into the sound. 0 after its end.
    float Position() const { return float(position); }
    void SetPosition(float seconds);
    /// Until its end, at the present pitch. 0 when nothing plays.
    float TimeLeft() const;
    /// Until it has ended or was stopped; not while it is only paused.
    Wait Ended() const;

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override { Stop(); }

    FIELDS(clip, volume, pitch, loop, mute, ignoresPause, playsWhenShown, group)

private:
    friend class Sounding;
    enum class State { Stopped, Playing, Paused };

    Ref<SoundClip> playing; ///< what is heard now
    std::unique_ptr<Voice> voice;
    double position = 0;
    State state = State::Stopped;
    bool hasBegun = false; ///< at the end of the frame in which it was asked for; its time counts from there
};

} // namespace Engine
