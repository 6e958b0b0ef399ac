#pragma once

#include "engine/sound/SoundClip.h"

#include <memory>
#include <vector>

namespace Engine {

/// One sound on its way to the speakers.
class Voice {
public:
    /// None when there are no speakers, the sound is broken, or too many play already.
    static std::unique_ptr<Voice> Make(const SoundClip& clip, double position, bool loop);
    virtual ~Voice();

    /// Exactly together.
    static void StartAll(const std::vector<Voice*>& voices);
    static void PauseAll(const std::vector<Voice*>& voices);
    bool IsRunning() const { return running; }

    void SetGain(float gain);
    void SetPitch(float pitch);
    /// False when it can't be changed any more: make a new one.
    virtual bool SetLoop(bool loop) = 0;
    /// Seconds into the sound.
    virtual double Position() const = 0;
    virtual bool HasEnded() const = 0;
    /// Once a frame: long sounds are read bit by bit.
    virtual void Refill() {}
    /// The speakers were closed under it.
    bool IsLost() const { return source == 0; }

    /// A clip is about to go; it no longer plays.
    static void Forget(const SoundClip& clip);

protected:
    friend class SoundOutput;
    explicit Voice(unsigned source);
    static void LoseAll();
    bool HasStopped() const;

    unsigned source;
    bool running = false;
    float gain = -1, pitch = -1;
};

} // namespace Engine
