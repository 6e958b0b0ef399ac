#include "minigames/sport/hoops/match/EnemyGameProcess.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(EnemyGameProcess, Component)

constexpr float hurriedDelay = 0.5f, calmDelay = 2; // s between two jumps
constexpr float hurryingLead = 10;                  // units; so far behind, she is at her fastest

void EnemyGameProcess::Initialize(Ref<Character> opponent, Ref<Transform> playersDoll) {
    enemy = std::move(opponent);
    player = std::move(playersDoll);
}

Steps EnemyGameProcess::JumpRoutine() {
    while (true) {
        co_await Seconds(delayForJump);
        enemy->JumpTo(hoopsFactory->GetCurrentHoop(rowIndex));
        hoopsFactory->RemoveFirstHoopFromQueue(rowIndex);
        AdjustEnemyDelayForJump();
    }
}

void EnemyGameProcess::AdjustEnemyDelayForJump() {
    const float lead = player->Position().x - enemy->transform->Position().x;
    delayForJump = Engine::Mix(hurriedDelay, calmDelay, Engine::InverseLerp(hurryingLead, 0, lead));
}

} // namespace Game::SportClub::Hoops::Scripts
