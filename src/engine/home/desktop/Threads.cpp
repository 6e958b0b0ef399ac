#include "engine/home/Threads.h"

#include <array>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

namespace Engine::Threads {

namespace {

class LaneThread {
public:
    ~LaneThread() {
        {
            std::lock_guard guard(lock);
            isOver = true;
        }
        hasWork.notify_one();
        if (thread.joinable()) thread.join();
    }

    void Add(std::function<bool()> step) {
        {
            std::lock_guard guard(lock);
            steps.push_back(std::move(step));
            if (!thread.joinable()) thread = std::thread(&LaneThread::Work, this);
        }
        hasWork.notify_one();
    }

private:
    void Work() {
        std::unique_lock guard(lock);
        while (!isOver) {
            if (steps.empty()) {
                hasWork.wait(guard);
                continue;
            }
            std::function<bool()> step = std::move(steps.front());
            steps.pop_front();
            guard.unlock();
            const bool goesOn = step();
            if (!goesOn) step = nullptr; // what it holds may end here
            guard.lock();
            if (goesOn) steps.push_back(std::move(step));
        }
    }

    std::mutex lock;
    std::condition_variable hasWork;
    std::deque<std::function<bool()>> steps;
    bool isOver = false;
    std::thread thread;
};

} // namespace

void GoOnLater(Lane lane, std::function<bool()> step) {
    static std::array<LaneThread, 2> lanes;
    lanes[size_t(lane)].Add(std::move(step));
}

void BetweenFrames() {}

void SideBySide(int count, const std::function<void(int)>& work) {
    std::vector<std::thread> others;
    for (int i = 1; i < count; ++i) others.emplace_back(work, i);
    work(0);
    for (std::thread& other : others) other.join();
}

} // namespace Engine::Threads
