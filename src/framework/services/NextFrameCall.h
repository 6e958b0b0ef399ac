#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Calls things at the start of the next frame. What is added meanwhile waits for the frame after.
///
/// Other threads may add plain functions; for anything more they have `MainThreadDispatcher`, since
/// callbacks with an owner can only be made and copied on the main thread.
class NextFrameCall {
public:
    static void Add(Callback<> call);
    /// Unless an equal one waits already.
    static void AddOneTimeCall(Callback<> call);
    static bool Contains(const Callback<>& call);

    /// Writes what was saved to the device, once for all that ask in this frame.
    static void SavePrefs();
};

} // namespace KOZ
