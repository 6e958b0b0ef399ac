#include "location/core/doll/PersonageMovementController.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonageMovementController::Initialize() { ::Location::NotBuilt(); }
void PersonageMovementController::StartRandomMoving() { ::Location::NotBuilt(); }
void PersonageMovementController::StartRandomMoving(Vec3 toPoint) { ::Location::NotBuilt(); }
void PersonageMovementController::StopRandomMoving() { ::Location::NotBuilt(); }
float PersonageMovementController::StartMovingTo(Vec3 toPoint, Callback<> then) { ::Location::NotBuilt(); }
void PersonageMovementController::StopMovingTo() { ::Location::NotBuilt(); }
void PersonageMovementController::Rotate(bool toRight) { ::Location::NotBuilt(); }
void PersonageMovementController::SetOnPosition(Vec3 point) { ::Location::NotBuilt(); }
void PersonageMovementController::OnPhysicsStep() { ::Location::NotBuilt(); }
void PersonageMovementController::OnContactStay(const Engine::Contact& contact) { ::Location::NotBuilt(); }
void PersonageMovementController::OnContactExit(const Engine::Contact& contact) { ::Location::NotBuilt(); }
void PersonageMovementController::Head(Vec3 to) { ::Location::NotBuilt(); }
void PersonageMovementController::ReStartRandomMoving() { ::Location::NotBuilt(); }

} // namespace Location
