#pragma once

#include "framework/services/NextFrameCall.h"

namespace KOZ {

/// The way of other threads into the next frame.
class MainThreadDispatcher : public NextFrameCall {
public:
    /// As `Add`, from any thread. It may hold plain values, but no `Ref` and no `Callback`.
    static void Enqueue(std::function<void()> call);
};

} // namespace KOZ
