/*
 * Ends the drag of a part: after the base handler has done its share, the colliders under the
 * finger are searched, and the first with a drop handler takes the part out of the list. With none
 * there, the part stays active.
 */
#include "minigames/drawing_art/barber_puzzle/PuzzlePartDragHandler.h"

#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"
#include "minigames/drawing_art/barber_puzzle/PuzzlePartDropHandler.h"

namespace Barber {

COMPONENT(PuzzleDraggedPart, Component, DisablePart)
COMPONENT(PuzzlePartDragHandler, DragDropInScroll::DragHandler)

void PuzzlePartDragHandler::OnEndDrag() {
    DragHandler::OnEndDrag();
    CheckHit();
}

void PuzzlePartDragHandler::CheckHit() {
    for (const auto& hit : Engine::Physics::At(FingerInWorld())) {
        if (!hit->Get<PuzzlePartDropHandler>()) continue;
        Log::Message("OnTaker");
        puzzlePartController->DisablePart();
        return;
    }
}

} // namespace Barber
