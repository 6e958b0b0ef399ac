#include "engine/objects/Class.h"

namespace ColorsInOrder {
COMPONENT_LIST(RegisterColorsInOrder, FinalSceneController, Puzzle, FinalParticleEffect, FieldController,
               FieldShower, GameStateController2, BottleController, BottleMovementController,
               BottlesLiningUpController, GameStateController, CameraMovementController)
}

void RegisterMinigamesDrawingArtColoursInOrder() { ColorsInOrder::RegisterColorsInOrder(); }
