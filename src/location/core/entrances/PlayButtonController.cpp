#include "location/core/entrances/PlayButtonController.h"

#include "engine/tween/LookTween.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location {

using Engine::LookTween;
using Engine::Tween;
using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::SceneLoader;

COMPONENT(PlayButtonController, Component, OnButtonPlayClick)

constexpr float settleTime = 0.5f;        // s: she may be taken away again at once
constexpr float travelTime = 0.6f;        // s until the camera has arrived
constexpr float popTime = 0.2f;           // s
constexpr auto comingSoon = "ComingSoon"; // the scene for games that don't exist yet

void PlayButtonController::OnShown() {
    EntryPointController::onEntryPoint.Add(
        &links,
        [this](EntryPointController& entrance, PersonageController& doll) { OnEntryPoint(entrance, doll); });
    EntryPointController::outPointEntry.Add(&links, [this] { OutPointEntry(); });
}

void PlayButtonController::ShowOthers(bool show) {
    if (locationUIController) locationUIController->ShowUIElements(show);
}

void PlayButtonController::OnEntryPoint(EntryPointController& entrance, PersonageController& doll) {
    targetDoll = &doll;
    nextCabinet = entrance.nextCabinet;
    Start(appearing, Appear(entrance.playButtonPosition->Position()));
}

Steps PlayButtonController::Appear(Vec3 at) {
    co_await Seconds(settleTime);
    ShowOthers(false);
    show.Raise(at);
    co_await Seconds(travelTime);
    buttonHolder->SetPosition(at + Vec3{0, height});
    filledImage->SetFillAmount(0);
    co_await Tween::Scale(buttonHolder, 1, popTime).Ease(Engine::Ease::OutBack);
    particle->Play();
    Tween::Spin(particleHolder, {0, 0, -360}, loadingTime).Ease(Engine::Ease::Linear);
    co_await LookTween::Fill(filledImage, 1, loadingTime).Ease(Engine::Ease::Linear);
    OnButtonPlayClick();
}

void PlayButtonController::OutPointEntry() {
    targetDoll = nullptr;
    Engine::Stop(std::exchange(appearing, nullptr));
    Tween::KillAll(buttonHolder);
    Tween::KillAll(filledImage);
    Tween::KillAll(particleHolder);
    particleHolder->SetLocalAngles({});
    particle->Stop();
    Tween::Scale(buttonHolder, 0, popTime);
    ShowOthers(true);
    OnHide.Raise();
}

void PlayButtonController::OnButtonPlayClick() {
    if (!targetDoll || std::exchange(clicked, true)) return;
    targetDoll->EnableMainCollider(false); // nobody takes her away now
    const KOZ::Scenes scene = ScenesGetter::GetSceneByCabinet(nextCabinet);
    const std::string name = Engine::EnumName(scene);
    SwichTo.Raise(scene);
    SceneLoader::SwitchViaEmpty(SceneLoader::SceneExistInBuild(name) ? name : comingSoon);
}

} // namespace Location
