#include "foundation/spare/widgets/retractable/RetractableScrollBar.h"

#include "engine/tween/LookTween.h"

using Engine::Ease, Engine::LookTween, Engine::Sprite, Engine::Tween;

namespace Additions::RetractableUI {

COMPONENT(RetractableScrollBar, RetractableBase)
COMPONENT(StepProgress, Component)
COMPONENT(StepByStepProgrgessBar, RetractableScrollBar, Reset)

constexpr float fillTime = 0.5f; // s, of the bar with steps

// ---- the bar ----

void RetractableScrollBar::SetProgress(float amount, float time, Callback<> completed) {
    LookTween::Fill(fill, amount, time)
        .Then(this,
              [this] {
                  if (fill->FillAmount() == 1) OnFillingBar.Raise();
              })
        .Then(std::move(completed));
}

void RetractableScrollBar::AddProgress(float amount, float time, Callback<> completed) {
    SetProgress(fill->FillAmount() + amount, time, std::move(completed));
}

// ---- a step ----

void StepProgress::Init(float seconds, Ease showEase, Ease hideEase) {
    duration = seconds;
    show = showEase;
    hide = hideEase;
    icon->transform->SetScale(0);
    defaultSprite = icon->sprite;
}

void StepProgress::Change(bool reached, Ref<Sprite> sprite) {
    if (std::exchange(isReached, reached) == reached) return;
    icon->SetSprite(sprite ? sprite : defaultSprite);
    Tween::Scale(icon->transform, reached ? 1.f : 0.f, duration).Ease(reached ? show : hide);
}

// ---- the bar with steps ----

void StepByStepProgrgessBar::OnCreated() {
    for (int i = 0; i < amount; ++i) {
        steps.push_back(Engine::Copy(*stepPregab, object));
        steps.back()->Init(durationAnimation, show, hide);
    }
    // A template of the content is not seen anyway, and serves other bars too.
    if (stepPregab && stepPregab->object->GetScene()) stepPregab->object->SetActive(false);
}

void StepByStepProgrgessBar::ChangeProgress(int progress, Ref<Sprite> increase, Ref<Sprite> decrease) {
    CountProgressProcent(progress, increase, decrease);
    SetProgress(float(currentProgress) / whole, fillTime); // what is seen may still be on its way
}

void StepByStepProgrgessBar::ChangeStepProgress(int step, Ref<Sprite> increase, Ref<Sprite> decrease) {
    if (amount > 0) ChangeProgress(whole * step / amount, increase, decrease);
}

void StepByStepProgrgessBar::CountProgressProcent(int progress, Ref<Sprite> increase, Ref<Sprite> decrease) {
    currentProgress = std::clamp(currentProgress + progress, 0, whole);
    int needed = 0;
    for (const Ref<StepProgress>& step : steps) {
        needed += whole / int(steps.size());
        needed <= currentProgress ? step->Increase(increase) : step->Decrease(decrease);
    }
}

} // namespace Additions::RetractableUI
