#include "minigames/water/ice_cream/game/SceneInitializer.h"

namespace IceCream {

COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnCreated() {
    iceCreamGenerator->Initialize(*gameStateController);
    clientWishController->Initialize(*iceCreamGenerator);
    assemblyController->Initialize(*standController, *iceCreamGenerator);
    gamePartsActivator->Initialize(*assemblyController, *gameStateController, *clientWishController);
    finalResultChecker->Initialize(*gameStateController);
    nextPartHint->Initialize(*iceCreamGenerator);
}

} // namespace IceCream
