#pragma once

#include "foundation/world/PositionCalculation.h"

namespace GameResources::Other {

/// The root of a club's diamond panel. Tell it the cameras, so that diamonds fly from where they were earned.
class DiamondsAccrual : public Component {
public:
    /// The world is seen by the main camera.
    void SetMainCamera();
    /// Shows the panel.
    void SetUICamera(Ref<Engine::Camera> camera);

private:
    Ref<Game::Scripts::Common::BetweenCamerasPositionCalculation> betweenCamerasPositionCalculation;
    FIELDS(betweenCamerasPositionCalculation)
};

} // namespace GameResources::Other
