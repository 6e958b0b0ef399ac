#pragma once

#include "minigames/water/slide/input/EnemyInputSystem.h"
#include "minigames/water/slide/race/Game.h"
#include "minigames/water/slide/view/FollowSmoothCamera.h"
#include "minigames/water/slide/view/UI.h"

namespace Game::WaterSlide {

/// Makes the parts of a race from their templates.
class GameFactory : public Component {
public:
    Ref<Character> CreateCharacter() const { return Engine::Copy(*characterPrefab); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiPrefab); }
    Ref<Track> CreateTrack() const { return Engine::Copy(*tracksProvider->GetTrackPrefab()); }

private:
    Ref<Character> characterPrefab;
    Ref<UI> uiPrefab;
    Ref<TracksProvider> tracksProvider;
    FIELDS(characterPrefab, uiPrefab, tracksProvider)
};

/// Builds the race and ties its parts together.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Ref<Character> CreateRacer(std::string name, Vec3 position) const;
    Progress ProgressOf(const Character& racer) const;

    Ref<Engine::Camera> uiCamera, worldCamera;
    Ref<GameFactory> gameFactory;
    Ref<FollowSmoothCamera> followSmoothCamera;
    Ref<KeyboardInputSystem> keyboardInputSystem;
    Ref<EnemyInputSystem> enemyInputSystem;
    Ref<Game> game;
    std::vector<Scripts::CharactersModule::Character>
        enemies; ///< the first, or the last when the player is the first
    FIELDS(uiCamera, worldCamera, gameFactory, followSmoothCamera, keyboardInputSystem, enemyInputSystem,
           game, enemies)

    Ref<Track> track;
    Ref<UI> ui;
    std::optional<CombinedInputSystem> playerInput;
};

} // namespace Game::WaterSlide
