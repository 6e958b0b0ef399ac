#include "minigames/drawing_art/barber_puzzle/PuzzlePartDragHandler.h"

#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "minigames/drawing_art/barber_puzzle/PuzzlePartDropHandler.h"

namespace Barber {

COMPONENT(PuzzleDraggedPart, Component, DisablePart)
COMPONENT(PuzzlePartDragHandler, DragDropInScroll::DragHandler)

void PuzzlePartDragHandler::OnEndDrag() {
    DragHandler::OnEndDrag();
    CheckHit();
}

void PuzzlePartDragHandler::CheckHit() {
    const Vec3 point = Engine::Camera::Main()->ScreenToWorld(Engine::FirstFinger::Position());
    for (const auto& hit : Engine::Physics::At(point)) {
        if (!hit->Get<PuzzlePartDropHandler>()) continue;
        Log::Message("OnTaker");
        puzzlePartController->DisablePart();
        return;
    }
}

} // namespace Barber
