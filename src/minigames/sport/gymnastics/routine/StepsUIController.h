#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "minigames/sport/gymnastics/GymnasticType.h"

namespace SportClub::Gymnastics {

/// A step's entry in the strip.
class StepUI {
public:
    StepUI(GymnasticType type, Ref<Engine::Sprite> defaultSprite, Ref<Engine::Sprite> doneSprite,
           float timeToChange = 0, bool complete = false)
        : type(type), defaultSprite(defaultSprite), doneSprite(doneSprite), timeToChange(timeToChange),
          complete(complete) {}

    Event<> Completed;

    GymnasticType Type() const { return type; }
    bool Complete() const { return complete; }
    /// The bar's value at which it is done.
    void SetTime(float time) { timeToChange = time; }
    void Deactivate() { complete = false; }
    Ref<Engine::Sprite> GetDefaultSprite() const { return defaultSprite; }
    Ref<Engine::Sprite> GetActiveSprite() const { return doneSprite; }
    /// The done sprite in the one call that completes it, else the default one.
    Ref<Engine::Sprite> CheckToChangeImage(float value);

private:
    GymnasticType type;
    Ref<Engine::Sprite> defaultSprite, doneSprite;
    float timeToChange;
    bool complete;
};

/// The icons along the bar. A routine has as many steps as there are images here.
class StepsUIController : public Component {
public:
    Event<GymnasticType> NextType; ///< a step is done, and this one follows

    int StepCount() const { return int(steps.size()); }
    void Initialize(std::vector<std::unique_ptr<StepUI>> routine);
    /// The scene binds the slider's changes to it.
    void Check();
    void NextStep();

protected:
    void OnHidden() override { links.Drop(); }

private:
    Ref<Engine::Slider> slider;
    std::vector<Ref<Engine::Image>> steps;
    float sliderOffset = 0.02f; ///< a step is done this much before its mark
    std::vector<std::unique_ptr<StepUI>> stepUIs;
    size_t currentStep = 0;
    Connections links;
    FIELDS(slider, steps, sliderOffset)
};

} // namespace SportClub::Gymnastics
