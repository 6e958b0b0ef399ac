#pragma once

#include "metagame/minigame_frame/frame/AnimatedSpeaker.h"
#include "minigames/dance_music/dance_battle/core/Game.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The stage.
class Environment : public Component {
public:
    Ref<Object> playerParent, enemyParent; ///< where the dolls stand; only the opponent takes its scale

    /// Of what a high screen shows besides, most is sky: its lower edge is not to be bare floor.
    void Frame(Engine::Camera& camera) const;

    void OnCreated() override;

private:
    std::vector<Ref<MiniGames::AnimatedSpeaker>> animatedSpeakers;
    Ref<Transform> hanging; ///< from the view's upper edge
    FIELDS(playerParent, enemyParent, animatedSpeakers, hanging)
};

/// Copies the battle's templates into the scene.
class GameFactory : public Component {
public:
    Ref<UI> CreateUI() const { return Engine::Copy(*uiTemplate); }
    Ref<Character> CreateCharacter() const { return Engine::Copy(*characterTemplate); }
    Ref<Environment> CreateEnvironment() const { return Engine::Copy(*environmentTemplate); }

private:
    Ref<UI> uiTemplate;
    Ref<Character> characterTemplate;
    Ref<Environment> environmentTemplate;
    FIELDS(uiTemplate, characterTemplate, environmentTemplate)
};

/// Sets up the stage with both dancers, and begins the match.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Ref<Character> CreateDancer(const Contestant& who, Object& place, ScoreView& scoreView);

    Ref<Game> game;
    Ref<GameFactory> gameFactory;
    Ref<Engine::Camera> camera;
    Ref<ActionInfoProvider> actionInfoProvider;
    Ref<Timer> timer;
    Color enemyColor;
    /// The first comes, or the last when the first is the player's doll.
    std::vector<Contestant::Character> enemyCharacters;
    FIELDS(game, gameFactory, camera, actionInfoProvider, timer, enemyColor, enemyCharacters)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
