#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Components {

/// For what a child, or a game, can make flash again and again: more than three flashes a second can bring on
/// a fit in some children.
class FlashLimit {
public:
    explicit FlashLimit(size_t mostInASecond = 3) : latest(mostInASecond, -1) {}

    /// False for one that would be too many.
    bool Take() {
        const double now = Time::Seen();
        if (now - latest.front() < 1) return false;
        latest.erase(latest.begin());
        latest.push_back(now);
        return true;
    }

private:
    std::vector<double> latest; ///< when they were, the oldest first
};

} // namespace Game::Scripts::Components
