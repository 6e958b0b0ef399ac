#pragma once

#include "metagame/minigame_frame/match_start/EnemyIndicator.h"
#include "minigames/sport/hoops/match/GameProcess.h"

namespace Game::SportClub::Hoops::Scripts {

class GameFactory : public Component {
public:
    Ref<Character> CreateCharacter() const { return Engine::Copy(*characterPrefab); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiPrefab); }

private:
    Ref<Character> characterPrefab;
    Ref<UI> uiPrefab;
    FIELDS(characterPrefab, uiPrefab)
};

/// Makes the dolls and the UI, and introduces all to each other. It stands last in its scene.
class SceneInitializer : public Component {
protected:
    void OnCreated() override;

private:
    Ref<Character> InitializePlayer() const;
    Ref<Character> InitializeEnemy(Contestant::Character master) const;

    Ref<Engine::Camera> uiCamera;
    Ref<GameFactory> gameFactory;
    Ref<RaceView> view;
    Ref<GameProcess> gameProcess;
    Ref<HoopsFactory> hoopsFactory;
    Ref<FixedUpdateTimer> fixedUpdateTimer;
    Ref<Transform> enemySpawnPoint;
    Ref<MiniGames::EnemyIndicator> enemyIndicator;
    std::vector<Contestant::Character> enemyCharacters; ///< two: the player may be the first
    FIELDS(uiCamera, gameFactory, view, gameProcess, hoopsFactory, fixedUpdateTimer, enemySpawnPoint,
           enemyIndicator, enemyCharacters)
};

} // namespace Game::SportClub::Hoops::Scripts
