#include "clubs/dance_draw/Prize.h"

#include "foundation/economy/ResourceViewInteractive.h"

namespace Location {

constexpr int prize = 5; // diamonds

void PayPrize(Vec3 from) {
    using namespace GameResources;
    ResourceSystem::GetResource(ResourceType::Diamonds)->Add(prize);
    AnimatedAccrualConsumption::ResourceViewInteractive::Accrue(prize, ResourceType::Diamonds, from);
}

} // namespace Location
