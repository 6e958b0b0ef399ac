#pragma once

#include "engine/Engine.h"

/// What `--stats` measures and prints. Work is processor time, so that a busy machine changes little.
class Stats : public Engine::Tracked {
public:
    /// Frames that belong to another scene than `only` are not measured, unless that is empty.
    explicit Stats(std::string only);

    // In each frame, in this order.
    void BeginFrame();
    void EndWork();
    void EndFrame();

    void Print() const;
    /// The memory now, after a round of a tour.
    static void PrintRound(int round);

private:
    void BeginDark() { dark = 0; }
    void GoOnInTheDark();

    std::string only;
    int frames = 0;
    double wallAtBegin = 0, threadAtBegin = 0, processAtBegin = 0, worked = 0; ///< ms
    std::vector<float> workTimes, frameTimes; ///< ms of each frame, without and with its OpenGL calls
    int mostDrawCalls = 0;
    std::optional<double> dark; ///< ms since the screen was covered
    double longestDark = 0;
    bool wasLoading = false;
};
