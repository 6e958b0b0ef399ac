#include "foundation/economy/ResourceItemFactory.h"

namespace GameResources::AnimatedAccrualConsumption {

Ref<Transform> ResourceItemFactory::GetItem() {
    Ref<Transform> item = pool.GetObject();
    item->object->SetActive(true);
    return item;
}

COMPONENT(ResourceItemFactory, Component)

} // namespace GameResources::AnimatedAccrualConsumption
