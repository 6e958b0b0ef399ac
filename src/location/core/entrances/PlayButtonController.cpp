#include "location/core/entrances/PlayButtonController.h"

#include "engine/tween/LookTween.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/MovableActivity.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location {

using Engine::LookTween;
using Engine::Tween;
using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::SceneLoader;

COMPONENT(PlayButtonController, Component, OnButtonPlayClick, Action, EnterSuccess, EnterFailure,
          GoToSceneDelay, OnPlayFinish)

constexpr float settleTime = 0.5f; // s: she may be taken away again at once
constexpr float travelTime = 0.6f; // s until the camera has arrived
constexpr float popTime = 0.2f;    // s
constexpr float secondTry = 2;     // s to take up again whom a finger has let go beside the mat
constexpr float leaveDelay = 3;    // s

void PlayButtonController::OnShown() {
    EntryPointController::onEntryPoint.Add(
        &links,
        [this](EntryPointController& entrance, PersonageController& doll) { OnEntryPoint(entrance, doll); });
    EntryPointController::outPointEntry.Add(&links, [this] { OutPointEntry(); });
}

void PlayButtonController::ShowOthers(bool show) {
    if (locationUIController) locationUIController->ShowUIElements(show);
}

// ---- coming ----

void PlayButtonController::OnEntryPoint(EntryPointController& entrance, PersonageController& doll) {
    const KOZ::Scenes scene = ScenesGetter::GetSceneByCabinet(entrance.nextCabinet);
    Start(settling, Settle(scene, &doll, entrance.playButtonPosition->Position()));
}

Steps PlayButtonController::Settle(KOZ::Scenes scene, Ref<PersonageController> doll, Vec3 at) {
    co_await Seconds(settleTime);
    if (!doll) co_return;
    ShowOthers(false);
    InitializeOnPlay(scene, *doll);
    Show(at);
}

void PlayButtonController::InitializeOnPlay(KOZ::Scenes scene, PersonageController& doll) {
    nextScene = scene;
    targetDoll = &doll;
    OnInitialized.Raise();
}

void PlayButtonController::Show(Vec3 worldPosition) {
    Stop();
    show.Raise(worldPosition);
    Start(appearing, Appear(worldPosition));
}

Steps PlayButtonController::Appear(Vec3 at) {
    co_await Seconds(travelTime);
    buttonHolder->SetPosition(at + Vec3{0, height});
    co_await Tween::Scale(buttonHolder, 1, popTime).Ease(Engine::Ease::OutBack);
    Play();
}

void PlayButtonController::Play() {
    particle->Play();
    Tween::Spin(particleHolder, {0, 0, -360}, loadingTime).Ease(Engine::Ease::Linear);
    LookTween::Fill(filledImage, 1, loadingTime).Ease(Engine::Ease::Linear);
    Start(appearing, Begin());
}

/// Not while a finger carries anything, nor right after somebody else who shall play has missed the mat.
Steps PlayButtonController::Begin() {
    for (float left = loadingTime; left > 0 || MovableActivity::Carried(); left -= Engine::Time::Delta()) {
        co_await NextFrame();
        const auto carried = MovableActivity::Carried();
        if (carried && carried->activityType == ActivityType::PERSONAGE) left = std::max(left, secondTry);
    }
    OnButtonPlayClick();
}

// ---- going away ----

void PlayButtonController::Stop() {
    Engine::Stop(std::exchange(appearing, nullptr));
    Tween::KillAll(buttonHolder);
    Tween::KillAll(filledImage);
    Tween::KillAll(particleHolder);
    filledImage->SetFillAmount(0);
    particleHolder->SetLocalAngles({});
    particle->Stop();
}

void PlayButtonController::Hide() {
    Engine::Stop(std::exchange(settling, nullptr));
    Stop();
    Tween::Scale(buttonHolder, 0, popTime);
    ShowOthers(true);
    OnHide.Raise();
}

void PlayButtonController::OutPointEntry() {
    targetDoll = nullptr;
    Hide();
}

void PlayButtonController::EnterFailure() {
    if (targetDoll) targetDoll->EnableMainCollider(true);
    Hide();
    enterFailure.Raise();
    clicked = false;
}

void PlayButtonController::OnPlayFinish() {
    button->SetInteractable(true);
    filledImage->SetEnabled(false);
    backImage->SetEnabled(false);
    Stop();
}

// ---- into the game ----

void PlayButtonController::OnButtonPlayClick() {
    if (SceneLoader::IsLoadingLevel()) return; // the player is on another way
    if (targetDoll && !std::exchange(clicked, true)) TryToBuy();
}

void PlayButtonController::TryToBuy() {
    if (!targetDoll) return;
    targetDoll->EnableMainCollider(false); // nobody takes her away now
    GoToScene();
}

void PlayButtonController::GoToSceneDelay() { CallAfter(leaveDelay, &PlayButtonController::GoToScene); }

void PlayButtonController::GoToScene() {
    if (nextScene == KOZ::Scenes::None) return;
    SwichTo.Raise(nextScene);
    SceneLoader::SwitchViaEmpty(nextScene);
}

} // namespace Location
