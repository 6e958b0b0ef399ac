#pragma once

#include "foundation/widgets/drags/DragHandler.h"

namespace Barber {

/// A part of the picture, in the list.
class PuzzleDraggedPart : public Component {
public:
    void DisablePart() { object->SetActive(false); }
};

/// Takes a part out of the list. Let go over any slot, also a filled one, it is used up.
class PuzzlePartDragHandler : public DragDropInScroll::DragHandler {
public:
    void OnEndDrag() override;
    /// Looks for a slot's collider under the finger.
    void CheckHit();

private:
    Ref<PuzzleDraggedPart> puzzlePartController;
    FIELDS(puzzlePartController)
};

} // namespace Barber
