#pragma once

#include "foundation/patterns/PoolSystem.h"

namespace GameResources::AnimatedAccrualConsumption {

/// Hands out the small things that fly to counters. Switch one off when it has arrived: then the next one
/// gets it.
class ResourceItemFactory : public Component {
public:
    Ref<Transform> GetItem();
    /// From now on they are copies of this one. Those that are on their way fly on.
    void SetTemplate(Ref<Transform> to);

private:
    Ref<Transform> original; ///< a template; its layer and order say what it flies before
    Ref<Transform> parent;   ///< none: this object
    Game::Scripts::PoolModule::PoolSystem<Transform> pool;
    FIELDS(Engine::As(original, "template"), parent)
};

} // namespace GameResources::AnimatedAccrualConsumption
