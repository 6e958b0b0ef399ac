#include "clubs/dance_draw/draw/taxi/Taxi.h"

#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(TaxiTankerController, Component)
COMPONENT(TaxiCarController, Component, CarOn, CarOff)
COMPONENT(TaxiCarActivity, SwitchActivity)
COMPONENT(TaxiTankTaker, ActivityTaker)

constexpr float tankLasts = 3;      // times as long as it takes to fill
constexpr float starterTime = 0.2f; // s until the engine is heard
constexpr int starterSound = 0, engineSound = 1;

// ---- the tank ----

void TaxiTankerController::StartFillUp(Callback<> whenFull) {
    if (!fillUp && !isTankFull) Start(fillUp, Become(true, time, std::move(whenFull)));
}

void TaxiTankerController::StartFillDown(Callback<> whenEmpty) {
    if (!fillDown && isTankFull) Start(fillDown, Become(false, time * tankLasts, std::move(whenEmpty)));
}

Steps TaxiTankerController::Become(bool full, float seconds, Callback<> then) {
    co_await Seconds(seconds);
    isTankFull = full;
    then();
}

void TaxiTankTaker::Action(Activity& target) {
    tankerController->StartFillUp({this, [this] { ResetAllActivities(); }});
    gurgle.Play(TakerType::TAXI_TANK, distanceSoundVolumeController);
}

void TaxiTankTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    tankerController->StopFillUp();
    gurgle.Stop();
}

// ---- the engine ----

void TaxiCarActivity::OnAction() {
    carController->CarOn();
    tankerController->StartFillDown({this, [this] { BreakAction(nullptr); }});
}

void TaxiCarController::CarOn() {
    animator->Trigger("Work");
    smoke->Play();
    Light(true);
    Start(delayStartSound, StartEngineSound());
}

void TaxiCarController::CarOff() {
    animator->Trigger("Stop");
    smoke->Stop();
    Light(false);
    Stop(delayStartSound);
    engine.Stop();
}

void TaxiCarController::Light(bool on) {
    light1->SetActive(on);
    light2->SetActive(on);
}

Steps TaxiCarController::StartEngineSound() {
    LocationSounds::PlayActivitySound(ActivityType::TAXI_CAR, starterSound);
    co_await Seconds(starterTime);
    engine.Play(ActivityType::TAXI_CAR, distanceSoundVolumeController, engineSound);
}

} // namespace Location::DrawClub
