#pragma once

#include "engine/ui/Rectangle.h"

namespace Additions::InfiniteScroll {

/// The content of an endless list: a row or a column of items that are all as large as the first.
class ScrollContentA : public Component {
public:
    using Needs = Engine::Companions<Engine::Rectangle>;

    /// Lines its children up, from the left or from below. Call it when they are all there.
    void Init();
    void SetSpace(int value) { itemSpacing = float(value); }

    float ItemSpacing() const { return itemSpacing; }
    float HorizontalMargin() const { return horizontalMargin; }
    float VerticalMargin() const { return verticalMargin; }
    bool Horizontal() const { return !vertical; }
    bool Vertical() const { return vertical; }
    // As `Init` has found them; its own size is without the margins.
    float Width() const { return size.x; }
    float Height() const { return size.y; }
    float ChildWidth() const { return childSize.x; }
    float ChildHeight() const { return childSize.y; }

    FIELDS(itemSpacing, horizontalMargin, verticalMargin, vertical)

private:
    float itemSpacing = 0;
    float horizontalMargin = 0, verticalMargin = 0; ///< on each side
    bool vertical = false;
    Vec2 size, childSize;
};

} // namespace Additions::InfiniteScroll
