#pragma once

#include "foundation/widgets/drags/ItemDropHandler.h"

namespace Barber {

/// A slot of the picture.
class PuzzleDroppedPart : public Component {
public:
    void ActivateImage() { image->SetActive(true); }

private:
    Ref<Object> image; ///< hidden until a part is dropped
    FIELDS(image)
};

/// Fills its slot with whatever is dropped on it. It needs a collider, by which the part finds it.
class PuzzlePartDropHandler : public ItemDropHandler {
public:
    void OnDrop(Engine::PointerEvent& event) override;

private:
    Ref<PuzzleDroppedPart> puzzlePartController;
    FIELDS(puzzlePartController)
};

} // namespace Barber
