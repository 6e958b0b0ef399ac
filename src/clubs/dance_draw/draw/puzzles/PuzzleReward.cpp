#include "clubs/dance_draw/draw/puzzles/PuzzleReward.h"

#include "foundation/economy/ResourceViewInteractive.h"

namespace Location::DrawClub {

constexpr int reward = 5; // diamonds

void PayForPuzzle(Vec3 from) {
    using namespace GameResources;
    ResourceSystem::GetResource(ResourceType::Diamonds)->Add(reward);
    AnimatedAccrualConsumption::ResourceViewInteractive::Accrue(reward, ResourceType::Diamonds, from);
    Log::Message("Finish");
}

} // namespace Location::DrawClub
