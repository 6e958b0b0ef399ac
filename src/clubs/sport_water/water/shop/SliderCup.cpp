#include "clubs/sport_water/water/shop/SliderCup.h"

#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(SliderCupController, Component, Up, Down)
COMPONENT(SliderCupActivity, StationaryActivity)

constexpr float openHeight = 3.47f;
constexpr float slideTime = 0.2f; // s
constexpr int doorSound = 1;

void SliderCupController::Up() {
    LocationSounds::PlayActionSound(ActionsTypes::DOOR_OPEN, doorSound);
    if (isOpened || sliding) return;
    isOpened = true;
    SlideTo(openHeight);
}

void SliderCupController::Down() {
    LocationSounds::PlayActionSound(ActionsTypes::DOOR_CLOSE, doorSound);
    if (std::exchange(isOpened, false)) SlideTo(0);
}

void SliderCupController::SlideTo(float height) {
    sliding.Kill();
    sliding = Engine::Tween::MoveLocalY(cup, height, slideTime);
}

void SliderCupActivity::Action(ActivityTaker*) {
    if (controller->IsOpened())
        controller->Down();
    else
        controller->Up();
}

} // namespace Location::WaterClub
