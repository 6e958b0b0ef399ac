#include "minigames/sport/gymnastics/routine/StepsUIController.h"

namespace SportClub::Gymnastics {

COMPONENT(StepsUIController, Component, Check)

Ref<Engine::Sprite> StepUI::CheckToChangeImage(float value) {
    if (complete || value < timeToChange) return defaultSprite;
    complete = true;
    Completed.Raise();
    return doneSprite;
}

void StepsUIController::Initialize(std::vector<std::unique_ptr<StepUI>> routine) {
    stepUIs = std::move(routine);
    const float share = slider->Max() / float(StepCount());
    for (size_t index = 0; index < stepUIs.size(); ++index) {
        StepUI& step = *stepUIs[index];
        step.SetTime(share * float(index + 1) - sliderOffset);
        steps.at(index)->SetSprite(step.GetDefaultSprite());
        step.Completed.Add(&links, [this] { NextStep(); });
    }
}

void StepsUIController::Check() {
    for (size_t index = 0; index < stepUIs.size(); ++index)
        if (!stepUIs[index]->Complete())
            steps[index]->SetSprite(stepUIs[index]->CheckToChangeImage(slider->Value()));
}

void StepsUIController::NextStep() {
    if (++currentStep < stepUIs.size()) NextType.Raise(stepUIs[currentStep]->Type());
}

} // namespace SportClub::Gymnastics
