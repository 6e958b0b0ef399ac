#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "minigames/drawing_art/free_painting/strokes/TouchHolder.h"

namespace FreePainting {

/// One thing on the picture: a sticker, or the base of a stroke.
class PaintingInstrumentBase : public Component {
public:
    Event<> OnAppeared; ///< a stroke makes its first mark; one that has made none by its end is removed

    void SetTouchHolder(Ref<TouchHolder> holder);
    /// Adds it to the order of each renderer on and below its object.
    void SetSortingOrder(int order);
    /// Hides it for good.
    void SetUndo();
    bool IsUndoed() const { return isUndoed; }

    virtual void TouchPhaseBegan() {}
    virtual void TouchHolder_OnMoved(Vec2 point) {}
    virtual void TouchHolder_OnTapped(Vec2 point) {}
    virtual void TouchHolder_OnEnded(Vec2 point) {}
    virtual void SetColor(Color to) { color = to; }
    virtual void SetSize(float size) { currentSize = size; }
    /// A stroke ends at its edge, however broad it is.
    virtual void SetSheet(Ref<Engine::SpriteRenderer> to) {}
    virtual bool IsSticker() const { return true; }

protected:
    void OnHidden() override { touchHolder.Drop(); }
    /// For strokes, before each mark: whether it lies on the paper.
    bool MarkAt(Vec2 point);
    bool HasAppeared() const { return hasAppeared; }
    /// Turns a finished stroke into one imprint without objects below it, so that hundreds of strokes do not
    /// slow the next one.
    void Dry();

    Color color;
    float currentSize = 0;
    int sortingOrder = 0;

private:
    Connections touchHolder;
    bool isUndoed = false;
    bool hasAppeared = false;
};

} // namespace FreePainting
