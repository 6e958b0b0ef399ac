/*
 * Runs a doll to a given point with the ordinary run states, and watches in each physics step
 * whether she has arrived.
 */
#include "minigames/water/volleyball/dolls/PositionReset.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(PositionReset, Component)

void PositionReset::EnableReset(const Transform& target) {
    course.emplace(*transform, target);
    // With sign -1 she faces right: starting on the right of her place, Side() is 1, the product
    // -1, and she runs backward.
    if (course->Side() * float(sign) < 0)
        characterStateMachine->Enter<RunBackwardState>();
    else
        characterStateMachine->Enter<RunForwardState>();
    SetEnabled(true);
}

void PositionReset::OnPhysicsStep() {
    if (!course || !course->IsOver(distanceDifference)) return;
    SetEnabled(false);
    characterStateMachine->Enter<IdleState>();
}

} // namespace Game::WaterClub::Volleyball::Scripts
