#pragma once

#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

namespace FreePainting {

/// A stroke of stamps, one for each move of the finger.
class PaintingSpray : public PaintingInstrumentBase {
public:
    void TouchHolder_OnMoved(Vec2 point) override;
    void TouchHolder_OnTapped(Vec2 point) override;
    void TouchHolder_OnEnded(Vec2 point) override;
    bool IsSticker() const override { return false; }
    /// Stamps at a point of the world, unless that lies beside the paper.
    void Draw(Vec2 point);

    FIELDS(srcSprayObj)

private:
    Ref<Object> srcSprayObj; ///< one stamp, with a sprite on or below it
};

} // namespace FreePainting
