/*
 * Registers the controllers of the counter's tools, and switches a bottle's second collider
 * together with its main one.
 */
#include "minigames/water/ice_cream/steps/GamePartControllers.h"

namespace IceCream {

COMPONENT(AGamePartController, Component)
COMPONENT(GeneralGamePartController, AGamePartController)
COMPONENT(BottleGamePartController, GeneralGamePartController)

void BottleGamePartController::SetUsable(bool on) {
    GeneralGamePartController::SetUsable(on);
    triggerCollider->SetEnabled(on);
}

} // namespace IceCream
