#pragma once

#include "engine/draw/Particles.h"

namespace ColorsInOrder {

/// Sparks that sweep along a finished row.
class FinalParticleEffect : public Component {
public:
    void PlayEffect();

private:
    float startPos = 0, endPos = 0; ///< local x
    Ref<Engine::Particles> particle;
    FIELDS(startPos, endPos, particle)
};

} // namespace ColorsInOrder
