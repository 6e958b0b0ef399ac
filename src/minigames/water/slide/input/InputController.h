#pragma once

#include "minigames/water/slide/jump/Jump.h"
#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"

namespace Game::WaterSlide {

/// Ties a racer to whoever steers her. A jump that can't be made now is forgotten.
class InputController : public Component {
public:
    bool ignoreJumpInput = false; ///< while something holds her

    void Initialize(Ref<IInputSystem> inputSystem);

private:
    void OnJump();

    Ref<Rigidbody2DVelocityMovement> movement;
    Ref<Jump> jump;
    FIELDS(movement, jump)
};

} // namespace Game::WaterSlide
