#include "minigames/dance_music/dance_battle/core/Game.h"

#include "foundation/time/CoroutineExtensions.h"
#include "framework/audio/AudioControllerBase.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using ::Game::Scripts::Extensions::CoroutineExtensions;

constexpr float highlightAlpha = 0.3f;

COMPONENT(Game, Component)

void Game::OnCreated() {
    timer->OnCompleted.Add(this, &Game::Timer_OnCompleted);
    charactersPreview->Complete.Add(this, &Game::CharactersPreview_OnComplete);
}

void Game::Initialize(Ref<Character> playerCharacter, Ref<Character> enemyCharacter, Ref<UI> newUi) {
    ui = newUi;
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
    actionHighlightParticle->startColor = actionInfoProvider->GetColor(action->IDs.front());
    actionHighlightParticle->startColor.a = highlightAlpha;
    actionHighlightParticle->Play();
    ActivateTutorial();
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
    const auto showHands = [this] {
        ui->uiInputSystem->ActivateTutorial(*player.gameProcess->CurrentActionDanceBattle());
    };
    tutorial = CoroutineExtensions::DelayedCall(*this, tutorialDelay, {this, showHands});
}

void Game::StopTutorial() {
    Engine::Stop(tutorial);
    ui->uiInputSystem->StopTutorial();
}

void Game::Timer_OnCompleted() {
    StopTutorial();
    GameFinishHandler::Handle(player, enemy, *this, *winParticle, *loseParticle, *ui->inputPanel);
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
