#include "minigames/water/volleyball/input/InputSystemToMovementCommand.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(InputSystemToMovementCommand, Component)

void InputSystemToMovementCommand::PauseAndStopMovement() {
    isPaused = true;
    direction = 0;
    inputSystem->DropPlans();
    HandleMovementComplete();
}

void InputSystemToMovementCommand::HandleMovementStart() {
    if (inputSystem->Horizontal() > 0)
        characterStateMachine->Enter<RunForwardState>();
    else
        characterStateMachine->Enter<RunBackwardState>();
}

bool InputSystemToMovementCommand::MaySetOut(float horizontal) const {
    return characterStateMachine->IsIn<IdleState>() &&
           (!characterBorderCheck || characterBorderCheck->IsCanGo(horizontal));
}

void InputSystemToMovementCommand::OnFrame() {
    if (isPaused) return;
    const float horizontal = inputSystem->Horizontal();
    const bool hasChanged = std::exchange(direction, horizontal) != horizontal;
    if (horizontal == 0) {
        if (hasChanged) HandleMovementComplete();
    } else if (hasChanged || MaySetOut(horizontal)) {
        HandleMovementStart();
    }
}

} // namespace Game::WaterClub::Volleyball::Scripts
