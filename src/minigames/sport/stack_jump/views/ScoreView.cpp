#include "minigames/sport/stack_jump/views/ScoreView.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"
#include "foundation/widgets/FlashLimit.h"

namespace Game::StackJump {

using Engine::Tween;

COMPONENT(ScoreView, Component)

constexpr float dimOpacity = 0.6f, dimTime = 3;      // s
constexpr float appearTime = 0.5f;                   // s
constexpr float pulseScale = 1.5f, pulseTime = 0.1f; // s each way

void ScoreView::SetScore(int to) {
    score = to;
    UpdateScore();
}

void ScoreView::UpdateScore() {
    fade.Kill();
    canvasGroup->SetOpacity(1);
    fade = Engine::LookTween::Fade(canvasGroup, dimOpacity, dimTime);
    if (std::exchange(isHidden, false)) Tween::Scale(container, 1, appearTime);
    if (powerMode && Scripts::Components::FlashLimit::Take()) Pulse();
    ShowDigits();
}

void ScoreView::Pulse() {
    pulse.Kill();
    pulse = Engine::Timeline(this)
                .Add(Tween::Scale(container, pulseScale, pulseTime))
                .Add(Tween::Scale(container, 1, pulseTime))
                .OnEnd(this, [this] { container->SetScale(1); });
}

void ScoreView::ShowDigits() {
    int rest = score;
    for (const Ref<Engine::Image>& slot : numberImages) {
        if (rest <= 0) return;
        slot->object->SetActive(true);
        slot->SetSprite(digitsSprites.at(size_t(rest % 10)));
        rest /= 10;
    }
}

} // namespace Game::StackJump
