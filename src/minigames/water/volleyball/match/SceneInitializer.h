#pragma once

#include "engine/draw/Camera.h"
#include "minigames/water/volleyball/match/ArrowGuide.h"
#include "minigames/water/volleyball/match/GameFactory.h"
#include "minigames/water/volleyball/match/GameLogic.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Puts court, ball and dolls into the scene, joins them up and begins the match.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Ref<Engine::Camera> uiCamera;
    Ref<GameLogic> gameLogic;
    Ref<VictoryChecker> victoryChecker;
    Ref<BallController> ballController;
    Ref<GameFactory> gameFactory;
    Ref<KeyboardInputSystem> keyboardInputSystem;
    std::vector<Contestant::Character> enemies; ///< the first plays, or the last if she is the player's doll
    std::optional<CombinedInputSystem> playerInput;
    FIELDS(uiCamera, gameLogic, victoryChecker, ballController, gameFactory, keyboardInputSystem, enemies)
};

} // namespace Game::WaterClub::Volleyball::Scripts
