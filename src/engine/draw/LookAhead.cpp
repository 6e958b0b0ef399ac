#include "engine/draw/LookAhead.h"

#include "engine/device/Calculation.h"
#include "engine/device/MainThread.h"

#include <deque>
#include <mutex>

namespace Engine {

namespace {

std::mutex lock;
std::deque<std::weak_ptr<Picture>> wanted, foreseen;
std::vector<std::shared_ptr<Picture>> held; ///< of the foreseen ones, by the main thread
bool isAtWork = false;
std::optional<Calculation> preparing;

/// False when there was none.
bool PrepareNext() {
    std::shared_ptr<Picture> picture;
    {
        std::lock_guard guard(lock);
        auto& next = wanted.empty() ? foreseen : wanted;
        if (next.empty()) return isAtWork = false;
        picture = next.front().lock();
        next.pop_front();
    }
    if (picture) picture->Prepare();
    MainThread::Post([held = std::move(picture)] {}); // only there may pictures end
    return true;
}

/// After there is something to do.
void GoOn() {
    {
        std::lock_guard guard(lock);
        if (std::exchange(isAtWork, true)) return;
    }
    preparing.emplace(Threads::Lane::Pictures, PrepareNext);
}

} // namespace

void LookAhead::Start() { isOn = true; }

void LookAhead::Stop() {
    if (!isOn) return;
    {
        std::lock_guard guard(lock);
        isOn = false;
        wanted.clear();
        foreseen.clear();
    }
    preparing.reset(); // waits for the picture that it is at
    isAtWork = false;
    held.clear();
}

void LookAhead::Want(Picture& picture) {
    {
        std::lock_guard guard(lock);
        wanted.push_back(picture.weak_from_this());
    }
    GoOn();
}

void LookAhead::Foresee(std::vector<std::shared_ptr<Picture>> pictures) {
    if (!isOn) return;
    {
        std::lock_guard guard(lock);
        foreseen.assign(pictures.begin(), pictures.end());
    }
    GoOn();
    held = std::move(pictures);
}

bool LookAhead::IsForeseen(const Picture& picture) {
    return std::ranges::any_of(held, [&](const auto& one) { return one.get() == &picture; });
}

} // namespace Engine
