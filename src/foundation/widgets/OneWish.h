#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Components {

/// Children tap everything twice and mean it once.
class OneWish {
public:
    explicit OneWish(double pause = 0.4) : pause(pause) {}

    /// False for a tap that comes right after one that was taken.
    bool Take() {
        const double now = Time::Seen();
        if (now - taken < pause) return false;
        taken = now;
        return true;
    }

private:
    double pause; ///< s
    double taken = -pause;
};

} // namespace Game::Scripts::Components
