#pragma once

#include "engine/draw/Renderer.h"
#include "engine/ui/Rectangle.h"

namespace Engine {

/// So many units a picture's shadow may reach beyond its edges.
constexpr float overhang = 24;

/// Base of what is seen in the UI. A class of its own needs `Paint`.
class Graphic : public Renderer {
public:
    using Needs = Companions<Rectangle>;

    Color color;
    bool isTouched = true; ///< fingers meet it; what lies behind is shielded
    bool isClipped = true; ///< by the clip areas around it
    Edges touchMargin;     ///< how far it can be touched beyond its edges

    void SetColor(Color to) { color = to; }

    Rectangle& GetRectangle() const { return *Rectangle::Of(*object); }
    /// The size at which it looks best; 0 where it doesn't matter. `width` is what it has to do with.
    virtual Vec2 NaturalSize(float width) const { return {}; }
    /// Takes the natural size.
    void FitSize();

    Rect Bounds() const override;
    void Draw(DrawList& list) final;
    bool IsOverlay() const override;
    bool IsDrawnBy(const Camera& camera) const override;
    /// True when a finger at this point of the world meets it.
    bool IsHit(Vec2 world) const;
    static const std::vector<Graphic*>& AllShown();

    FIELDS(color, isTouched, isClipped, touchMargin)

protected:
    /// Draws over `area`. The colour holds its own and what the groups around it make of it.
    virtual void Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) = 0;
    /// Around all that `Paint` draws, for clip areas.
    virtual Rect Painted(const Rect& area) const;
    void OnShown() override;
    void OnHidden() override;
};

} // namespace Engine
