/*
 * Gathers the effect components in one list for each namespace. RegisterEffects calls all three,
 * so a further list needs its call there too.
 */
#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterAmbience, SkyDrifters, CloudsControler, BallonsController, TrailRendererLocal)

namespace CameraView {
COMPONENT_LIST(RegisterFilters, CRTPostProcess)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterAnimatorCalls, PlayAnimatorState)
}

void RegisterEffects() {
    RegisterAmbience();
    CameraView::RegisterFilters();
    Game::Scripts::Common::RegisterAnimatorCalls();
}
