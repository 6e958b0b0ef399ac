#pragma once

#include "engine/draw/Particles.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/things/switches/Switches.h"

namespace Location::RurerEdar {

/// The smoke machine's clouds.
class SmokeMashineController : public Component {
public:
    void On();
    void Off();

private:
    Ref<Engine::Particles> smoke, fog;
    FIELDS(smoke, fog)
};

/// The smoke machine's power: three lights that go out one after the other.
class SmokeMachineIndicatorController : public Component {
public:
    /// The lights that are not empty.
    int PowerValue() const { return powerValue; }
    /// Full, and not draining.
    void ResetIndicator();
    void FillUp() { ResetIndicator(); }
    /// Drains what is left, then switches the machine off. `time`: the seconds that full power lasts.
    void FillDown(float time) { Start(fill, FillDownIndicator(time)); }
    /// The light that was draining starts anew next time.
    void StopFillDown() { Stop(fill); }

protected:
    void OnStarted() override { ResetIndicator(); }

private:
    static constexpr int fullPower = 3;

    Steps FillDownIndicator(float time);
    /// The one that drains at this power.
    Engine::SpriteRenderer& Light(int power) const;

    Ref<StationaryActivity> activityComponent;
    Ref<Engine::SpriteRenderer> SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3; ///< 1 is first
    Color fullColor, middleColor, emptyColor;
    Running fill;
    int powerValue = fullPower;
    FIELDS(activityComponent, SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3, fullColor,
           middleColor, emptyColor)
};

/// The smoke machine's switch; without power it is deaf.
class SmokeMachineActivity : public SwitchActivity {
public:
    bool IsCanUsed() const override { return indicatorController->PowerValue() > 0; }
    void OnAction() override;
    void OnBreakAction() override;

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it smokes silently
    Ref<SmokeMashineController> controller;
    Ref<SmokeMachineIndicatorController> indicatorController;
    LoopSound hiss;
    FIELDS(distanceSoundVolumeController, controller, indicatorController)
};

/// The smoke machine as a place for a battery, which it takes only when it is empty.
class SmokeMashineTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return indicatorController->PowerValue() <= 0; }
    void Action(Activity& target) override;

private:
    Ref<SmokeMachineIndicatorController> indicatorController;
    FIELDS(indicatorController)
};

/// Fills the smoke machine and flies home, as often as it is needed. Dolls can hold it.
class BatteryActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::RurerEdar
