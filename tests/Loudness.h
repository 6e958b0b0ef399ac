#pragma once

#include "Play.h"
#include "engine/sound/SoundOutput.h"

#include <numeric>

namespace Engine {

/// Measures how loud a game is. What plays already when this is made stays unheard.
///
///     Loudness loudness(game);
///     club.Touch("Jukebox");
///     EXPECT_GT(loudness.During(2), 0.05f);
class Loudness {
public:
    explicit Loudness(Play& game) : game(game) { SoundOutput::Record(heard); }
    Loudness(const Loudness&) = delete;
    ~Loudness() { SoundOutput::Close(); }

    /// Runs for so many seconds, and gives the root mean square of the loudest 0.4 s.
    float During(double seconds) {
        heard.clear();
        game.Run(seconds);
        constexpr size_t step = SoundOutput::recordRate / 10, steps = 8; // 0.05 s of both sides, 0.4 s
        std::vector<double> squares;
        for (size_t at = 0; at + step <= heard.size(); at += step)
            squares.push_back(std::inner_product(&heard[at], &heard[at] + step, &heard[at], 0.0) /
                              double(step));
        double loudest = 0;
        for (size_t at = 0; at + steps <= squares.size(); ++at)
            loudest = std::max(loudest, std::accumulate(&squares[at], &squares[at] + steps, 0.0));
        return float(std::sqrt(loudest / steps));
    }

private:
    Play& game;
    std::vector<float> heard;
};

} // namespace Engine
