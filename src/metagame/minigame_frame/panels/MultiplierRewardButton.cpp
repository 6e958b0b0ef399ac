#include "metagame/minigame_frame/panels/MultiplierRewardButton.h"

#include "engine/tween/Timeline.h"

namespace Game::WinPanelModule::Scripts {

using namespace Engine;

COMPONENT(MultiplierRewardButton, Component)

constexpr float showTime = 0.25f; // s
constexpr float beatScale = 1.2f;
constexpr float growTime = 0.15f, fallTime = 0.12f;   // s
constexpr float firstRest = 0.1f, secondRest = 0.05f; // s between three beats
constexpr float restBetweenHalves = 0.3f;             // s

void MultiplierRewardButton::OnCreated() {
    button->onClick.Add(this, [this] { OnClick.Raise(); });
}

void MultiplierRewardButton::Initialize(int reward) {
    buttonImage->SetSprite(readySprite);
    rewardText->SetText(Text("+", reward));
}

Tween MultiplierRewardButton::ShowButton() { return Tween::Scale(button->transform, 1, showTime); }

Tween MultiplierRewardButton::PulseButton(bool halfAnimation) {
    if (halfAnimation) return ThreeBeats();
    return Timeline(this).Add(ThreeBeats()).Gap(restBetweenHalves).Add(ThreeBeats());
}

Tween MultiplierRewardButton::ThreeBeats() {
    return Timeline(this).Add(Beat()).Gap(firstRest).Add(Beat()).Gap(secondRest).Add(Beat());
}

Tween MultiplierRewardButton::Beat() {
    return Timeline(this)
        .Add(Tween::Scale(transform, beatScale, growTime).Ease(animationCurve))
        .Add(Tween::Scale(transform, 1, fallTime).Ease(Ease::Linear));
}

} // namespace Game::WinPanelModule::Scripts
