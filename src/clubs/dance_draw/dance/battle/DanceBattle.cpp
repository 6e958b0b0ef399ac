#include "clubs/dance_draw/dance/battle/DanceBattle.h"

#include "clubs/dance_draw/Prize.h"
#include "engine/device/Random.h"
#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"
#include "foundation/widgets/pulses/PulseAnimationComponent.h"
#include "location/sounds/LocationSounds.h"
#include "metagame/tutorials/VainTaps.h"
#include "metagame/tutorials/WhatNext.h"

namespace Location::RurerEdar {

using Engine::Tween;

COMPONENT(DanceBattleGameController, Component)
COMPONENT(DanceBattleGameActivity, StationaryActivity)

constexpr float colorTime = 2;  // s that each colour is shown
constexpr float resultTime = 2; // s in which a result's panel grows

void DanceBattleGameController::OnShown() {
    timer->onTimerFinished.Add(this, &DanceBattleGameController::OnTimerFinished);
    countdown->OnComplete.Add(this, &DanceBattleGameController::StartPlay);
    FloorButtonController::onClick.Add(this, &DanceBattleGameController::OnButtonPressed);
}

void DanceBattleGameController::OnStarted() {
    Game::Tutorial::IgnoreVainTaps(*hint);
    hint->Choose = [this] { return NextButton(); };
}

void DanceBattleGameController::OnHidden() {
    if (timer) timer->onTimerFinished.Remove(this, &DanceBattleGameController::OnTimerFinished);
    if (countdown) countdown->OnComplete.Remove(this, &DanceBattleGameController::StartPlay);
    FloorButtonController::onClick.Remove(this, &DanceBattleGameController::OnButtonPressed);
    PayEarly();
}

/// Phones end a game in the background without a word.
void DanceBattleGameController::OnAppPaused(bool paused) {
    if (paused) PayEarly();
}

/// The club's other hints would lead her away.
static void SetGameOn(bool on) {
    if (const auto others = World::Find<Game::Tutorial::WhatNext>()) others->isBattleOn = on;
}

void DanceBattleGameController::StartCountDown() {
    defaultImage->SetEnabled(false);
    SetGameOn(true);
    countdown->Activate();
    countdown->activated = true;
}

void DanceBattleGameController::StopCountDown() {
    countdown->Deactivate();
    countdown->activated = false;
}

// ---- the stage shows ----

void DanceBattleGameController::StartPlay() {
    if (std::exchange(isPlaying, true)) return;
    GenerateComposition();
    if (targetGeneratedData.empty()) {
        StopPlay();
        return Reload();
    }
    Start(compositionRoutine, PlayComposition());
}

void DanceBattleGameController::GenerateComposition() {
    randomColorsCount = std::clamp(randomColorsCount, 0, int(colorData.size()));
    std::vector<DanceColorData> unused = colorData;
    while (std::ssize(targetGeneratedData) < randomColorsCount) {
        const auto drawn = unused.begin() + Engine::Random::Int(0, int(unused.size()));
        targetGeneratedData.push_back(*drawn);
        unused.erase(drawn);
    }
}

Steps DanceBattleGameController::PlayComposition() {
    compositionStarted.Raise();
    for (size_t step = 0; step < targetGeneratedData.size(); ++step) {
        imageColored->color = targetGeneratedData[step].color;
        co_await Seconds(colorTime);
    }
    if (!isPlaying) co_return;
    timer->Show(true);
    timer->StartTimer(time);
    compositionPlayed.Raise();
    canCheckTap = true;
    Invite(true);
}

// ---- the player repeats ----

void DanceBattleGameController::Invite(bool does) {
    hint->SetEnabled(does);
    for (const auto& button : buttons) button->Get<PulseAnimationComponent>()->SetEnabled(does);
}

Game::Tutorial::IdleHint::Move DanceBattleGameController::NextButton() const {
    const int id = targetGeneratedData.at(actionsCounter).id;
    const auto& button = (*std::ranges::find(buttons, id, &FloorButtonController::ID))->transform;
    if (!Engine::Camera::Main()->View().Contains(Vec2(button->Position()))) return {}; // she looks elsewhere
    return {button};
}

void DanceBattleGameController::OnButtonPressed(int id) {
    if (!isPlaying || !canCheckTap) return;
    if (id != targetGeneratedData.at(actionsCounter).id) return ShowResult(false);
    ++actionsCounter;
    if (IsCopied()) ShowResult(true);
}

void DanceBattleGameController::OnTimerFinished() {
    if (isPlaying) ShowResult(IsCopied());
}

void DanceBattleGameController::ShowResult(bool won) {
    (won ? compositionPlayedSuccessfully : compositionPlayedWrong).Raise();
    isPlaying = false;
    Invite(false);
    isPrizeDue = won;
    timer->Show(false);
    LocationSounds::PlayAt(*this, won ? ActionsTypes::WIN : ActionsTypes::LOSE);
    Tween::Scale((won ? winPanel : losePanel)->transform, 1, resultTime).Then(this, [this] {
        if (std::exchange(isPrizeDue, false)) PayPrize(transform->Position());
        StopPlay();
        Reload();
    });
}

/// Who leaves the club before that is paid as she leaves.
void DanceBattleGameController::PayEarly() {
    if (std::exchange(isPrizeDue, false)) PayPrizeUnseen();
}

// ---- idle again ----

void DanceBattleGameController::StopPlay() {
    isPlaying = false;
    countdown->activated = false;
    Stop(compositionRoutine);
}

void DanceBattleGameController::Reload() {
    for (const auto& panel : {winPanel, losePanel}) {
        Tween::KillAll(panel->transform);
        panel->transform->SetScale({});
    }
    defaultImage->SetEnabled(true);
    canCheckTap = isPrizeDue = false;
    Invite(false);
    SetGameOn(false);
    imageColored->color = {};
    actionsCounter = 0;
    targetGeneratedData.clear();
    timer->Show(false);
    timer->RestartTimer();
}

void DanceBattleGameActivity::Action(ActivityTaker*) {
    LocationSounds::PlayActionSound(ActionsTypes::ITEM_ON);
    gameController->StartCountDown();
}

void DanceBattleGameActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    gameController->StopCountDown();
    gameController->StopPlay();
    gameController->Reload();
}

} // namespace Location::RurerEdar
