#pragma once

#include "engine/draw/Sprite.h"
#include "engine/ui/Graphic.h"

namespace Engine {

/// 100 units of the UI show what fills one world unit elsewhere, so a picture has its drawn size.
constexpr float uiUnits = 100;

/// A sprite that fills its rectangle; one with rims keeps them as they are. Without a size in its text it
/// takes the sprite's own.
class Image : public Graphic {
public:
    /// Where the visible part grows to.
    enum class Fill { Whole, Right, Left, Up, Down, Clockwise, CounterClockwise };

    Ref<Sprite> sprite;      ///< none: a plain surface
    bool keepsShape = false; ///< the sprite is not stretched but fitted in
    bool isTiled = false;
    float rimScale = 1;
    Fill fill = Fill::Whole;

    void SetSprite(Ref<Sprite> to) { sprite = to; }
    /// How much of it is seen, 0 to 1.
    float FillAmount() const { return fillAmount; }
    void SetFillAmount(float to) { fillAmount = std::clamp(to, 0.f, 1.f); }
    Vec2 NaturalSize(float width) const override;

    FIELDS(sprite, keepsShape, isTiled, rimScale, fill, fillAmount)

protected:
    void Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) override;
    void OnFieldsSet() override;

private:
    void PaintSector(DrawList& list, const Matrix& place, const Rect& area, Color shown) const;
    float fillAmount = 1;
};

/// A texture that fills its rectangle.
class RawImage : public Graphic {
public:
    Rect part{0, 0, 1, 1}; ///< of the texture

    Ref<Texture> GetTexture() const { return texture; }
    void SetTexture(Ref<Texture> to);
    Vec2 NaturalSize(float width) const override;

    FIELDS(part)

protected:
    void Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) override;

private:
    Ref<Texture> texture;
    Ref<Sprite> sprite;
};

} // namespace Engine
