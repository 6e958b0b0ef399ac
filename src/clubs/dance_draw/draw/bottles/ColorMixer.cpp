#include "clubs/dance_draw/draw/bottles/ColorMixer.h"

#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(ColorMixerMachineController, ABottleFiller)
COMPONENT(ColorMixerMachineActivity, StationaryActivity)
COMPONENT(ColorBoxMixMachineTaker, ActivityTaker)

// ---- the machine ----

void ColorMixerMachineController::Pour() {
    MixColors();
    MachineOn(true);
    Fill(mixedColor);
}

void ColorMixerMachineController::MachineOn(bool on) {
    if (on) LocationSounds::PlayTakerSound(TakerType::COLORMIXER_MACHINE);
    ShowStream(on, ActionsTypes::POURING);
}

void ColorMixerMachineController::OnBottleChanged() {
    MachineOn(false);
    LightOn(IsHasBottle());
}

// ---- the button ----

void ColorMixerMachineActivity::OnShown() {
    StationaryActivity::OnShown();
    EmptyBottleActivity::startBottleDrag.Add(&links, [this](bool isFull) {
        if (!isFull && !controller->IsHasBottle()) controller->HintOn(true);
    });
    EmptyBottleActivity::endBottleDrag.Add(&links, [this] { controller->HintOn(false); });
}

void ColorMixerMachineActivity::OnHidden() {
    StationaryActivity::OnHidden();
    links.Drop();
}

void ColorMixerMachineActivity::Action(ActivityTaker* place) {
    if (!controller->CanFill()) return;
    StationaryActivity::Action(place);
    controller->Pour();
    Start(delayStopRoutine, StopSoon());
}

void ColorMixerMachineActivity::BreakAction(ActivityTaker*) {
    Engine::Stop(delayStopRoutine);
    SwitchOff();
}

Steps ColorMixerMachineActivity::StopSoon() {
    co_await Seconds(ABottleFiller::pourTime);
    SwitchOff();
}

void ColorMixerMachineActivity::SwitchOff() {
    StationaryActivity::BreakAction(nullptr);
    controller->MachineOn(false);
}

// ---- a box ----

void ColorBoxMixMachineTaker::Action(Activity& target) {
    const auto bottle = target.Get<IBottleController>();
    if (!bottle) return;
    if (colorMixerBoxType == ColorMixerBoxType::LEFT)
        colorMixerMachineController->SetLeftBoxColor(bottle->PaintColor());
    else
        colorMixerMachineController->SetRightBoxColor(bottle->PaintColor());
}

} // namespace Location::DrawClub
