#include "metagame/minigame_frame/panels/DiamondsAccrualEffect.h"

#include "engine/device/Preferences.h"
#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"
#include "foundation/economy/Resource.h"
#include "framework/audio/AudioController.h"

namespace Game::WinPanelModule::Scripts {

using namespace Engine;

COMPONENT(DiamondsAccrualEffect, Component)

constexpr float beat = 0.5f;    // s; each fade, count and pause takes so long
constexpr float flightTime = 2; // s that the diamonds have to reach the counter
constexpr float darkness = 0.8f;
constexpr int longPulses = 2; // so many times the button calls for longer; then she knows it
constexpr auto showsKey = "DiamondsAccrualEffect_shows";

static std::shared_ptr<GameResources::Resource> Diamonds() {
    return GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
}

/// Cut toward zero, and held within what can be counted.
static int Whole(double number) {
    using Limits = std::numeric_limits<int>;
    return int(std::clamp<double>(number, Limits::min(), Limits::max()));
}

void DiamondsAccrualEffect::OnCreated() {
    collectorCounterView->SetCount(Diamonds()->PrevCount());
    multiplierRewardButton->OnClick.Add(this, &DiamondsAccrualEffect::OnMultiplierButtonPressed);
    continueButton->onClick.Add(this, &DiamondsAccrualEffect::OnContinueButtonPressed);
}

void DiamondsAccrualEffect::Initialize(int amount) {
    reward = amount;
    collectorCounterView->SetCount(Diamonds()->Count() - reward);
    multiplierRewardButton->Initialize(reward);
}

void DiamondsAccrualEffect::Execute() {
    const int shows = Preferences::GetIntWithin(showsKey, 0).value_or(0);
    ShowNumber(reward);
    rewardPanelCanvas->SetOpacity(0);
    rewardPanelCanvas->object->SetActive(true);
    sequence = Timeline(this)
                   .Add(LookTween::Fade(fade, darkness, beat))
                   .Add(LookTween::Fade(rewardPanelCanvas, 1, beat))
                   .With(LookTween::Fade(congratulationText, 1, beat))
                   .Call(this, &DiamondsAccrualEffect::Celebrate)
                   .Add(rewardPreview->Activate())
                   .Add(multiplierRewardButton->ShowButton())
                   .Gap(beat)
                   .Add(multiplierRewardButton->PulseButton(shows >= longPulses))
                   .Call(particleSystem.Get(), &Particles::Stop);
    Preferences::SetInt(showsKey, Whole(shows + 1.0));
    Preferences::Flush();
    onBegun.Raise();
}

void DiamondsAccrualEffect::Celebrate() {
    particleSystem->object->SetActive(true);
    particleSystem->Play();
    KOZ::AudioController::PlaySound("SFX_VUB_disappears");
}

void DiamondsAccrualEffect::OnContinueButtonPressed() {
    if (isInteractableButtons) HandleAccrual();
}

void DiamondsAccrualEffect::OnMultiplierButtonPressed() {
    if (!isInteractableButtons) return;
    sequence.Complete();
    HandleAccrual();
}

void DiamondsAccrualEffect::HandleAccrual() {
    isInteractableButtons = false;
    Timeline(this)
        .Add(MultiplyReward())
        .Gap(beat)
        .Add(Tween::Scale(rewardPanelCanvas->transform, 0, beat).Ease(Ease::InBack))
        .With(LookTween::Fade(congratulationText, 0, beat))
        .Call(this, &DiamondsAccrualEffect::LetDiamondsFly)
        .Gap(flightTime)
        .Add(LookTween::Fade(fade, 0, beat))
        .Gap(beat)
        .Call(this, [this] { OnCompleted.Raise(); });
    onTaken.Raise();
}

Tween DiamondsAccrualEffect::MultiplyReward() {
    const int paid = std::exchange(reward, Whole(multiplier * float(reward)));
    Diamonds()->Add(reward - paid);
    return Tween::To(this, [paid] { return paid; }, &DiamondsAccrualEffect::ShowNumber, reward, beat);
}

void DiamondsAccrualEffect::ShowNumber(int number) { diamondsTextContainer->SetText(Text(number)); }

void DiamondsAccrualEffect::LetDiamondsFly() {
    collectorCounterView->PlayCollectAnimation(reward, spawnPoint->Position());
}

} // namespace Game::WinPanelModule::Scripts
