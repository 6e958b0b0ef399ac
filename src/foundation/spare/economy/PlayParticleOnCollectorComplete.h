#pragma once

#include "engine/draw/Particles.h"
#include "foundation/economy/CollectorCounterView.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

/// Plays an effect each time that a whole flight has arrived in a counter.
class PlayParticleOnCollectorComplete : public Component {
protected:
    void OnCreated() override;

private:
    Ref<CollectorCounterView> collectorCounterView;
    Ref<Engine::Particles> particleSystem;
    FIELDS(collectorCounterView, particleSystem)
};

} // namespace Game::Scripts::AnimatedObjectsFlightModule
