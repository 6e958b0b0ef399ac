#pragma once

#include "metagame/Names.h"
#include "metagame/minigame_frame/frame/Spectator.h"
#include "minigames/dance_music/dance_battle/clock/Bonus.h"
#include "minigames/dance_music/dance_battle/core/GameFinishHandler.h"
#include "minigames/dance_music/dance_battle/input/AiInputSystem.h"
#include "minigames/dance_music/dance_battle/views/UI.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The match: both dance the same moves, and each that is done is a point, until the clock has run out.
class Game : public Component {
public:
    /// The onlookers dance along with the player.
    void Initialize(Ref<Character> playerCharacter, Ref<Character> enemyCharacter, Ref<UI> newUi,
                    std::vector<Ref<MiniGames::Spectator>> onlookers);
    /// Shows the opponent; play starts when the preview has gone.
    void Begin(Contestant::Character opponent) { charactersPreview->Activate(opponent); }

    void OnCreated() override;

private:
    void CharactersPreview_OnComplete(Contestant::Character);
    void PlayerGameProcess_OnSucceededInput(ActionRef action);
    void PlayerGameProcess_OnWrongInput(ActionRef);
    void EnemyGameProcess_OnSucceededInput(ActionRef);
    void Timer_OnCompleted();
    void Celebrate(const ActionDanceBattle& action);
    /// If she does nothing for a while from now on, hands show what to press, and then a voice says it too.
    /// They come at once for her first pair, when she can't find the way, and from then on at each pair that
    /// she had better slide over.
    void ActivateTutorial();
    bool NeedsHelp(const ActionDanceBattle& action) const;
    void StopTutorial();
    Steps ShowHow();

    Ref<ActionsProvider> actionsProvider;
    Ref<AiInputSystem> aiInputSystem;
    Ref<Timer> timer;
    Ref<BonusFactory> bonusFactory;
    std::vector<Ref<Engine::Particles>> winParticles, loseParticles;
    /// At each right move, in its colour: a faint one, and one as bright as can be.
    Ref<Engine::Particles> actionHighlightParticle, actionPartyParticle;
    Ref<ActionInfoProvider> actionInfoProvider;
    float tutorialDelay = 3; ///< s
    Ref<CharactersPreview> charactersPreview;
    Ref<VoiceReaction> voiceReaction;
    std::vector<std::string> correctSounds{"variduv_20", "variduv_21", "variduv_22"};
    std::vector<std::string> wrongSounds{"variduv_9", "variduv_10", "variduv_11", "variduv_12"};

    Side player, enemy;
    int mistakes = 0; ///< at her current move
    bool hasDancedPair = false;
    bool slidesPairs = false; ///< since she was clumsy at one
    Ref<UI> ui;
    std::vector<Ref<MiniGames::Spectator>> crowd;
    Running tutorial;
    FIELDS(actionsProvider, aiInputSystem, timer, bonusFactory, winParticles, loseParticles,
           actionInfoProvider, actionHighlightParticle, actionPartyParticle, tutorialDelay, charactersPreview,
           voiceReaction, correctSounds, wrongSounds)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
