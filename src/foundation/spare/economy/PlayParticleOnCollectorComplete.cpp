#include "foundation/spare/economy/PlayParticleOnCollectorComplete.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

void PlayParticleOnCollectorComplete::OnCreated() {
    collectorCounterView->OnCompleted.Add(this, [this] { particleSystem->Play(); });
}

COMPONENT(PlayParticleOnCollectorComplete, Component)

} // namespace Game::Scripts::AnimatedObjectsFlightModule
