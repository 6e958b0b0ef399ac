#include "engine/ui/Image.h"

#include "engine/draw/DrawList.h"

namespace Engine {

COMPONENT(Image, Graphic, SetSprite, SetFillAmount)
COMPONENT(RawImage, Graphic)

Vec2 Image::NaturalSize(float) const { return sprite ? sprite->Size() * uiUnits : Vec2(); }

void Image::OnFieldsSet() {
    Graphic::OnFieldsSet();
    fillAmount = std::clamp(fillAmount, 0.f, 1.f);
    Rectangle& rectangle = GetRectangle();
    const Anchors& anchors = rectangle.GetAnchors();
    if (rectangle.SizeDelta() == Vec2() && anchors.min == anchors.max) rectangle.SetSizeDelta(NaturalSize(0));
}

namespace {

/// The largest box of the sprite's shape inside `area`.
Rect Fitted(const Rect& area, Vec2 shape) {
    if (shape.x <= 0 || shape.y <= 0) return area;
    const Vec2 size = shape * std::max(std::min(area.width / shape.x, area.height / shape.y), 0.f);
    return {area.x + (area.width - size.x) / 2, area.y + (area.height - size.y) / 2, size.x, size.y};
}

} // namespace

void Image::Paint(DrawList& list, const Matrix& place, const Rect& whole, Color shown) {
    const Sprite* picture = sprite.Get();
    const Rect area = keepsShape && picture ? Fitted(whole, picture->Size()) : whole;
    if (fill == Fill::Clockwise || fill == Fill::CounterClockwise) {
        if (fillAmount < 1) return PaintSector(list, place, area, shown);
    } else if (fill != Fill::Whole && fillAmount < 1) {
        if (fillAmount <= 0) return;
        Rect part = area;
        if (fill == Fill::Right || fill == Fill::Left)
            part.width *= fillAmount;
        else
            part.height *= fillAmount;
        if (fill == Fill::Left) part.x += area.width - part.width;
        if (fill == Fill::Down) part.y += area.height - part.height;
        // Shadows reach beyond the edges, except where it ends.
        Edges around{overhang, overhang, overhang, overhang};
        (fill == Fill::Right  ? around.right
         : fill == Fill::Left ? around.left
         : fill == Fill::Up   ? around.top
                              : around.bottom) = 0;
        list.Clip(place, around.Grow(part));
    }
    if (!picture)
        list.AddPlain(place, area, shown);
    else if (isTiled)
        list.AddTiled(*picture, place, area, shown, uiUnits);
    else
        list.AddSliced(*picture, place, area, shown, uiUnits * rimScale);
    if (fill != Fill::Whole && fillAmount < 1 && fill < Fill::Clockwise) list.Unclip();
}

/// Like a clock's face, from twelve o'clock; each quarter is a convex shape.
void Image::PaintSector(DrawList& list, const Matrix& place, const Rect& area, Color shown) const {
    /// Where the ray at this angle (in quarters of a turn) leaves the square; with a sprite a larger one, for
    /// its shadow.
    const float half = sprite ? 1.f : 0.5f;
    auto edge = [&](float turn) {
        const float angle = turn * pi / 2, x = std::sin(angle), y = std::cos(angle);
        const float reach = half / std::max(std::abs(x), std::abs(y));
        return Vec2{0.5f + (fill == Fill::Clockwise ? x : -x) * reach, 0.5f + y * reach};
    };
    const float end = fillAmount * 4;
    for (int quarter = 0; float(quarter) < end; ++quarter) {
        const float from = float(quarter), to = std::min(end, from + 1);
        Vec2 shape[4]{{0.5f, 0.5f}, edge(from)};
        int corners = 2;
        if (to > from + 0.5f) shape[corners++] = edge(from + 0.5f);
        shape[corners++] = edge(to);
        const std::span<const Vec2> sector(shape, size_t(corners));
        if (sprite) {
            list.AddPart(*sprite, place, area, sector, shown);
            continue;
        }
        for (Vec2& corner : shape) corner = area.Min() + corner * area.Size();
        list.AddPlain(place, sector, std::span<const Color>(&shown, 1));
    }
}

void RawImage::SetTexture(Ref<Texture> to) {
    if (texture == to) return;
    texture = to;
    sprite = to ? Sprite::New(to) : nullptr;
}

Vec2 RawImage::NaturalSize(float) const {
    return texture ? Vec2(float(texture->Width()), float(texture->Height())) : Vec2();
}

void RawImage::Paint(DrawList& list, const Matrix& place, const Rect& area, Color shown) {
    if (!sprite) return list.AddPlain(place, area, shown);
    if (part == Rect{0, 0, 1, 1}) return list.AddStretched(*sprite, place, area, shown);
    list.Clip(place, area);
    const Vec2 grow{area.width / std::max(part.width, 1e-4f), area.height / std::max(part.height, 1e-4f)};
    list.AddStretched(*sprite, place, {area.x - part.x * grow.x, area.y - part.y * grow.y, grow.x, grow.y},
                      shown);
    list.Unclip();
}

} // namespace Engine
