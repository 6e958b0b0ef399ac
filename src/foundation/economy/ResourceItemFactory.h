#pragma once

#include "foundation/patterns/Pool.h"

namespace GameResources::AnimatedAccrualConsumption {

/// Hands out the small things that fly to counters. Switch one off when it has arrived: then the next one
/// gets it.
class ResourceItemFactory : public Component {
public:
    Ref<Transform> GetItem();

private:
    Ref<Transform> original; ///< a template; its layer and order say what it flies before
    Ref<Transform> parent;   ///< none: this object
    Game::Scripts::PoolModule::Pool<Transform> pool{
        [this] { return Copy(*original, parent ? parent->object : object, Engine::Keep::Local); }};
    FIELDS(Engine::As(original, "template"), parent)
};

} // namespace GameResources::AnimatedAccrualConsumption
