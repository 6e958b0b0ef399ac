#include "metagame/minigame_frame/frame/Reward.h"

#include "foundation/economy/Resource.h"

namespace Game::MiniGames {

void PayReward(int diamonds) {
    const auto owned = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    owned->Add(diamonds);
}

} // namespace Game::MiniGames
