#pragma once

#include <string>
#include <vector>

/// All scenes that a player can reach, each for the same time, round and round.
class Tour {
public:
    /// Begins with `first`, if that is one of them.
    Tour(double secondsEach, const std::string& first);

    const std::string& SceneAt(double seconds) const { return scenes[StopAt(seconds) % scenes.size()]; }
    /// Those that are complete.
    int RoundsAt(double seconds) const { return int(StopAt(seconds) / scenes.size()); }

private:
    size_t StopAt(double seconds) const { return size_t(seconds / secondsEach); }

    double secondsEach;
    std::vector<std::string> scenes;
};
