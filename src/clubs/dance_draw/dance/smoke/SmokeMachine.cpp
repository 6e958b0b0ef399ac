#include "clubs/dance_draw/dance/smoke/SmokeMachine.h"

namespace Location::RurerEdar {

COMPONENT(SmokeMashineController, Component, On, Off)
COMPONENT(SmokeMachineIndicatorController, Component, FillUp, FillDown, StopFillDown)
COMPONENT(SmokeMachineActivity, SwitchActivity)
COMPONENT(SmokeMashineTaker, ActivityTaker)
COMPONENT(BatteryActivity, HeldItem)

constexpr float batteryLife = 10; // s

void SmokeMashineController::On() {
    smoke->Play();
    fog->Play();
}

void SmokeMashineController::Off() {
    smoke->Stop();
    fog->Stop();
}

// ---- power ----

Engine::SpriteRenderer& SmokeMachineIndicatorController::Light(int power) const {
    const std::array lights{SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3};
    return *lights.at(fullPower - power);
}

void SmokeMachineIndicatorController::ResetIndicator() {
    StopFillDown();
    powerValue = fullPower;
    for (int power = 1; power <= fullPower; ++power) Light(power).color = fullColor;
}

Steps SmokeMachineIndicatorController::FillDownIndicator(float time) {
    if (powerValue <= 0) co_return;
    const float step = time / (fullPower + 1); // one passes before the first light begins to drain
    if (powerValue == fullPower) co_await Seconds(step);
    while (powerValue > 0) {
        Light(powerValue).color = middleColor;
        co_await Seconds(step);
        Light(powerValue).color = emptyColor;
        --powerValue;
    }
    activityComponent->BreakAction(nullptr);
}

// ---- taps and batteries ----

void SmokeMachineActivity::OnAction() {
    controller->On();
    indicatorController->FillDown(batteryLife);
    hiss.Play(TakerType::SMOKE_MACHINE, distanceSoundVolumeController);
}

void SmokeMachineActivity::OnBreakAction() {
    controller->Off();
    indicatorController->StopFillDown();
    hiss.Stop();
}

void SmokeMashineTaker::Action(Activity& target) {
    if (target.activityType != ActivityType::BATTERY) return;
    indicatorController->ResetIndicator();
    BreakAction(&target);
}

const ItemRules& BatteryActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{.rows = {{{TakerType::SMOKE_MACHINE}, {LeaveAtOnce, SoundOnce}, {GoHome}},
                                          {{TakerType::PERSONAGE}, {Hang, Centre}, {GoHome}},
                                          {{}, {}, {GoHome}}},
                                 .leavesNoPlace = {GoHome}};
    return rules;
}

} // namespace Location::RurerEdar
