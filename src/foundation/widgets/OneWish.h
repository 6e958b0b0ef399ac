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

    /// The same, but who taps on and on means each.
    bool TakeOfMany() {
        const double now = Time::Seen();
        taps = now - taken < pause ? taps + 1 : 1;
        taken = now;
        return taps != 2;
    }

private:
    double pause; ///< s
    double taken = -pause;
    int taps = 0; ///< each soon after the last
};

} // namespace Game::Scripts::Components
