#pragma once

#include <atomic>
#include <ctime>

namespace Engine {

/// How long a frame was busy with one kind of work, for whoever measures frames. It counts while it lives:
/// processor time, so that a busy machine changes little. Of threads that work side by side while the frame
/// waits, the longest counts.
class BusyTime {
public:
    enum Kind { Pictures, Sounds, kinds };

    explicit BusyTime(Kind kind) : kind(kind) {}
    ~BusyTime() { sums[kind] += Now() - start; }
    BusyTime(const BusyTime&) = delete;

    /// What another thread took longer than this one, which waited for it.
    static void Add(Kind kind, double milliseconds) { sums[kind] += milliseconds; }
    /// Milliseconds since the program began.
    static double Of(Kind kind) { return sums[kind]; }
    /// Of this thread, whatever it did.
    static double Now() {
        timespec now{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
        return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
    }

private:
    Kind kind;
    double start = Now();
    static inline std::atomic<double> sums[kinds]{};
};

} // namespace Engine
