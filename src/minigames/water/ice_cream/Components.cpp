/*
 * Sorts the component classes of the ice cream game into four lists, for the game, the recipe, the
 * steps and the tools, and runs them all from one global function.
 */
#include "engine/objects/Class.h"

namespace IceCream {
COMPONENT_LIST(RegisterGame, SceneInitializer, GameStateController, ClientController, ClientDropController,
               FinalResultChecker)
COMPONENT_LIST(RegisterRecipe, AssemblyPartData, IceCreamGenerator, ClientWishController, StandController,
               StandDropController, StandCollisionChecker, BallTarget, BallShadow)
COMPONENT_LIST(RegisterSteps, AssemblyController, AGamePartController, GeneralGamePartController,
               BottleGamePartController, GamePartsActivator, FingerHelper, NextPartHint)
COMPONENT_LIST(RegisterTools, AAssemblyPart, TrayAssemblyPart, BottleAssemblyPart, TrayDragController,
               BottleDragController, IceCreamDragController, SpoonController, SpoonDragController,
               IceCreamHolderController, IceCreamHolderCollisionChecker)
} // namespace IceCream

// Stands outside the namespace, so a caller needs this one name and none of the four lists.
void RegisterMinigamesWaterIceCream() {
    IceCream::RegisterGame();
    IceCream::RegisterRecipe();
    IceCream::RegisterSteps();
    IceCream::RegisterTools();
}
