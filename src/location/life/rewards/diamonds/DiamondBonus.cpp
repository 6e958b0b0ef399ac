#include "location/life/rewards/diamonds/DiamondBonus.h"

#include "foundation/economy/ResourceViewInteractive.h"

namespace Location::DamondBonuses {

using GameResources::ResourceSystem;
using GameResources::ResourceType;
using GameResources::AnimatedAccrualConsumption::ResourceViewInteractive;

COMPONENT(DiamondBonus, Component, OnTapAction, Action, Destruction, CanTap)
COMPONENT(DiamondBonusActivity, StationaryActivity)

void DiamondBonus::OnTapAction() {
    if (std::exchange(tapPossibility, false)) onClick.Raise();
}

void DiamondBonus::Action() {
    const auto diamonds = ResourceSystem::GetResource(ResourceType::Diamonds);
    diamonds->Add(diamondRewardCount);
    ResourceViewInteractive::Accrue(diamondRewardCount, ResourceType::Diamonds, transform->Position());
}

} // namespace Location::DamondBonuses
