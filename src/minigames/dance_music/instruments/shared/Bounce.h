#pragma once

#include "engine/Engine.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Small fingers bounce: what is switched on by the first touch must not be off again by the second.
class Bounce {
public:
    /// Whether this press follows the last one so closely that both are meant as one.
    bool IsEcho() {
        const double now = Time::Now();
        return now - std::exchange(lastPress, now) < moment;
    }

private:
    static constexpr double moment = 0.4; // s
    double lastPress = -moment;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
