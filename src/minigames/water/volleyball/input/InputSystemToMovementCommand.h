#pragma once

#include "minigames/water/volleyball/dolls/MovementStates.h"
#include "minigames/water/volleyball/input/InputSystems.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// While it is enabled, turns a doll's input into her movement states.
class InputSystemToMovementCommand : public Component {
public:
    void Initialize(Ref<IInputSystem> input) { inputSystem = input; }
    /// What is held already counts from the next frame on.
    void Enable() { SetEnabled(true); }
    void PauseAndStopMovement();
    void HandleMovementStart();
    void HandleMovementComplete() { characterStateMachine->Enter<IdleState>(); }

    void OnFrame() override;

private:
    Ref<CharacterStateMachine> characterStateMachine;
    Ref<IInputSystem> inputSystem;
    float direction = 0; ///< in the frame before
    FIELDS(characterStateMachine)
};

} // namespace Game::WaterClub::Volleyball::Scripts
