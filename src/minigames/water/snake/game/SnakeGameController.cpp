/*
 * Runs one game from the choice of a mode to its ending, mostly by answering events. The choice
 * fills the pool and starts the countdown, the countdown's end creates the player, and her landing
 * sets up cameras, borders, controls and the mode's rules. After that the timer, the spawner or a
 * snake that is out brings the ending. `currentGameType` stays empty until the choice and decides
 * the rules afterwards. Both endings share the flag `win`, so the first one settles the game.
 */
#include "minigames/water/snake/game/SnakeGameController.h"

#include "engine/device/Preferences.h"
#include "metagame/tutorials/VainTaps.h"
#include "minigames/water/snake/game/SnakeLesson.h"

namespace ZudoZizo::Snake {

namespace Preferences = Engine::Preferences;

COMPONENT(SnakeLesson, Game::Tutorial::TutorialBase)
COMPONENT(SnakeGameController, Component)

constexpr Vec3 overHerHead{0, 2.8f};
constexpr float askDelay = 0.4f;                  // s
constexpr int raceTime = 60, scoreGameTime = 120; // s
constexpr int firstCount = 5, mostCount = 20;     // lifebuoys of the timed mode
constexpr int crowdSize = 4;                      // bots
constexpr int loserReward = 10;                   // diamonds
constexpr float leastPush = 0.5f;                 // of the joystick to the right, in the lesson

template <class... Args>
void SnakeGameController::Listen(Event<Args...>& event, void (SnakeGameController::*operation)(Args...)) {
    // Tied to `listening`, so that `OnHidden` can drop all these listeners together and `OnShown`
    // can add them anew.
    event.Add(&listening, [this, operation](Args... what) { (this->*operation)(what...); });
}

void SnakeGameController::OnShown() {
    Listen(playersSpawnHandler->Loose, &SnakeGameController::CheckIfPlayerLoose);
    Listen(playersSpawnHandler->InPool, &SnakeGameController::SelectGameType);
    Listen(timer->TimeIsOver, &SnakeGameController::ShowLoosePanel);
    Listen(objectSpawner->CollectAllObjects, &SnakeGameController::ShowWinPanel);
    for (const auto& button : chooseTypes) Listen(button->OnSelected, &SnakeGameController::InitializeGame);
    Listen(countdown->OnComplete, &SnakeGameController::Init);
    Listen(countPanel->Added, &SnakeGameController::SecondCheck);
}

// ---- the beginning ----

void SnakeGameController::OnStarted() {
    canvas->SetEnabled(true);
    Game::Tutorial::IgnoreTouchesOfNothing(*choiceHint);
    Start(AskForMode());
    snakeTutorial->Init();
}

Steps SnakeGameController::AskForMode() {
    co_await RealSeconds(askDelay);
    // She may have chosen within the 0.4 s, and then the voice stays silent.
    if (!currentGameType) AudioController::PlayVoice("variduv_76");
}

void SnakeGameController::InitializeGame(GameType gameType) {
    // The buttons' canvas is disabled only after the landing, so another choice can still arrive;
    // it would strew lifebuoys again and restart the countdown.
    if (currentGameType) return;
    currentGameType = gameType;
    choiceHint->SetEnabled(false);
    if (snakeTutorial->IsTutorialActive()) snakeTutorial->Stop();
    if (gameType == GameType::ScoreByTime) countObjectInStart = SavedCount();
    objectSpawner->Init(countObjectInStart);
    if (IsInLesson()) objectSpawner->Lifebuoys().front()->transform->SetPosition(firstGoal->Position());
    // The camera has no target yet, so its `OnFrame` leaves it here until `SelectGameType` gives
    // it one.
    camera->MoveToStartPosition();
    countdown->Activate();
}

int SnakeGameController::SavedCount() const {
    return Preferences::GetIntWithin(countToWinkey, 1, mostCount).value_or(firstCount);
}

void SnakeGameController::Init() {
    // `SelectGameType` and the endings use `youPlayer` without a check, so `InPool` must not be
    // raised before this assignment.
    youPlayer = playersSpawnHandler->CreatePlayer(Contestant::Player().character, IsInLesson());
    youPlayer->AddtoTail.Add(&listening, [this] { countPanel->ChangeText(); });
}

void SnakeGameController::SelectGameType() {
    for (const auto& observer : {camera, mapCamera}) {
        observer->Init(playersSpawnHandler->GetPlayer());
        observer->ChangeMinY();
    }
    bordersActivator->Initialize();
    miniMap->SetActive(true);
    joystic->object->SetActive(true);
    guide->Guide(youPlayer->Get<PlayerMoving>());
    SetUpMode();
    youPlayer->ActivateCollider(true);
    canvas->SetEnabled(false);
}

void SnakeGameController::SetUpMode() {
    // The timed mode has a fixed number of lifebuoys, so the spawner's list can run empty, which
    // wins the game. In the other modes each one taken from the list is replaced.
    objectSpawner->IsNeedSwpawn(currentGameType != GameType::ScoreByTime);
    switch (currentGameType.value()) {
    case GameType::ScoreByTime:
        // Set only for the two modes played without bots; the other two leave the flag as it is.
        youPlayer->isFailByHitTail = true;
        countPanel->InitSlider(countObjectInStart);
        AudioController::PlayVoice("variduv_97").OnComplete({this, [] {
                                                                 AudioController::PlayVoice("variduv_98");
                                                             }});
        if (IsInLesson())
            snakeTutorial->NextStep();
        else
            timer->InitializeTimer(raceTime);
        break;
    case GameType::PlayWithComputer:
        timer->InitializeGameTime();
        playersSpawnHandler->CreateBot(opponent);
        scoreTable->Init(playersSpawnHandler->Players());
        AudioController::PlayVoice("variduv_78");
        break;
    case GameType::DeadMatch:
        timer->InitializeGameTime();
        playersSpawnHandler->CreateBots(crowdSize);
        scoreTable->Init(playersSpawnHandler->Players());
        break;
    case GameType::ScoreGame:
        youPlayer->isFailByHitTail = true;
        countPanel->InitCounter();
        timer->InitializeTimer(scoreGameTime);
        break;
    }
}

// ---- the lesson ----

bool SnakeGameController::IsInLesson() const {
    return currentGameType == GameType::ScoreByTime && snakeTutorial->IsTutorialActive();
}

void SnakeGameController::OnFrame() {
    if (snakeTutorial->CurrentStepIndex() != SnakeLesson::Steer || !IsInLesson() ||
        joystic->Direction().x < leastPush)
        return;
    snakeTutorial->NextStep();
    youPlayer->ActivateMoving();
    timer->InitializeTimer(raceTime);
}

void SnakeGameController::SecondCheck() {
    if (!IsInLesson() || snakeTutorial->CurrentStepIndex() != SnakeLesson::Collect) return;
    Log::Message("Finish");
    snakeTutorial->NextStep();
}

// ---- the endings ----

// She loses when she is out, and wins when she is the last one in.
void SnakeGameController::CheckIfPlayerLoose(Ref<BasePlayer> snake) {
    const bool isPlayer = snake.Get() == youPlayer.Get();
    const bool isDuel = currentGameType == GameType::PlayWithComputer;
    // In a duel either snake's exit ends the game, so the camera halts for both. Against four, it
    // goes on following her when a bot is out.
    if (isPlayer || isDuel) camera->Stop();
    if (isPlayer) {
        if (!isDuel) timer->StopTimer();
        ShowLoosePanel();
    } else if (playersSpawnHandler->Players().size() == 1) {
        // If she went out earlier, the bots can still bring the list down to one; `win` is set by
        // then, and this call returns at once.
        ShowWinPanel();
    }
}

void SnakeGameController::ShowLoosePanel() {
    // Must come before the flag is set: `ShowWinPanel` tests the same flag and would return
    // without a panel. Both the end of the time and her being out lead here.
    if (currentGameType == GameType::ScoreGame) return ShowWinPanel(); // it can't be lost
    if (std::exchange(win, true)) return;
    youPlayer->Stop(); // or she would swim on behind the panel, into the pool's edge
    youPlayer->BeSad();
    if (IsInLesson()) snakeTutorial->Stop();
    VoicePlayer::PlayOneAsSolo(failSounds);
    Start(PayLoser());
}

Steps SnakeGameController::PayLoser() {
    // Paid before the wait, so the reward does not depend on the panel being reached.
    PayReward(loserReward);
    co_await RealSeconds(timeToShowWinPanel);
    WinPanelFactory::CreateWinPanel(SnakeLosePanel, Scenes::WaterClubLocation, loserReward);
}

void SnakeGameController::ShowWinPanel() {
    if (std::exchange(win, true)) return;
    youPlayer->Stop();
    youPlayer->Rejoice();
    if (currentGameType == GameType::ScoreByTime) {
        // With the default `factor`, a win with 5 lifebuoys asks for 10 next time, and one with 20
        // stays at 20.
        Preferences::SetInt(countToWinkey, std::min(countObjectInStart + factor, mostCount));
        Preferences::Flush();
    }
    VoicePlayer::PlayOneAsSolo(winSounds);
    confetti->transform->SetPosition(youPlayer->transform->Position() + overHerHead);
    confetti->Play();
    // In the two-minute mode `CheckIfPlayerLoose` may have stopped the timer already. That does
    // not touch the list entry, since `Save` uses the time for the timed mode alone.
    const Result result{youPlayer->Name(), youPlayer->Scores(), timer->StopTimer()};
    Start(saveResult->Save(currentGameType.value(), result, timeToShowWinPanel));
}

} // namespace ZudoZizo::Snake
