/*
 * Puts the puzzle's four component classes into one list and registers them with a single call.
 */
#include "engine/objects/Class.h"

namespace Barber {
COMPONENT_LIST(RegisterParts, PuzzleDraggedPart, PuzzleDroppedPart, PuzzlePartDragHandler,
               PuzzlePartDropHandler)
} // namespace Barber

void RegisterMinigamesDrawingArtBarberPuzzle() { Barber::RegisterParts(); }
