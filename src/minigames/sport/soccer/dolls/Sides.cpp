#include "minigames/sport/soccer/dolls/Sides.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(Footballer, Component)
COMPONENT(Player, Footballer)
COMPONENT(Enemy, Footballer)

void Footballer::Dress(const MiniGames::Contestant& contestant) {
    contestant.Dress(*directionFlipper->object);
    directionFlipper->Initialize(contestant.skin);
}

void Player::Initialize(std::shared_ptr<InputSystems::CombinedInputSystem> input,
                        Ref<Engine::Collider> ground, Vec3 initialPosition,
                        IGameStatusProvider& gameStatusProvider, Direction direction) {
    combinedInputSystem = std::move(input);
    soccerPlayer->Initialize({combinedInputSystem.get()}, ground, direction);
    playerPositionReset->Initialize(initialPosition, *soccerPlayer);
    gameStatusProvider.OnChanged.Add(this, &Player::Follow);
}

void Player::Follow(GameStatus status) {
    if (status == GameStatus::Completed)
        combinedInputSystem->IsActive = false; // she cheers, whatever is held
    if (status != GameStatus::Running && status != GameStatus::Paused) return;
    combinedInputSystem->IsActive = status == GameStatus::Running;
    // The kick-off ends her walk, also when the other doll has kept her from her start.
    playerPositionReset->SetEnabled(status == GameStatus::Paused);
}

void Enemy::Initialize(Ref<Engine::Collider> ground, const AiModule::AiTargets& aiTargets,
                       Ref<IGameStatusProvider> gameStatusProvider, Vec3 initialPosition,
                       std::shared_ptr<IDifficultyProvider> difficultyProvider, Direction direction) {
    aiInputSystem->Initialize(aiTargets, gameStatusProvider, playerPositionReset,
                              std::move(difficultyProvider));
    soccerPlayer->Initialize({aiInputSystem}, ground, direction);
    playerPositionReset->Initialize(initialPosition, *soccerPlayer);
}

} // namespace Game::SportClub::Soccer::Scripts
