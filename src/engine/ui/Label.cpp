#include "engine/ui/Label.h"

#include "engine/draw/DrawList.h"

namespace Engine {

COMPONENT(Label, Graphic, SetText)

Label::Label() {
    style.size = 32;
    style.smallest = 12;
    isTouched = false;
}

const TextLayout& Label::Layout() const {
    layout.Set(text, style, GetRectangle().Area());
    return layout;
}

Vec2 Label::NaturalSize(float width) const {
    TextStyle whole = style;
    whole.bestFit = false;
    natural.Set(text, whole, {0, 0, width, 0});
    return natural.Size();
}

void Label::Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) {
    if (text.empty()) return;
    const float reach = style.size; // of an outline, a shadow, or a line that is too long for its box
    if (!list.Sees(BoundsOf({area.x - reach, area.y - reach, area.width + 2 * reach, area.height + 2 * reach},
                            place)))
        return;
    layout.Set(text, style, area);
    list.AddText(layout, place, shown);
}

} // namespace Engine
