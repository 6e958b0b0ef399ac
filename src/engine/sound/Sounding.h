#pragma once

#include "engine/sound/SoundSource.h"

namespace Engine {

/// All sources that play, for the frame loop.
class Sounding {
public:
    static void Add(SoundSource& source);
    /// At the frame's start: positions move on, ends come.
    static void MoveOn();
    /// At its end: what the game has asked for gets heard, all in one go.
    static void Play();
    static void Clear();

private:
    static bool IsHeld(const SoundSource& source);
};

} // namespace Engine
