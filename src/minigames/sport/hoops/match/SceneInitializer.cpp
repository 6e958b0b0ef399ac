/*
 * Sets up a match when its scene is created. The dolls are made first, because the view follows
 * the player's and the race takes both; then the UI is copied from its prefab and its parts are
 * handed to the race. The hoops come last and are given the player's transform.
 */
#include "minigames/sport/hoops/match/SceneInitializer.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

constexpr float enemyScale = 0.9f; // her row is further back

void SceneInitializer::OnCreated() {
    const ColorData colorData;
    const auto player = InitializePlayer();
    const auto enemyType = Contestant::OpponentFrom(enemyCharacters);
    const auto enemy = InitializeEnemy(enemyType);
    view->Follow(player->transform);

    const auto ui = gameFactory->CreateUI();
    gameProcess->Initialize(player, enemy, *ui, fixedUpdateTimer, enemyType);
    ui->Initialize(uiCamera, fixedUpdateTimer);
    // The race serves here as the `ICurrentID`, through which the input system can ask for the
    // hoop that is wanted now.
    ui->uiInputsSystem->Initialize(colorData, *gameProcess);
    hoopsFactory->Initialize(colorData, player->transform);
}

Ref<Character> SceneInitializer::InitializePlayer() const {
    const auto player = gameFactory->CreateCharacter();
    player->object->name = "Player";
    player->Initialize(Contestant::Player(), Entities::Player, true);
    return player;
}

Ref<Character> SceneInitializer::InitializeEnemy(Contestant::Character master) const {
    const auto enemy = gameFactory->CreateCharacter();
    enemy->object->name = "Enemy";
    enemy->Initialize(Contestant::Master(master), Entities::Enemy, false);
    enemy->transform->SetPosition(enemySpawnPoint->Position());
    enemy->transform->SetScale(enemyScale);
    const auto look = enemy->GetBelow<Engine::Renderer>();
    // The player's renderer isn't touched here, so this one value settles who is drawn in front.
    look->SetNearness(-1); // behind the player
    enemyIndicator->Follow(Contestant::Master(master, Contestant::StandingPose::Front),
                           enemy->object->Find("Middle")->transform, look);
    return enemy;
}

} // namespace Game::SportClub::Hoops::Scripts
