#pragma once

#include "engine/draw/Particles.h"
#include "foundation/patterns/PoolSystem.h"

namespace Game::Scripts::PoolModule {

/// Hands out particle effects. Who gets one puts it in its place and plays it; when it has ended, the next
/// one gets it.
class ParticlesPool : public Component {
public:
    Ref<Engine::Particles> GetObject();

private:
    Ref<Engine::Particles> Create();

    Ref<Engine::Particles> particleTemplate;
    Ref<Transform> particlesParent; ///< none: an object "[Particles]" in the scene
    PoolSystem<Engine::Particles> pool;
    FIELDS(particleTemplate, particlesParent)
};

} // namespace Game::Scripts::PoolModule
