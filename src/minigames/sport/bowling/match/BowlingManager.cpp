#include "minigames/sport/bowling/match/BowlingManager.h"

#include "framework/audio/AudioController.h"

namespace Game::Bowling {

using KOZ::AudioController;

COMPONENT(BowlingManager, Component)

constexpr float timeToSeeResult = 1;  // s before the next bowler's pins come
constexpr float timeToSeePins = 0.5f; // s after that
constexpr float eagerTaps = 0.4f; // s after the arrow has stopped; the rest of a double tap throws nothing
constexpr float secondContactVolume = 0.8f;

void BowlingManager::OnShown() {
    arrow->ArrowPosition.Add(&links, [this](float x) { SetBallPosition(x); });
    ballPower->Force.Add(&links, [this](float force) { SetForce(force); });
    ball->ThrowBall.Add(&links, [this] { HidePowerPanel(); });
    ball->FirstContact.Add(&links, [this] { FirstContact(); });
    ball->InHole.Add(&links, [this] { ThrowCount(); });
    skittleSpawnController->HittedSkittles.Add(&links, [this](int count) { setPointsCount = count; });
    Engine::Gestures::onStart.Add(&links, [this](const Engine::Gesture& gesture) { Check(gesture); });
}

void BowlingManager::Init() {
    skittleSpawnController->Init();
    game->SetActive(true);
    currentBowler = firstThrowPlayer ? BowlerType::Player : BowlerType::Opponent;
    calculatePoint->SetGameSettings(setCounts, playerCount, skittleSpawnController->CountSkittles());
    StartGame();
    tutorial->Init();
    if (!tutorial->IsTutorialActive()) AudioController::PlayVoice("variduv_26"); // else its steps speak
}

void BowlingManager::StartGame() {
    if (hasEnded) return;
    ball->Hide();
    bowlingAudioController->ArrowMove();
    if (IsPlayersTurn())
        Await(NextTouch::StopsArrow);
    else
        opponent->SetToPosition();
    arrow->Show(currentBowler);
    for (const Ref<UIClickTable>& table : uiClickTables) table->ActiveSet(currentBowler, set + 1);
}

void BowlingManager::Await(NextTouch touch) {
    nextTouch = touch;
    aimHint->SetEnabled(touch == NextTouch::StopsArrow);
    throwHint->SetEnabled(touch == NextTouch::Throws);
}

void BowlingManager::Check(const Engine::Gesture& gesture) {
    if (gesture.IsOverUi()) return;
    const NextTouch awaited = nextTouch;
    Await(NextTouch::DoesNothing);
    switch (awaited) {
    case NextTouch::StopsArrow:
        return arrow->Hide();
    case NextTouch::Throws:
        return ballPower->Throw();
    case NextTouch::DoesNothing:
        return;
    }
}

void BowlingManager::SetBallPosition(float x) {
    setPointsCount = 0;
    bowlingAudioController->StopArrow();
    ballPower->Show();
    ball->Show(IsPlayersTurn());
    ball->SetPosition(x);
    tutorial->NextStep();
    if (IsPlayersTurn()) CallAfter(eagerTaps, {this, [this] { Await(NextTouch::Throws); }});
}

void BowlingManager::SetForce(float force) {
    tutorial->NextStep();
    ball->SetForce(force);
}

void BowlingManager::HidePowerPanel() {
    ballPower->Hide();
    onlookers->Watch(currentBowler);
    bowlingAudioController->ThrowBall();
}

void BowlingManager::FirstContact() {
    if (points.empty())
        bowlingAudioController->FirstContact();
    else
        bowlingAudioController->SecondContact(secondContactVolume);
}

void BowlingManager::ThrowCount() {
    bowlingAudioController->UIPanel();
    skittleSpawnController->CheckPoints();
    points.push_back(setPointsCount);
    calculatePoint->SetPointToSet(currentBowler, set, setPointsCount);
    onlookers->SeeTheEnd();
    NameTheBall();
    Start(GoOn());
}

void BowlingManager::NameTheBall() {
    const int all = skittleSpawnController->CountSkittles();
    if (setPointsCount == 0) {
        textEffects->ShowFalse(IsPlayersTurn());
    } else if (points.size() == 2 && points[0] + points[1] == all) {
        textEffects->ShowSpare(IsPlayersTurn());
    } else if (setPointsCount == all) {
        textEffects->ShowStrike(IsPlayersTurn());
        skittleSpawnController->ResetSkittles(timeToSeeResult);
        CallAfter(timeToSeeResult, &BowlingManager::SoundNewPins);
    } else {
        textEffects->ShowSplit(IsPlayersTurn());
    }
}

void BowlingManager::SoundNewPins() {
    if (!hasEnded) bowlingAudioController->UIPanel();
}

Steps BowlingManager::GoOn() {
    co_await RealSeconds(timeToSeeResult);
    const bool isStrike = points[0] == skittleSpawnController->CountSkittles();
    if (points.size() == 2 || (isStrike && !IsLastSet())) NextBowler();
    co_await RealSeconds(timeToSeePins);
    skittleSpawnController->ResetCount();
    co_await Seconds(timeBetweenHits);
    StartGame();
}

void BowlingManager::NextBowler() {
    if (IsPlayersTurn()) {
        currentBowler = BowlerType::Opponent;
    } else if (IsLastSet()) {
        return Finish();
    } else {
        ++set;
        currentBowler = BowlerType::Player;
    }
    skittleSpawnController->ResetSkittles();
    points.clear();
    calculatePoint->ShowHitPoints(0);
}

void BowlingManager::Finish() {
    AudioController::Release(KOZ::StreamGroup::FX);
    game->SetActive(false);
    const int lead = GetScore(BowlerType::Player) - GetScore(BowlerType::Opponent);
    if (lead == 0) {
        IsDraw.Raise();
    } else {
        Win = lead > 0 ? 1 : 2;
        IsPlayerWin.Raise(lead > 0);
    }
    opponent->StopPlay();
    hasEnded = true;
}

} // namespace Game::Bowling
