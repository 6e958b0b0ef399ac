#pragma once

#include "engine/Engine.h"

namespace Game::Tutorial {

/// What hints have said to a child: each line comes again after pauses twice as long each time.
class HeardLines {
public:
    /// In all clubs together, and kept while she is in a game. Who touches again after a minute without a
    /// touch, or brings the program back, may be her sister, and is told anew. The former counts once in
    /// five minutes: a child may also watch her dolls for long.
    static HeardLines& InClubs();
    /// Each line may come at once, and again before long.
    void TellAnew();

    /// For each frame: whoever has said a line, it rests; a game may greet with the same. `pause` is the
    /// first one, in seconds.
    void Listen(float pause);
    /// Says it, unless it rests or somebody speaks.
    void Say(const std::string& line, float pause);

private:
    struct Line {
        float pause;     ///< s after it
        double next = 0; ///< when it may be said again
    };
    std::map<std::string, Line> lines; ///< two may take turns
};

} // namespace Game::Tutorial
