/*
 * Shares one step function between a thread lane and whoever calls Finish, under a mutex so that
 * steps never overlap.
 */
#include "engine/device/Calculation.h"

#include <atomic>
#include <mutex>

namespace Engine {

struct Calculation::Work {
    std::mutex turn; ///< held during a step
    std::function<bool()> step;
    std::atomic<bool> isDone = false;

    bool GoOn() {
        std::lock_guard guard(turn);
        // The check comes first because End empties `step`, and calling an empty function throws.
        if (!isDone && !step()) End();
        return !isDone;
    }
    void End() {
        step = nullptr;
        isDone = true;
    }
};

Calculation::Calculation(Threads::Lane lane, std::function<bool()> step) : work(std::make_shared<Work>()) {
    work->step = std::move(step);
    Threads::GoOnLater(lane, [work = work] { return work->GoOn(); });
}

Calculation::~Calculation() {
    // Waits out a running step; the lane's copy of `work` keeps the state alive and then finds it
    // done.
    std::lock_guard guard(work->turn);
    work->End();
}

bool Calculation::IsDone() const { return work->isDone; }

void Calculation::Finish() {
    while (work->GoOn()) {}
}

} // namespace Engine
