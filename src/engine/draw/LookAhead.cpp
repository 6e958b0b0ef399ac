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
std::deque<std::weak_ptr<Picture>> wanted, foreseen;
std::vector<std::shared_ptr<Picture>> held; ///< of the foreseen ones, by the main thread
std::thread worker;

void Work() {
    std::unique_lock guard(lock);
    while (LookAhead::isOn) {
        auto& next = wanted.empty() ? foreseen : wanted;
        if (next.empty()) {
            hasWork.wait(guard);
            continue;
        }
        std::shared_ptr<Picture> picture = next.front().lock();
        next.pop_front();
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
        foreseen.clear();
    }
    hasWork.notify_one();
    worker.join();
    held.clear();
}

void LookAhead::Want(Picture& picture) {
    {
        std::lock_guard guard(lock);
        wanted.push_back(picture.weak_from_this());
    }
    hasWork.notify_one();
}

void LookAhead::Foresee(std::vector<std::shared_ptr<Picture>> pictures) {
    if (!isOn) return;
    {
        std::lock_guard guard(lock);
        foreseen.assign(pictures.begin(), pictures.end());
    }
    hasWork.notify_one();
    held = std::move(pictures);
}

bool LookAhead::IsForeseen(const Picture& picture) {
    return std::ranges::any_of(held, [&](const auto& one) { return one.get() == &picture; });
}

} // namespace Engine
