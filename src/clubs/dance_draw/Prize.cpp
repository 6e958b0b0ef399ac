#include "clubs/dance_draw/Prize.h"

#include "foundation/economy/ResourceViewInteractive.h"

namespace Location {

using namespace GameResources;

constexpr int prize = 5; // diamonds

void PayPrizeUnseen() { ResourceSystem::GetResource(ResourceType::Diamonds)->Add(prize); }

void PayPrize(Vec3 from) {
    PayPrizeUnseen();
    AnimatedAccrualConsumption::ResourceViewInteractive::Accrue(prize, ResourceType::Diamonds, from);
}

} // namespace Location
