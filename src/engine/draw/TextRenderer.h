#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/TextLayout.h"

namespace Engine {

/// A text in the world, sorted like a sprite.
class TextRenderer : public Renderer {
public:
    std::string text;
    TextStyle style;
    Vec2 size; ///< of the box around its origin, in local units; 0: as large as the text

    void SetText(const std::string& to) { text = to; }
    Rect LocalBounds() const;
    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(text, style, size)

private:
    const TextLayout& Layout() const;
    mutable TextLayout layout;
};

} // namespace Engine
