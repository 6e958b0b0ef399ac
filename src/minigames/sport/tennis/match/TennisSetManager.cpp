#include "minigames/sport/tennis/match/TennisSetManager.h"

namespace Game::Tennis {

COMPONENT(TennisSetManager, Component)

constexpr float firstServeDelay = 1, serveDelay = 2; // s

void TennisSetManager::StartGame(bool playerServes) {
    moving->Init();
    isPlayer = playerServes;
    SetBall(isPlayer);
}

void TennisSetManager::SetBall(bool playerServes) {
    const float delay = std::exchange(firstSet, false) ? firstServeDelay : serveDelay;
    tennisBallSpawner->SetBallOnStartPosition(playerServes, delay);
    player->SetFirstHit(playerServes);
    bot->SetFirstHit(!playerServes);
}

void TennisSetManager::NextSet() {
    ++currentSet;
    BallInWait();
    CheckBallSideStart();
}

void TennisSetManager::CheckBallSideStart() {
    if (currentSet % std::max(countToChangeSide, 1) == 0) isPlayer = !isPlayer;
    SetBall(isPlayer);
}

} // namespace Game::Tennis
