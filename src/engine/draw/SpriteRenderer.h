#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Engine {

/// Shows a sprite. In scene files: "picture", "layer", "order", "color".
class SpriteRenderer : public Renderer {
public:
    enum class Mode {
        Simple,
        Sliced, ///< `size` counts, the rims keep theirs
        Tiled,  ///< copies side by side fill `size`
    };

    Ref<Sprite> sprite; ///< may be none
    Color color;
    Color tint; ///< times `color`, so that one may dye it while another fades it
    Mode mode = Mode::Simple;
    /// In local units, for the modes that use it; a negative width or height is the sprite's own. A bar
    /// changes its width alone.
    Vec2 size{-1, -1};
    bool mirrored = false, upsideDown = false;

    // For the calls of scene files.
    void SetSprite(Ref<Sprite> to) { sprite = std::move(to); }
    void SetColor(Color to) { color = to; }

    /// Its area in its own space.
    Rect LocalBounds() const;
    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(sprite, color, tint, mode, size, mirrored, upsideDown)
};

/// Cuts holes, or shows through them, wherever its sprite is solid; see Renderer::mask. Inside a sorting
/// group it counts for that group alone. Several add up.
class SpriteMask : public Renderer {
public:
    SpriteMask();
    Ref<Sprite> sprite;
    float solidFrom = 0.2f; ///< alpha

    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(sprite, solidFrom)
};

} // namespace Engine
