#pragma once

#include "minigames/dance_music/connect_pair/game/Game.h"
#include "minigames/dance_music/connect_pair/stage/Activities.h"
#include "minigames/dance_music/connect_pair/stage/SceneMusic.h"

namespace Game::RurerEdar::ConnectPair {

/// Sets the remote at the lower edge of whatever screen this is, and puts the game together.
class SceneInitializer : public Component {
protected:
    void OnStarted() override;

private:
    /// Gives the middle of the view's lower edge.
    Vec3 FitView();

    Ref<Engine::Camera> camera;
    Ref<Engine::SpriteRenderer> cameraFitSprite; ///< the view is as wide as this
    Ref<GameFactory> gameFactory;
    Ref<Game> game;
    Ref<SceneMusic> sceneMusic;
    Ref<DiamondInputTypeHandler> diamondInputTypeHandler;
    Ref<ActivityButtonsHandler> activityButtonsHandler;
    FIELDS(camera, cameraFitSprite, gameFactory, game, sceneMusic, diamondInputTypeHandler,
           activityButtonsHandler)
};

} // namespace Game::RurerEdar::ConnectPair
