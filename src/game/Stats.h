#pragma once

#include "framework/scenes/TransitionHandler.h"

#include <array>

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
    void BeginDark();
    void GoOnInTheDark();

    /// Counts times by their length, to 1 %: what a long game measures must not grow with it.
    class Times {
    public:
        void Add(double milliseconds);
        float Mean() const { return count > 0 ? float(sum / count) : 0; }
        float Highest95() const;

    private:
        std::array<int, 2048> countOfLength{};
        int count = 0;
        double sum = 0; ///< ms
    };

    std::string only;
    int frames = 0;
    double wallAtBegin = 0, threadAtBegin = 0, processAtBegin = 0, worked = 0; ///< ms
    Times workTimes, frameTimes; ///< of each frame, without and with its OpenGL calls
    int mostDrawCalls = 0;
    std::optional<double> dark; ///< ms since the screen was covered
    double longestDark = 0;
    Engine::Ref<KOZ::SceneManagement::TransitionHandler> change; ///< that covered it; none once it is over
    bool wasChanging = false;
};
