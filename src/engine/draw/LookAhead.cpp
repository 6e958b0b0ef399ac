#include "engine/draw/LookAhead.h"

#include "engine/device/MainThread.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace Engine {

namespace {

std::mutex lock;
std::condition_variable hasWork;
std::deque<std::weak_ptr<Picture>> wanted;
std::thread worker;

void Work() {
    std::unique_lock guard(lock);
    while (LookAhead::isOn) {
        if (wanted.empty()) {
            hasWork.wait(guard);
            continue;
        }
        std::shared_ptr<Picture> picture = wanted.front().lock();
        wanted.pop_front();
        guard.unlock();
        if (picture) picture->Prepare();
        MainThread::Post([held = std::move(picture)] {}); // only there may pictures end
        guard.lock();
    }
}

} // namespace

void LookAhead::Start() {
    if (isOn) return;
    isOn = true;
    worker = std::thread(Work);
}

void LookAhead::Stop() {
    if (!isOn) return;
    {
        std::lock_guard guard(lock);
        isOn = false;
        wanted.clear();
    }
    hasWork.notify_one();
    worker.join();
}

void LookAhead::Want(Picture& picture) {
    {
        std::lock_guard guard(lock);
        wanted.push_back(picture.weak_from_this());
    }
    hasWork.notify_one();
}

} // namespace Engine
