#include "minigames/water/volleyball/match/Spectator.h"

namespace Game::WaterClub::Volleyball::Scripts {

using MiniGames::Contestant;

COMPONENT(Spectator, Component, Cheer)

void Spectator::OnStarted() {
    Contestant::Master(Contestant::OpponentFrom(masters)).Dress(*object);
    Get<Engine::SkeletonPlayer>()->Play(watching, true);
}

void Spectator::Cheer() {
    const auto doll = Get<Engine::SkeletonPlayer>();
    doll->Play(cheering, false);
    doll->GetAnimations().Add(0, watching, true);
}

} // namespace Game::WaterClub::Volleyball::Scripts
