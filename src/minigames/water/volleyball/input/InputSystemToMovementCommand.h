#pragma once

#include "minigames/water/volleyball/dolls/CharacterBorderCheck.h"
#include "minigames/water/volleyball/input/InputSystems.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// During a rally, turns a doll's input into her movement states.
class InputSystemToMovementCommand : public Component {
public:
    void Initialize(Ref<IInputSystem> input) { inputSystem = input; }
    /// What is held already counts from the next frame on.
    void Enable() { isPaused = false; }
    void PauseAndStopMovement();
    void HandleMovementStart();
    void HandleMovementComplete() { characterStateMachine->Enter<IdleState>(); }

    void OnFrame() override;

private:
    /// She stands, but not because a border has stopped her: there she would only start over her idle move.
    bool MaySetOut(float horizontal) const;

    Ref<IInputSystem> inputSystem;
    Ref<CharacterStateMachine> characterStateMachine;
    Ref<CharacterBorderCheck> characterBorderCheck; ///< the opponent has none
    float direction = 0;                            ///< in the frame before
    /// It isn't switched off meanwhile: once it is on again, its turn in a frame would come after her
    /// skeleton's, and each run would begin a frame late.
    bool isPaused = true;
    FIELDS(characterStateMachine, characterBorderCheck)
};

} // namespace Game::WaterClub::Volleyball::Scripts
