/*
 * Answers a drop by marking the slot as taken and showing its image, whatever the event carries.
 */
#include "minigames/drawing_art/barber_puzzle/PuzzlePartDropHandler.h"

namespace Barber {

COMPONENT(PuzzleDroppedPart, Component, ActivateImage)
COMPONENT(PuzzlePartDropHandler, ItemDropHandler)

void PuzzlePartDropHandler::OnDrop(Engine::PointerEvent& event) {
    occuped = true;
    puzzlePartController->ActivateImage();
}

} // namespace Barber
