#pragma once

#include "engine/ui/Rectangle.h"

namespace Additions::Extensions {

class RectTransformExtensions {
public:
    using Rectangle = Engine::Rectangle;

    /// How far one edge lies inside its anchor. The other three stay.
    static void SetLeft(Rectangle& it, float left) {
        it.SetOffsets({left, it.OffsetMin().y}, it.OffsetMax());
    }
    static void SetBottom(Rectangle& it, float bottom) {
        it.SetOffsets({it.OffsetMin().x, bottom}, it.OffsetMax());
    }
    static void SetRight(Rectangle& it, float right) {
        it.SetOffsets(it.OffsetMin(), {-right, it.OffsetMax().y});
    }
    static void SetTop(Rectangle& it, float top) { it.SetOffsets(it.OffsetMin(), {it.OffsetMax().x, -top}); }

    /// Width and height grow or shrink by the same length, until it just fits into the target's size.
    static void FitInRect(Rectangle& it, const Rectangle& target) {
        const Vec2 room = target.Size() - it.Size();
        const float growth = std::min(room.x, room.y);
        it.SetSizeDelta(it.SizeDelta() + Vec2(growth, growth));
    }
};

} // namespace Additions::Extensions
