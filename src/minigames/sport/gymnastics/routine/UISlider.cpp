#include "minigames/sport/gymnastics/routine/UISlider.h"

#include "engine/tween/LookTween.h"

namespace SportClub::Gymnastics {

COMPONENT(UISlider, Component)

constexpr float growTime = 0.05f, settleTime = 0.2f; // s
constexpr float fullAbove = 0.99f;

void UISlider::OnShown() {
    heartAnimation->OnAnimationComplete.Add(&links, [this] { Check(); });
}

void UISlider::AddValue() {
    if (complete) return;
    Engine::LookTween::Slide(slider, slider->Value() + valueProgressForItem, growTime)
        .Then(this, &UISlider::Check);
    if (!particleSystem->IsPlaying()) particleSystem->Play();
}

void UISlider::Check() {
    if (slider->Value() > fullAbove) {
        complete = true;
        FilledSlider.Raise();
    }
    Engine::Tween::Scale(slider->knob->transform, 1, settleTime).Ease(Engine::Ease::OutCirc);
}

} // namespace SportClub::Gymnastics
