#pragma once

#include "engine/ui/Joystick.h"

namespace ZudoZizo::Snake {

/// Small children point at the lifebuoy that they want. The player's snake swims to where a finger touches
/// the water, and the joystick moves as if it were pushed.
class PointedWay : public Component {
public:
    void SetJoystick(Ref<Engine::Joystick> to) { joystick = std::move(to); }

private:
    void OnFrame() override;

    Ref<Engine::Joystick> joystick;
    bool isOnWater = false;   ///< the finger came down there
    std::optional<Vec2> goal; ///< in the world
    double turned = 0;        ///< when she has turned to it
};

} // namespace ZudoZizo::Snake
