#pragma once

#include "foundation/spare/debug/Readout.h"

namespace Game::Scripts::Profiling {

/// Shows the megabytes that the game uses, and below them those that it has reserved.
class MemoryUsageProfiling : public DebugScripts::Readout {
public:
    void OnFrame() override;
};

} // namespace Game::Scripts::Profiling
