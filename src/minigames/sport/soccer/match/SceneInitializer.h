#pragma once

#include "engine/draw/Camera.h"
#include "minigames/sport/soccer/dolls/Sides.h"
#include "minigames/sport/soccer/field/Environment.h"
#include "minigames/sport/soccer/match/BallGuide.h"
#include "minigames/sport/soccer/match/GameLogic.h"

namespace Game::SportClub::Soccer::Scripts {

/// Makes the things of a match from their templates.
class GameFactory : public Component {
public:
    Ref<Player> CreatePlayerAt(Vec3 position) const { return Engine::CopyAt(*playerPrefab, position); }
    Ref<Enemy> CreateEnemyAt(Vec3 position) const { return Engine::CopyAt(*enemyPrefab, position); }
    Ref<Ball> CreateBall() const { return Engine::Copy(*ballPrefab); }
    Ref<Environment> CreateEnvironment() const { return Engine::Copy(*environmentPrefab); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiPrefab); }

private:
    Ref<Player> playerPrefab;
    Ref<Enemy> enemyPrefab;
    Ref<Ball> ballPrefab;
    Ref<Environment> environmentPrefab;
    Ref<UI> uiPrefab;
    FIELDS(playerPrefab, enemyPrefab, ballPrefab, environmentPrefab, uiPrefab)
};

/// Builds the match, ties its parts together, and shows who plays.
class SceneInitializer : public Component {
public:
    void OnCreated() override;

private:
    using Character = Contestant::Character;

    void ShowPreview(Character opponent);

    Ref<Engine::Camera> camera;
    Ref<GameFactory> gameFactory;
    Ref<GameLogic> gameLogic;
    Ref<FixedUpdateTimer> fixedUpdateTimer; ///< starts disabled: the kick-off lets it run
    Ref<CharactersPreview> charactersPreviewPrefab;
    Character enemyFirstCharacter = Character::Mira;
    Character enemySecondCharacter = Character::Yuna; ///< when the first is the player's own doll
    FIELDS(camera, gameFactory, gameLogic, fixedUpdateTimer, charactersPreviewPrefab, enemyFirstCharacter,
           enemySecondCharacter)
};

} // namespace Game::SportClub::Soccer::Scripts
