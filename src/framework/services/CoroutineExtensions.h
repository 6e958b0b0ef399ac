#pragma once

#include "framework/services/CoroutineHandler.h"

namespace KOZ {

/// What can be done with running steps and calls that wait.
class CoroutineExtensions {
public:
    /// Stops it; none is ignored.
    static void Kill(const Running& running) { Engine::Stop(running); }
    /// Calls once `target` has run to its end, for none a frame later; never when it is stopped before.
    static Running OnComplete(Running target, Callback<> complete, bool bindOnScene = true);
};

} // namespace KOZ
