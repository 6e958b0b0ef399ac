#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextureArea.h"

namespace Location::DrawClub {

/// Paints into the sprite of its object with a round brush, one stamp a call. The sprite's pivot is its
/// middle. What is painted is a copy of its own: the picture that it began with stays as it is.
class PaintingTexture : public Component {
public:
    using Sprite = Engine::Sprite;

    static inline Event<> textureProcess;  ///< for each pixel that a stamp changes and counts
    static inline Event<> textureFinished; ///< enough was revealed or cleaned, and the rest went at once

    int radius = 20; ///< pixels
    Color paintColor;
    float percent = 0.9f;            ///< of the target's visible pixels that finish it
    bool finishPaintPercent = false; ///< it is finished, and takes no more stamps
    int currentResultPixels = 0;     ///< that were coloured

    // ---- preparing; where a sprite may be none, its own counts ----

    /// Notes where it stands in the world.
    void StartTexture();
    /// Goes on with what it shows.
    void CreateNewTexture();
    /// Shows a copy of that from now on.
    void CreateNewTexture(Ref<Sprite> example);
    /// Forgets the target and what was counted.
    void ResetCountPixels();
    /// The picture to reveal. One of another size is refused, with an error.
    void SetColorMasParametrs(Ref<Sprite> target, bool toCountResultPixels);
    /// The same, always counted, with clear white where nothing is seen. The colour changes nothing.
    void FillMasParametrsByColor(Ref<Sprite> target, Color paintedColor);
    /// Takes its pixels; it must be of the same size.
    void SetTextureFromSprite(Ref<Sprite> target);
    void SetTextureTransparent();
    /// Adds the visible pixels of what is painted to the count.
    void PixelsCounting();

    // ---- stamps, at points of the world ----

    /// Reveals the target.
    void ChangeTextureForPainting(Vec2 drawPosition);
    /// Colours what is visible. It never finishes.
    void ChangeTexture(Vec2 drawPosition);
    /// Wipes what is visible with the brush's colour, normally a clear one.
    void ChangeTextureForCleaning(Vec2 drawPosition);
    /// Opaque, from the lower left corner of the brush's box; clear beside the picture.
    Color GetColor(Vec2 drawPosition) const;

    /// Shows all of the target, unless it is finished.
    void ColoredAllTexture();
    void ClearAllTexture();

    FIELDS(radius, paintColor, percent)

protected:
    void OnCreated() override { spriteRenderer = Get<Engine::SpriteRenderer>(); }

private:
    using Pixel = Engine::Texture::Pixel;
    using Pixels = std::vector<Pixel>;
    struct Brush {
        int x, y; ///< its middle
        Engine::TextureArea box;
    };

    std::optional<Brush> BrushAt(Vec2 point) const;
    /// Calls `paint` with the index of each pixel under the brush, until it answers false; but only if `gate`
    /// has something visible in the brush's box.
    template <class Paint> void Stamp(Vec2 point, const Pixels& gate, Paint paint);
    bool TakesStamps() const;
    /// One more pixel is done. True when that is enough to finish.
    bool CountPixel();
    void Finish();
    std::optional<Pixels> PixelsOf(Ref<Sprite> target) const;

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Texture> texture;
    Pixels masColors, masColorsPainted; ///< the target, and what of it is revealed
    int currentPixels = 0, countResultPixels = 0;
    Rect extent; ///< in the world
};

} // namespace Location::DrawClub
