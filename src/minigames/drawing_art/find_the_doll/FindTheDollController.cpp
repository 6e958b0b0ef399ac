#include "minigames/drawing_art/find_the_doll/FindTheDollController.h"

#include "engine/device/Preferences.h"
#include "engine/input/PointerDispatcher.h"
#include "framework/Utils.h"
#include "metagame/finger_hints/Gestures.h"

namespace ArtClub::FindTheDoll {

COMPONENT(FindTheDollController, Component)

constexpr auto task = "variduv_56", comfort = "variduv_11";

constexpr int soughtDolls = 5;
constexpr int winReward = 30, loseReward = 10;
constexpr float missionDelay = 0.5f; // s from the crowd to the task
constexpr float fingerDelay = 1.5f;  // s into the lesson
constexpr float resetDelay = 2;      // s from the lesson's doll to the real crowd
constexpr float panelDelay = 3;      // s
constexpr float rejoiceDelay = 1.5f; // s, for the last photo
constexpr float cutShort = 0.1f;     // s in which the comfort falls silent

constexpr float reach = 10; // units from the middle of the view; a doll farther out is not quite in it

constexpr float fingerScale = 0.4f;
constexpr int fingerOrder = 11;
constexpr float fingerHeight = 1.5f; // units above her feet
constexpr float fingerSpeed = 5;     // of its way to her, per second

void FindTheDollController::OnCreated() {
    countdown->OnComplete.Add(this, &FindTheDollController::Init);
    dolls->AfterEquip.Add(this, &FindTheDollController::SetSettingHead);
    headPanels->ActivateTimer.Add(this, &FindTheDollController::ActivateTimer);
    DollClickHandler::Selected.Add(this, &FindTheDollController::Selected);
    headPanels->Complete.Add(this, &FindTheDollController::Win);
    searchTimer->TimeOff.Add(this, &FindTheDollController::Loose);
    hint->Choose = [this] { return ChooseHint(); };
    hint->IsInVain = [](const Engine::Finger& finger) { // portraits only hop
        return Engine::PointerDispatcher::IsOverUi(finger.position);
    };
}

void FindTheDollController::Init() {
    backgroundSound->PlayMusic();
    if (Engine::Preferences::Has(tutorialKey))
        BeginMainGame();
    else
        BeginTutorial();
    AudioController::PlayVoice(task);
}

void FindTheDollController::BeginMainGame() {
    headPanels->CreateHeads(soughtDolls);
    dolls->Init();
}

void FindTheDollController::BeginTutorial() {
    inTutorial = true;
    headPanels->CreateHeads(1);
    tutorialDoll = dolls->TutorialInit();
    Start(PointAtDoll());
}

Steps FindTheDollController::PointAtDoll() {
    co_await RealSeconds(fingerDelay);
    if (!tutorialDoll) co_return; // a quick child needs no hand
    auto& hand = KeepTapping(finger, tutorialDoll->Position());
    hand.SetSortingOrder(fingerOrder);
    hand.SetSortingLayer("UI");
    hand.SetScale(fingerScale);
}

void FindTheDollController::OnFrame() {
    if (!tutorialDoll || !finger || !finger->IsPlaying()) return;
    const Vec3 feet = tutorialDoll->Position();
    Transform& hand = *finger->GetFinger()->transform;
    hand.SetPosition(Approach(hand.Position(), {feet.x, feet.y + fingerHeight, 0}, fingerSpeed));
    cameraMoving->MoveTo(feet.x, feet.y);
}

void FindTheDollController::SetSettingHead(Looks head) {
    if (inTutorial && !headList.empty()) return;
    headList.push_back(std::move(head));
    if (inTutorial || int(headList.size()) == dolls->DollsCount())
        CallAfter(missionDelay, &FindTheDollController::ShowMission);
}

void FindTheDollController::ShowMission() {
    MoveDolls.Raise();
    if (!inTutorial) {
        headList.resize(size_t(headPanels->HeadCount()));
        KOZ::Utils::ShuffleThis(headList);
    }
    headPanels->Init(headList);
}

void FindTheDollController::ActivateTimer() {
    gameCameraHendlerContent->Show();
    colliderHandler->Init(headList);
    searchTimer->Init();
    ActivateColliders.Raise();
}

void FindTheDollController::Selected(Ref<DollClickHandler> tapped) {
    if (isFinishGame) return;
    if (!tapped->IsActive()) {
        VoicePlayer::PlayVoiceIfSoundsNotPlaying(comfort);
        return;
    }
    AudioController::StopSound(comfort, cutShort); // she rejoices now
    if (inTutorial)
        SelectedInTutorial(*tapped);
    else
        headPanels->OnClicked(*tapped);
}

void FindTheDollController::SelectedInTutorial(DollClickHandler& tapped) {
    if (tapped.transform != tutorialDoll.Get()) return;
    tutorialDoll = nullptr;
    cameraMoving->TutorialMove = false;
    headPanels->OnClicked(tapped);
    VoicePlayer::PlayVoiceAsSolo("variduv_57");
    FinishTutorial();
    Start(ResetGame());
    finger.reset();
}

void FindTheDollController::FinishTutorial() {
    Engine::Preferences::SetString(tutorialKey, "Complete");
    Engine::Preferences::Flush();
}

Steps FindTheDollController::ResetGame() {
    co_await RealSeconds(resetDelay);
    inTutorial = false;
    dolls->RemoveDolls();
    headList.clear();
    headPanels->ResetState();
    searchTimer->StopTimer();
    BeginMainGame();
}

IdleHint::Move FindTheDollController::ChooseHint() const {
    const auto sought = dolls->Sought();
    if (sought.empty() || isFinishGame) return {};
    const auto aside = [&](const Ref<DollController>& doll) {
        return doll->transform->Position().x - cameraMoving->transform->Position().x;
    };
    const auto distance = [&](const Ref<DollController>& doll) { return std::abs(aside(doll)); };
    const Ref<DollController> nearest = *std::ranges::min_element(sought, {}, distance);
    if (distance(nearest) > reach) {
        if (aside(nearest) > 0) return {rightInView, leftInView};
        return {leftInView, rightInView};
    }

    IdleHint::Move tap;
    for (const auto& doll : sought) {
        if (distance(doll) > reach || !colliderHandler->Reaches(*doll)) continue;
        if (doll->middle == hint->Shown().point) return hint->Shown(); // the hand doesn't jump about
        tap.point = doll->middle;
    }
    return tap;
}

void FindTheDollController::Win() {
    if (isFinishGame || inTutorial) return;
    searchTimer->StopTimer();
    Start(HideUICameraCanvas(true));
    Start(Rejoice());
}

Steps FindTheDollController::Rejoice() {
    co_await Seconds(rejoiceDelay);
    dolls->Cheer();
    onRejoice.Raise();
}

void FindTheDollController::Loose() {
    if (isFinishGame) return;
    onTimeUp.Raise();
    for (const auto& doll : dolls->Sought()) doll->dollClickHandler->ShowHerself();
    Start(HideUICameraCanvas(false));
}

Steps FindTheDollController::HideUICameraCanvas(bool isWin) {
    isFinishGame = true;
    PayReward(isWin ? winReward : loseReward);
    co_await Seconds(panelDelay);
    gameCameraHendlerContent->Hide();
    if (isWin)
        WinPanelFactory::CreateWinPanel(FindTheDollWinPanel, Scenes::DrawClubLocation, winReward);
    else
        WinPanelFactory::CreateWinPanel(FindTheDollLosePanel, Scenes::DrawClubLocation, loseReward);
}

} // namespace ArtClub::FindTheDoll
