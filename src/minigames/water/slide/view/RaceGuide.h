#pragma once

#include "engine/ui/Joystick.h"
#include "metagame/Names.h"
#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"

namespace Game::WaterSlide {

/// Who only drifts along sees a hand that pushes the stick towards the next diamonds, and taps the jump
/// button before an obstacle.
class RaceGuide : public Component {
public:
    /// From the start of the race on.
    void Guide(Ref<Rigidbody2DVelocityMovement> racer);

private:
    IdleHint::Move Choose();
    IdleHint::Move Steering() const;
    bool IsObstacleAhead() const;
    /// The nearest diamond that she will miss; none when there is none in view. Where the slide crosses
    /// itself, only those on her own level count.
    Ref<Transform> DiamondBeside() const;
    Ref<Transform> ArrowTowards(Vec2 point) const;

    Ref<IdleHint> hint;
    Ref<Engine::Joystick> joystick;
    std::vector<Ref<Transform>> arrows; ///< of the stick, to push it to
    Ref<Engine::Button> jumpButton;
    FIELDS(hint, joystick, arrows, jumpButton)

    Ref<Rigidbody2DVelocityMovement> racer;
    double nextChange = 0; ///< of what the hand shows, unless an obstacle comes
};

} // namespace Game::WaterSlide
