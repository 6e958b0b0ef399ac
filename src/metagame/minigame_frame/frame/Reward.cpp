#include "metagame/minigame_frame/frame/Reward.h"

#include "foundation/economy/Resource.h"

namespace Game::MiniGames {

void PayReward(int diamonds) {
    const auto owned = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    owned->SetCount(int(std::min<std::int64_t>(std::int64_t(owned->Count()) + diamonds, INT32_MAX)));
}

} // namespace Game::MiniGames
