#include "framework/services/NextFrameCall.h"

#include "engine/device/MainThread.h"
#include "engine/device/Preferences.h"

#include <mutex>

namespace KOZ {

namespace {

std::mutex lock; ///< of `waiting`
std::vector<Callback<>> waiting;

bool Waits(const Callback<>& call) {
    return std::find(waiting.begin(), waiting.end(), call) != waiting.end();
}

void RunAll() {
    std::vector<Callback<>> due;
    {
        std::lock_guard hold(lock);
        due.swap(waiting);
    }
    for (const Callback<>& call : due) {
        try {
            call.CallOpenly();
        } catch (...) { Log::Exception(std::current_exception(), "NextFrameCall"); }
    }
}

void Queue(Callback<> call, bool onlyOnce) {
    if (call.IsNone()) return Log::Error("NextFrameCall Please remove call to empty Action");
    std::lock_guard hold(lock);
    if (onlyOnce && Waits(call)) return;
    if (waiting.empty()) Engine::MainThread::Post(RunAll);
    waiting.push_back(std::move(call));
}

} // namespace

void NextFrameCall::Add(Callback<> call) { Queue(std::move(call), false); }
void NextFrameCall::AddOneTimeCall(Callback<> call) { Queue(std::move(call), true); }

bool NextFrameCall::Contains(const Callback<>& call) {
    std::lock_guard hold(lock);
    return Waits(call);
}

void NextFrameCall::SavePrefs() { AddOneTimeCall(&Engine::Preferences::Flush); }

} // namespace KOZ
