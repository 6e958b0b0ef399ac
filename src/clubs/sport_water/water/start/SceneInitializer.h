#pragma once

#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::WaterClub {

/// Starts the water club, and greets the player.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnStarted() override;
};

} // namespace Location::WaterClub
