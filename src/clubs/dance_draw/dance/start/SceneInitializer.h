#pragma once

#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::RurerEdar {

/// Starts the dance club, and greets the player.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnStarted() override;
};

} // namespace Location::RurerEdar
