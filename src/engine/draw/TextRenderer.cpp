#include "engine/draw/TextRenderer.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(TextRenderer, Renderer, SetText)

const TextLayout& TextRenderer::Layout() const {
    layout.Set(text, style, {-size.x / 2, -size.y / 2, size.x, size.y});
    return layout;
}

Rect TextRenderer::LocalBounds() const {
    const TextLayout& set = Layout();
    const Vec2 written = set.Size();
    const int column = int(style.align) % 3, row = int(style.align) / 3;
    return {-size.x / 2 + (size.x - written.x) * float(column) / 2,
            -size.y / 2 + (size.y - written.y) * float(2 - row) / 2, written.x, written.y};
}

Rect TextRenderer::Bounds() const { return BoundsOf(LocalBounds(), transform->World()); }

void TextRenderer::Draw(DrawList& list) {
    const Matrix place = DrawnPlace(*transform);
    if (list.Sees(BoundsOf(LocalBounds(), place))) list.AddText(Layout(), place);
}

} // namespace Engine
