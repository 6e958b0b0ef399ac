#include "minigames/dance_music/dance_battle/core/Game.h"

#include "foundation/sounds/VoicePlayer.h"
#include "framework/audio/AudioControllerBase.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using ::Game::Scripts::Services::VoicePlayer;

constexpr float highlightAlpha = 0.3f;
constexpr float firstWord = 4; // s after the hands; each further word takes twice as long

COMPONENT(Game, Component)

void Game::OnCreated() {
    timer->OnCompleted.Add(this, &Game::Timer_OnCompleted);
    charactersPreview->Complete.Add(this, &Game::CharactersPreview_OnComplete);
}

void Game::Initialize(Ref<Character> playerCharacter, Ref<Character> enemyCharacter, Ref<UI> newUi,
                      std::vector<Ref<MiniGames::Spectator>> onlookers) {
    ui = newUi;
    crowd = std::move(onlookers);
    const auto makeSide = [&](Ref<Character> doll, Ref<ActionsViewContainer> strip, IInputSystem& input,
                              bool isNeedSpeaker) {
        return Side{std::make_unique<GameProcess>(doll, strip, input, actionsProvider, *this,
                                                  actionInfoProvider, isNeedSpeaker),
                    strip, doll};
    };
    player = makeSide(playerCharacter, ui->playerActionsViewContainer, *ui->uiInputSystem, true);
    player.gameProcess->OnWrongInput.Add(this, &Game::PlayerGameProcess_OnWrongInput);
    player.gameProcess->OnSucceededInput.Add(this, &Game::PlayerGameProcess_OnSucceededInput);
    ui->uiInputSystem->Initialize(player.gameProcess.get());

    enemy = makeSide(enemyCharacter, ui->enemyActionsViewContainer, *aiInputSystem, false);
    enemy.gameProcess->OnSucceededInput.Add(this, &Game::EnemyGameProcess_OnSucceededInput);
    aiInputSystem->Initialize(enemy.gameProcess.get());
}

void Game::CharactersPreview_OnComplete(MiniGames::Contestant::Character) {
    player.gameProcess->Begin();
    enemy.gameProcess->Begin();
    aiInputSystem->Activate();
    timer->Begin();
    bonusFactory->Activate();
    ActivateTutorial();
    KOZ::Audio::AudioControllerBase::PlayVoice("variduv_42");
}

void Game::PlayerGameProcess_OnSucceededInput(ActionRef action) {
    voiceReaction->Say(correctSounds);
    ui->particleToScoreEffect->Activate(*player.actionsViewContainer->PrevActionView(), ++player.score);
    Celebrate(*action);
    ActivateTutorial();
}

void Game::Celebrate(const ActionDanceBattle& action) {
    actionHighlightParticle->startColor = actionInfoProvider->GetColor(action.IDs.front());
    actionHighlightParticle->startColor.a = highlightAlpha;
    actionHighlightParticle->Play();

    std::vector<std::string> moves;
    for (const int id : action.IDs) {
        actionPartyParticle->startColor = actionInfoProvider->GetColor(id);
        actionPartyParticle->Play();
        moves.push_back(actionInfoProvider->GetAnimationName(id));
    }
    for (const auto& onlooker : crowd) onlooker->Join(moves);
}

void Game::PlayerGameProcess_OnWrongInput(ActionRef) {
    voiceReaction->Say(wrongSounds);
    ui->uiInputSystem->ShuffleButtons();
    player.character->Enter<NoState>();
    ActivateTutorial();
}

void Game::EnemyGameProcess_OnSucceededInput(ActionRef) { ui->enemyScoreView->SetScore(++enemy.score); }

void Game::ActivateTutorial() {
    StopTutorial();
    Start(tutorial, ShowHow());
}

Steps Game::ShowHow() {
    co_await Seconds(tutorialDelay);
    const ActionRef action = player.gameProcess->CurrentActionDanceBattle();
    ui->uiInputSystem->ActivateTutorial(*action);
    for (float pause = firstWord;; pause *= 2) {
        co_await Seconds(pause);
        VoicePlayer::PlayVoiceIfSoundsNotPlaying(action->IDs.size() > 1 ? "variduv_43" : "variduv_42");
    }
}

void Game::StopTutorial() {
    Engine::Stop(tutorial);
    ui->uiInputSystem->StopTutorial();
}

void Game::Timer_OnCompleted() {
    StopTutorial();
    const bool isWon = GameFinishHandler::Handle(player, enemy, *this, *ui->inputPanel);
    for (const auto& effect : isWon ? winParticles : loseParticles) effect->Play();
    for (const auto& onlooker : crowd) onlooker->Cheer();
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
