#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Turns its object all the time, also while the game is paused.
class EndlessRotation : public Component {
public:
    Vec3 current_speed{0, 0, 1}; ///< degrees for each frame at 60 frames a second

    void OnFrame() override { transform->Rotate(current_speed * (Time::RealDelta() * 60)); }

    FIELDS(current_speed)
};

} // namespace KOZ
