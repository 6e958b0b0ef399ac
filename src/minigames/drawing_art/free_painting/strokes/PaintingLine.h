#pragma once

#include "foundation/curves/CurvedLineRenderer.h"
#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"
#include "minigames/drawing_art/free_painting/strokes/SheetLine.h"

namespace FreePainting {

/// A smooth stroke of one colour. Its object has a `CurvedLineRenderer` and a `SheetLine` too.
class PaintingLine : public PaintingInstrumentBase {
public:
    void TouchHolder_OnMoved(Vec2 point) override;
    void TouchHolder_OnTapped(Vec2 point) override;
    void TouchHolder_OnEnded(Vec2 point) override;
    void SetColor(Color to) override;
    void SetSize(float size) override;
    void SetSheet(Ref<Engine::SpriteRenderer> to) override { lineRenderer->sheet = std::move(to); }
    bool IsSticker() const override { return false; }
    /// Leads it on to a point of the world, unless that lies beside the paper.
    virtual void Draw(Vec2 point);

    FIELDS(isInternalInput)

protected:
    void OnCreated() override;
    void OnFrame() override;

    Ref<CurvedLineRenderer> curvedLineRenderer;
    Ref<SheetLine> lineRenderer;

private:
    bool isInternalInput = false; ///< it follows the first finger by itself, for ever
    Ref<Engine::Camera> mainCamera;
    int counter = 0;
};

/// A chain of one picture, each as long as the stroke is wide. It has one at least.
class PaintingTiledLine : public PaintingLine {
public:
    void SetColor(Color to) override { lineRenderer->colors = {to}; }
    void SetSize(float size) override;
};

} // namespace FreePainting
