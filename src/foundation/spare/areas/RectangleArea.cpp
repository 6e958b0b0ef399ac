#include "foundation/spare/areas/RectangleArea.h"

namespace Additions::Utils {

COMPONENT(RectangleArea, Component)
COMPONENT(RectangleAreaUI, Component)
COMPONENT(RectangleHeightLimitation, Component)

static Rect About(Vec2 middle, float width, float height) {
    return {middle.x - width / 2, middle.y - height / 2, width, height};
}

Rect RectangleArea::Rectangle() const {
    return About(Vec2(transform->LocalPosition()) + (useCustomCenter ? center : Vec2()), Width, Height);
}

Rect RectangleAreaUI::Rectangle() const { return About(transform->Position(), Width, Height); }

Rect RectangleHeightLimitation::Rectangle() const {
    const RectangleArea& area = rectangleArea ? *rectangleArea : *Get<RectangleArea>();
    Rect strip = About(transform->LocalPosition(), area.Width, area.Height);
    strip.height = height;
    return strip;
}

} // namespace Additions::Utils
