/*
 * Builds the scene and wires it up: the gun and the displays get the camera, the game gets all
 * three copies, and the end of the countdown begins the game.
 */
#include "minigames/water/gun/SceneInitializer.h"

namespace Game::WaterClub::WaterGun::Scripts {

COMPONENT(Environment, Component)
COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    const Ref<Environment> range = gameFactory->CreateEnvironment();
    const Ref<Gun> gun = gameFactory->CreateGun();
    gun->Initialize(camera);
    const Ref<UI> ui = gameFactory->CreateUi();
    ui->Initialize(camera);
    game->Initialize(*ui, gun, range->levels);
    // Linked after the game is initialized, because Begin needs its gun and levels.
    ui->countdown->OnComplete.Add(game.Get(), &Game::Begin);
    ui->countdown->Activate();
}

} // namespace Game::WaterClub::WaterGun::Scripts
