#include "clubs/sport_water/water/slides/ElevatorController.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

using Engine::Tween;

COMPONENT(ElevatorController, Component)

constexpr float doorTime = 0.5f;                 // s; the cabin waits as long
constexpr float wholeWay = 1, halfWay = 0.5f;    // s
constexpr float openWidth = 0.1f, shutWidth = 1; // scale of a leaf
constexpr int doorSound = 5;                     // in the rows of all doors
constexpr float doorVolume = 0.5f;

void ElevatorController::OpenDoor() { MoveDoors(openWidth, ActionsTypes::DOOR_OPEN); }
void ElevatorController::CloseDoor() { MoveDoors(shutWidth, ActionsTypes::DOOR_CLOSE); }

void ElevatorController::MoveUp() { MoveTo(upPosition, wholeWay); }
void ElevatorController::MoveMiddle() { MoveTo(middlePosition, halfWay); }
void ElevatorController::MoveDown() { MoveTo(downPosition, wholeWay); }

void ElevatorController::ComeBack() {
    Tween::KillAll(lift);
    Tween::MoveLocalY(lift, downPosition, 0);
    OpenDoor();
}

void ElevatorController::MoveDoors(float width, ActionsTypes sound) {
    for (const auto& leaf : {leftDoor, rightDoor}) Tween::ScaleX(leaf, width, doorTime);
    LocationSounds::PlayAt(*this, sound, doorSound, false, doorVolume);
}

void ElevatorController::MoveTo(float height, float seconds) {
    Tween::MoveLocalY(lift, height, seconds).Delay(doorTime);
    LocationSounds::PlayAt(*this, TakerType::ELEVATOR);
}

} // namespace Location::WaterClub
