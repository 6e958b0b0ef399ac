/*
 * Ends a run in the physics step that finds the doll at or past the border she is heading for.
 */
#include "minigames/water/volleyball/dolls/CharacterBorderCheck.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(CharacterBorderCheck, Component)

void CharacterBorderCheck::OnPhysicsStep() {
    // Each direction asks only its own border, so she can still run away from the other.
    if ((characterStateMachine->IsIn<RunBackwardState>() && !IsCanGoBackward()) ||
        (characterStateMachine->IsIn<RunForwardState>() && !IsCanGoForward()))
        characterStateMachine->Enter<IdleState>();
}

} // namespace Game::WaterClub::Volleyball::Scripts
