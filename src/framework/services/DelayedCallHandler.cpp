#include "framework/services/DelayedCallHandler.h"

#include "framework/services/CoroutineHandler.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ {

static Engine::Wait WaitFor(float seconds, bool realtime) {
    return realtime ? Engine::RealSeconds(seconds) : Seconds(seconds);
}

Running DelayedCallHandler::DelayedCall(Callback<> call, float seconds, bool undestroyable) {
    return CoroutineHandler::Start(WaitFor(seconds, true), std::move(call), !undestroyable);
}

Running DelayedCallHandler::DelayedCallScaled(Callback<> call, float seconds, bool undestroyable) {
    return CoroutineHandler::Start(WaitFor(seconds, false), std::move(call), !undestroyable);
}

Running DelayedCallHandler::Invoke(Callback<> call, float seconds, bool realtime, bool undestroyable) {
    if (call.IsNone()) throw std::invalid_argument("callback");
    if (seconds < Time::Delta()) {
        NextFrameCall::Add(std::move(call));
        return {};
    }
    return CoroutineHandler::Start(WaitFor(seconds, realtime), std::move(call), !undestroyable);
}

Running DelayedCallHandler::InvokeRepeating(Callback<> call, float seconds, bool realtime,
                                            bool undestroyable) {
    if (call.IsNone()) throw std::invalid_argument("callback");
    if (!(seconds > 0)) throw std::invalid_argument("repeat_rate cannot be zero");
    return CoroutineHandler::Start(WaitFor(seconds, realtime), std::move(call), !undestroyable, true);
}

} // namespace KOZ
