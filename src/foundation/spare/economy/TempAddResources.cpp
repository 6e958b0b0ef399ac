#include "foundation/spare/economy/TempAddResources.h"

#include "foundation/economy/Resource.h"

namespace GameResources {

constexpr int gift = 1000; // diamonds

void TempAddResources::OnStarted() { ResourceSystem::GetResource(ResourceType::Diamonds)->Add(gift); }

COMPONENT(TempAddResources, Component)

} // namespace GameResources
