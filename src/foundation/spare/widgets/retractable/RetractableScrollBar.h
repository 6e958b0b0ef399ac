#pragma once

#include "engine/ui/Image.h"
#include "foundation/widgets/retractable/RetractableBase.h"

namespace Additions::RetractableUI {

/// A bar that fills up, with a picture of what for. Amounts are parts of the whole, 0 to 1.
class RetractableScrollBar : public RetractableBase {
public:
    Event<> OnFillingBar; ///< a change has ended, and it is full

    void SetIcon(Ref<Engine::Sprite> sprite) { icon->SetSprite(sprite); }
    void SetProgress(float amount, float time, Callback<> completed = {});
    /// Counted from what is seen now.
    void AddProgress(float amount, float time, Callback<> completed = {});

    FIELDS(fill, icon, OnFillingBar)

private:
    Ref<Engine::Image> fill, icon;
};

/// One step of a bar: its icon grows when the step is reached, and shrinks when it is lost.
class StepProgress : public Component {
public:
    void Init(float seconds, Engine::Ease showEase, Engine::Ease hideEase);
    /// Nothing happens when it is so already. No sprite: the one that it had at first.
    void Increase(Ref<Engine::Sprite> sprite) { Change(true, sprite); }
    void Decrease(Ref<Engine::Sprite> sprite) { Change(false, sprite); }

    FIELDS(icon)

private:
    void Change(bool reached, Ref<Engine::Sprite> sprite);

    Ref<Engine::Image> icon;
    Ref<Engine::Sprite> defaultSprite;
    float duration = 0; // s
    Engine::Ease show{}, hide{};
    bool isReached = false;
};

/// A bar with a row of steps, which are copies of one; a layout beside it places them.
class StepByStepProgrgessBar : public RetractableScrollBar {
public:
    /// By so many percent, also back. The sprites are for the steps that are reached and lost.
    void ChangeProgress(int progress, Ref<Engine::Sprite> increase = {}, Ref<Engine::Sprite> decrease = {});
    /// By so many steps, in whole percent: of three steps one is 33.
    void ChangeStepProgress(int step, Ref<Engine::Sprite> increase = {}, Ref<Engine::Sprite> decrease = {});
    void Reset() { ChangeProgress(-whole); }
    /// Changes the steps alone.
    void CountProgressProcent(int progress, Ref<Engine::Sprite> increase, Ref<Engine::Sprite> decrease);

    const std::vector<Ref<StepProgress>>& Steps() const { return steps; }

    FIELDS(stepPregab, amount, durationAnimation, show, hide)

protected:
    void OnCreated() override;

private:
    static constexpr int whole = 100; // percent

    Ref<StepProgress> stepPregab;
    int amount = 0;
    float durationAnimation = 0.3f; ///< s for a step to grow or shrink
    Engine::Ease show = Engine::Ease::OutBack, hide = Engine::Ease::InBack;
    std::vector<Ref<StepProgress>> steps;
    int currentProgress = 0; // percent
};

} // namespace Additions::RetractableUI
