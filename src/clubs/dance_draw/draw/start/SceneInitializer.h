#pragma once

#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::DrawClub {

/// Starts the draw club, and greets the player.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnStarted() override;
};

} // namespace Location::DrawClub
