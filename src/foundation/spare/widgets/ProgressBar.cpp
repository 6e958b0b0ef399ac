#include "foundation/spare/widgets/ProgressBar.h"

#include "engine/tween/LookTween.h"

using Engine::Ease, Engine::LookTween, Engine::Tween;

namespace UI {

COMPONENT(ProgressBar, Component, Show, Hide, Fill)

constexpr float slideTime = 0.2f; // s

void ProgressBar::OnStarted() {
    if (hidePositionTransform) progressBarTransform->SetPosition(hidePositionTransform->Position());
    if (showInit) Show(false);
}

void ProgressBar::Show(bool fast) {
    if (fast || !showPositionTransform) return progressBarTransform->object->SetActive(true);
    Tween::Move(progressBarTransform, showPositionTransform->Position(), slideTime).Ease(Ease::OutQuad);
}

void ProgressBar::Hide(bool fast) {
    if (fast || !hidePositionTransform) return progressBarTransform->object->SetActive(false);
    Tween::Move(progressBarTransform, hidePositionTransform->Position(), slideTime).Ease(Ease::OutQuad);
}

void ProgressBar::Fill(float amount, float duration) {
    if (duration == 0) return fillImage->SetFillAmount(amount);
    LookTween::Fill(fillImage, amount, duration).Then(this, [this] { OnCompleteMission.Raise(); });
}

} // namespace UI
