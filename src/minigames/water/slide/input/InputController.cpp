/*
 * Hands one input source to the movement, which polls its direction, and turns its OnJump into a
 * jump if one is possible.
 */
#include "minigames/water/slide/input/InputController.h"

namespace Game::WaterSlide {

COMPONENT(InputController, Component)

void InputController::Initialize(Ref<IInputSystem> inputSystem) {
    movement->Initialize(inputSystem);
    inputSystem->OnJump.Add(this, &InputController::OnJump);
}

void InputController::OnJump() {
    if (!ignoreJumpInput && JumpCondition::IsCanJump(*jump)) jump->ActivateJump();
}

} // namespace Game::WaterSlide
