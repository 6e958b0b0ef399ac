#pragma once

#include "engine/draw/Particles.h"

namespace RurerEdar::DJGame {

/// Plays an effect from its beginning, if there is one.
inline void Restart(const Ref<Engine::Particles>& effect) {
    if (!effect) return;
    effect->Stop();
    effect->Play();
}

} // namespace RurerEdar::DJGame
