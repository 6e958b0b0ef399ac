#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Calls things later. Keep the handle to stop a call with `CoroutineExtensions::Kill`.
///
///     DelayedCallHandler::DelayedCall({this, &Bell::Ring}, 0.5f);
///
/// `undestroyable` calls outlive the scene, though not the owner of their callback.
class DelayedCallHandler {
public:
    /// After `seconds` of real time, also while the game is paused.
    static Running DelayedCall(Callback<> call, float seconds, bool undestroyable = true);
    /// After `seconds` of game time.
    static Running DelayedCallScaled(Callback<> call, float seconds, bool undestroyable = true);
    static void StopDelayedCall(const Running& call) { Engine::Stop(call); }

    /// After `seconds` of game time, unless it is `realtime`. When that is less than a frame, the call comes
    /// in the next frame and there is no handle. Throws when there is nothing to call.
    static Running Invoke(Callback<> call, float seconds, bool realtime = false, bool undestroyable = false);
    /// Every `seconds`, until it is stopped.
    static Running InvokeRepeating(Callback<> call, float seconds, bool realtime = false,
                                   bool undestroyable = false);
};

} // namespace KOZ
