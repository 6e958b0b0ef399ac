#include "minigames/sport/stack_jump/game/SceneInitializer.h"

namespace Game::StackJump {

COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    gameFactory->CreateEnvironment();

    const Ref<Character> character = gameFactory->CreateCharacter();
    character->InitializeSkin();
    character->bonusCollector->Initialize(gameLogic.Get());
    shadowTransfer->target = character->transform;

    const Ref<UI> ui = gameFactory->CreateUI();
    ui->Initialize(uiCamera);
    healthMediator->Initialize(*ui->heartsView);

    tileFactory->Initialize(gameLogic.Get());
    gameLogic->Initialize(character, ui->scoreView, *ui->countdown, ui->collectorCounterView);
}

} // namespace Game::StackJump
