#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace Engine {

/// A text in its rectangle. Sizes are units of the UI. See TextLayout for the tags that it understands.
class Label : public Graphic {
public:
    Label();

    std::string text;
    TextStyle style; ///< its colour is multiplied with `color`

    void SetText(const std::string& to) { text = to; }
    /// The letters where they stand now.
    const TextLayout& Layout() const;
    /// What it needs; 0: on one line, or as many as it has.
    Vec2 NaturalSize(float width) const override;

    FIELDS(text, style)

protected:
    void Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) override;

private:
    mutable TextLayout layout, natural;
};

} // namespace Engine
