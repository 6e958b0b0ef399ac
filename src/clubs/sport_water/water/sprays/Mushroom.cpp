#include "clubs/sport_water/water/sprays/Mushroom.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

using Engine::Tween;

COMPONENT(WaterMushroomController, Component, WaterOn, WaterOff)
COMPONENT(MushroomWaterActivity, FallingWaterActivity)

constexpr float tapOpen = -90;  // degrees
constexpr float tapTime = 0.2f; // s

void WaterMushroomController::WaterOn() {
    TurnTap(tapOpen);
    water->Play();
    tapOn.Raise();
    isPlaying = true;
}

void WaterMushroomController::WaterOff() {
    TurnTap(0);
    water->Stop();
    isPlaying = false;
}

void WaterMushroomController::TurnTap(float degrees) {
    Tween::KillAll(tap);
    Tween::Turn(tap, {0, 0, degrees}, tapTime);
}

void MushroomWaterActivity::Turn(bool on) {
    LocationSounds::PlayAt(*this, ActivityType::TAP);
    on ? controller->WaterOn() : controller->WaterOff();
}

} // namespace Location::WaterClub
