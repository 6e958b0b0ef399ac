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

    /// For what can be wished again and again: a double tap is one wish, but who taps on means each.
    bool TakeOfMany() {
        const double now = Time::Seen(), since = now - std::exchange(taken, now);
        taps = since < 1.25 * pause ? taps + 1 : 1; // nobody taps evenly
        return taps != 2 || since >= pause;
    }

private:
    double pause; ///< s
    double taken = -pause;
    int taps = 0; ///< of many, in a row
};

} // namespace Game::Scripts::Components
