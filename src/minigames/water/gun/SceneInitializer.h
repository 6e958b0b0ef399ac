#pragma once

#include "minigames/water/gun/Game.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// The range.
class Environment : public Component {
public:
    std::vector<Ref<TargetsLevel>> levels; ///< in the order in which they are played

    FIELDS(levels)
};

/// Copies the game's templates into the scene.
class GameFactory : public Component {
public:
    Ref<UI> CreateUi() const { return Engine::Copy(*uiPrefab); }
    Ref<Gun> CreateGun() const { return Engine::Copy(*gunPrefab); }
    Ref<Environment> CreateEnvironment() const { return Engine::Copy(*environmentPrefab); }

private:
    Ref<UI> uiPrefab;
    Ref<Gun> gunPrefab;
    Ref<Environment> environmentPrefab;
    FIELDS(uiPrefab, gunPrefab, environmentPrefab)
};

/// Puts range, gun and displays into the scene, and starts the countdown.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Ref<Engine::Camera> camera;
    Ref<GameFactory> gameFactory;
    Ref<Game> game;
    FIELDS(camera, gameFactory, game)
};

} // namespace Game::WaterClub::WaterGun::Scripts
