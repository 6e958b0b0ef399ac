#pragma once

#include "foundation/world/Stroke.h"
#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

namespace FreePainting {

/// A stroke of stamps, one for each move of the finger, and more along the way when it is quick.
class PaintingSpray : public PaintingInstrumentBase {
public:
    void TouchHolder_OnMoved(Vec2 point) override;
    void TouchHolder_OnTapped(Vec2 point) override;
    void TouchHolder_OnEnded(Vec2 point) override;
    void SetSheet(Ref<Engine::SpriteRenderer> to) override { sheet = std::move(to); }
    bool IsSticker() const override { return false; }
    /// Stamps at a point of the world, unless that lies beside the paper.
    void Draw(Vec2 point);

    FIELDS(srcSprayObj)

private:
    float StampScale() const;

    Stroke stroke;
    Ref<Object> srcSprayObj; ///< one stamp, with a `SheetSprite` on or below it
    Ref<Engine::SpriteRenderer> sheet;
};

} // namespace FreePainting
