#pragma once

#include "metagame/minigame_frame/frame/VoiceReaction.h"
#include "metagame/minigame_frame/match_start/CharactersPreview.h"
#include "minigames/dance_music/dance_battle/clock/Bonus.h"
#include "minigames/dance_music/dance_battle/core/GameFinishHandler.h"
#include "minigames/dance_music/dance_battle/input/AiInputSystem.h"
#include "minigames/dance_music/dance_battle/views/UI.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The match: both dance the same moves, and each that is done is a point, until the clock has run out.
class Game : public Component {
public:
    void Initialize(Ref<Character> playerCharacter, Ref<Character> enemyCharacter, Ref<UI> newUi);
    /// Shows the opponent; play starts when the preview has gone.
    void Begin(MiniGames::Contestant::Character opponent) { charactersPreview->Activate(opponent); }

    void OnCreated() override;

private:
    void CharactersPreview_OnComplete(MiniGames::Contestant::Character);
    void PlayerGameProcess_OnSucceededInput(ActionRef action);
    void PlayerGameProcess_OnWrongInput(ActionRef);
    void EnemyGameProcess_OnSucceededInput(ActionRef);
    void Timer_OnCompleted();
    /// If she does nothing for a while from now on, hands show what to press.
    void ActivateTutorial();
    void StopTutorial();

    Ref<ActionsProvider> actionsProvider;
    Ref<AiInputSystem> aiInputSystem;
    Ref<Timer> timer;
    Ref<BonusFactory> bonusFactory;
    Ref<Engine::Particles> winParticle, loseParticle, actionHighlightParticle;
    Ref<ActionInfoProvider> actionInfoProvider;
    float tutorialDelay = 3; ///< s
    Ref<MiniGames::CharactersPreview> charactersPreview;
    Ref<MiniGames::VoiceReaction> voiceReaction;
    std::vector<std::string> correctSounds{"variduv_20", "variduv_21", "variduv_22"};
    std::vector<std::string> wrongSounds{"variduv_9", "variduv_10", "variduv_11", "variduv_12"};

    Side player, enemy;
    Ref<UI> ui;
    Running tutorial;
    FIELDS(actionsProvider, aiInputSystem, timer, bonusFactory, winParticle, loseParticle, actionInfoProvider,
           actionHighlightParticle, tutorialDelay, charactersPreview, voiceReaction, correctSounds,
           wrongSounds)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
