/*
 * Ties the clock, both dancers' processes, the input and the player's hints into one match. Play
 * starts when the preview reports its end; after that, events drive it. A right or wrong input of
 * the player changes the score or the count of mistakes and restarts the hints, while the
 * opponent's successes only add points. When the clock runs out, the hints stop and
 * GameFinishHandler settles the result. Initialize() has to come before Begin(), because the
 * handlers use the sides and the UI that it stores.
 */
#include "minigames/dance_music/dance_battle/core/Game.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr float highlightAlpha = 0.3f;
constexpr float firstWord = 4; // s after the hands of who waits; each further word takes twice as long
constexpr float scoreStays = 2.6f, scoreFading = 0.3f; // s after the end
constexpr float helpDelay = 0.6f;                      // s; the buttons have landed
constexpr int patientMistakes = 3;                     // at a single move
constexpr int clumsyMistakes = 2;                      // at a pair: two fingers at once are not for her

COMPONENT(Game, Component)

static bool IsPair(const ActionDanceBattle& action) { return action.IDs.size() > 1; }
static std::string Explanation(const ActionDanceBattle& action) {
    return IsPair(action) ? "variduv_43" : "variduv_42";
}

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
        // Both processes share one actionsProvider, which is what makes the dances equal. Each
        // sits behind a unique_ptr, so moving the Side does not change the address that the input
        // systems are given below.
        return Side{std::make_unique<GameProcess>(doll, strip, input, actionsProvider, *this,
                                                  actionInfoProvider, isNeedSpeaker),
                    strip, doll};
    };
    player = makeSide(playerCharacter, ui->playerActionsViewContainer, *ui->uiInputSystem, true);
    player.gameProcess->OnWrongInput.Add(this, &Game::PlayerGameProcess_OnWrongInput);
    player.gameProcess->OnSucceededInput.Add(this, &Game::PlayerGameProcess_OnSucceededInput);
    ui->uiInputSystem->Initialize(player.gameProcess.get());
    player.actionsViewContainer->OnTouched.Add(ui->uiInputSystem.Get(), &UiInputSystem::PointOut);

    enemy = makeSide(enemyCharacter, ui->enemyActionsViewContainer, *aiInputSystem, false);
    enemy.gameProcess->OnSucceededInput.Add(this, &Game::EnemyGameProcess_OnSucceededInput);
    aiInputSystem->Initialize(enemy.gameProcess.get());
}

void Game::CharactersPreview_OnComplete(Contestant::Character) {
    // The processes begin first, as the hints ask the player's for its current move.
    player.gameProcess->Begin();
    enemy.gameProcess->Begin();
    aiInputSystem->Activate();
    timer->Begin();
    bonusFactory->Activate();
    ActivateTutorial();
    AudioController::PlayVoice("variduv_42");
}

void Game::PlayerGameProcess_OnSucceededInput(ActionRef action) {
    voiceReaction->Say(correctSounds);
    ui->particleToScoreEffect->Activate(*player.actionsViewContainer->PrevActionView(), ++player.score);
    Celebrate(*action);
    // This and the next line come before ActivateTutorial(), since NeedsHelp() reads both values.
    mistakes = 0;
    hasDancedPair |= IsPair(*action);
    ActivateTutorial();
}

void Game::Celebrate(const ActionDanceBattle& action) {
    actionHighlightParticle->startColor = actionInfoProvider->GetColor(action.IDs.front());
    actionHighlightParticle->startColor.a = highlightAlpha;
    actionHighlightParticle->Play();

    std::vector<std::string> moves;
    for (const int id : action.IDs) {
        // One particle system serves both kinds of a pair: it is recoloured and played once for
        // each. The faint highlight takes the first colour only.
        actionPartyParticle->startColor = actionInfoProvider->GetColor(id);
        actionPartyParticle->Play();
        moves.push_back(actionInfoProvider->GetAnimationName(id));
    }
    for (const auto& onlooker : crowd) onlooker->Join(moves);
}

void Game::PlayerGameProcess_OnWrongInput(ActionRef action) {
    ++mistakes;
    // Once set, this stays for the rest of the match, even after pairs that go well.
    slidesPairs |= IsPair(*action) && mistakes >= clumsyMistakes;
    // Needs the new values from the two lines above. The first mistake at a pair already brings
    // the explanation; at a single move the third does, and until then one of the wrongSounds is
    // said.
    voiceReaction->Say(NeedsHelp(*action) ? std::vector{Explanation(*action)} : wrongSounds);
    ui->uiInputSystem->ShuffleButtons();
    player.character->Enter<NoState>();
    ActivateTutorial();
}

void Game::EnemyGameProcess_OnSucceededInput(ActionRef) { ui->enemyScoreView->SetScore(++enemy.score); }

void Game::ActivateTutorial() {
    // Clears the hints for the move before, so that they don't mix with the new ones.
    StopTutorial();
    Start(tutorial, ShowHow());
}

bool Game::NeedsHelp(const ActionDanceBattle& action) const {
    // For a pair any one of three reasons is enough: a mistake at it, no pair danced yet, or
    // slidesPairs. For a single move only the number of mistakes counts.
    return IsPair(action) ? mistakes > 0 || !hasDancedPair || slidesPairs : mistakes >= patientMistakes;
}

Steps Game::ShowHow() {
    const ActionRef action = player.gameProcess->CurrentActionDanceBattle();
    if (IsPair(*action)) ui->uiInputSystem->Beckon(*action);
    const float delay = NeedsHelp(*action) ? helpDelay : tutorialDelay;
    co_await Seconds(delay);
    if (IsPair(*action) && slidesPairs)
        ui->uiInputSystem->ShowSlide(*action);
    else
        ui->uiInputSystem->ActivateTutorial(*action);
    // Makes up for a shorter delay, so that the first words come 7 s after the start in both
    // cases: 3 + 4 without help, 0.6 + 6.4 with it. The next pause is then 8 s or 12.8 s.
    for (float pause = firstWord + tutorialDelay - delay;; pause *= 2) {
        co_await Seconds(pause);
        VoicePlayer::PlayVoiceIfSoundsNotPlaying(Explanation(*action));
    }
}

void Game::StopTutorial() {
    // ShowHow() loops without an end of its own, so its voice would go on if it were not stopped
    // here.
    Engine::Stop(tutorial);
    ui->uiInputSystem->StopTutorial();
}

void Game::Timer_OnCompleted() {
    StopTutorial();
    const bool isWon = GameFinishHandler::Handle(player, enemy, *this, *ui->inputPanel);
    for (const auto& effect : isWon ? winParticles : loseParticles) effect->Play();
    if (isWon)
        for (const auto& onlooker : crowd) onlooker->Cheer();
    LookTween::Fade(ui->top, 0, scoreFading).Delay(scoreStays); // the diamonds come there
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
