#include "framework/services/NextFrameCall.h"

#include "engine/device/MainThread.h"
#include "engine/device/Preferences.h"
#include "framework/services/MainThreadDispatcher.h"

#include <mutex>

namespace KOZ {

namespace {

std::mutex lock; ///< of `waiting`
std::vector<Callback<>> waiting;

bool Waits(const Callback<>& call) {
    return std::find(waiting.begin(), waiting.end(), call) != waiting.end();
}

void Run(const std::function<void()>& call) {
    try {
        call();
    } catch (...) { Log::Exception(std::current_exception(), "NextFrameCall"); }
}

void Refuse() { Log::Error("NextFrameCall Please remove call to empty Action"); }

void RunAll() {
    std::vector<Callback<>> due;
    {
        std::lock_guard hold(lock);
        due.swap(waiting);
    }
    for (const Callback<>& call : due) Run([&] { call.CallOpenly(); });
}

void Queue(Callback<> call, bool onlyOnce) {
    if (call.IsNone()) return Refuse();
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

void MainThreadDispatcher::Enqueue(std::function<void()> call) {
    if (!call) return Refuse();
    Engine::MainThread::Post([call = std::move(call)] { Run(call); });
}

} // namespace KOZ
