#include "foundation/economy/ResourceItemFactory.h"

namespace GameResources::AnimatedAccrualConsumption {

Ref<Transform> ResourceItemFactory::GetItem() {
    const auto isFree = std::not_fn(Game::Scripts::PoolModule::ActiveSelfObjectCondition);
    const auto create = [this] { return Copy(*original, parent ? parent->object : object, Keep::Local); };
    const Ref<Transform> item = pool.GetObjectOrNull(isFree, create);
    item->object->SetActive(true);
    return item;
}

void ResourceItemFactory::SetTemplate(Ref<Transform> to) {
    original = to;
    pool = {};
}

COMPONENT(ResourceItemFactory, Component)

} // namespace GameResources::AnimatedAccrualConsumption
