#include "minigames/water/volleyball/input/EnemyMovementController.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(EnemyMovementController, Component)

void EnemyMovementController::OnPhysicsStep() {
    if (course && course->IsOver(distanceDifference)) course.reset();
}

} // namespace Game::WaterClub::Volleyball::Scripts
