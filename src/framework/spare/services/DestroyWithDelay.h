#pragma once

#include "engine/Engine.h"

namespace KOZ::Utility {

/// Removes its object some time after its start.
class DestroyWithDelay : public Component {
public:
    float seconds = 3;

    void OnStarted() override { Engine::Destroy(object, seconds); }

    FIELDS(seconds)
};

} // namespace KOZ::Utility
