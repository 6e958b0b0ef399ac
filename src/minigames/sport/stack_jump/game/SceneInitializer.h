#pragma once

#include "minigames/sport/stack_jump/game/GameLogic.h"

namespace Game::StackJump {

/// Puts the scene together, and starts the game.
class SceneInitializer : public Component {
    void OnStarted() override;

    Ref<GameLogic> gameLogic;
    Ref<TileFactory> tileFactory;
    Ref<GameFactory> gameFactory;
    Ref<HealthMediator> healthMediator;
    Ref<Engine::Camera> uiCamera;
    Ref<ShadowTransfer> shadowTransfer;
    FIELDS(gameLogic, tileFactory, gameFactory, healthMediator, uiCamera, shadowTransfer)
};

} // namespace Game::StackJump
