#pragma once

#include "engine/Engine.h"

// Upright rectangles that a scene marks for its code. They are not seen, and neither turn nor scale.
namespace Additions::Utils {

/// About its object's place in the parent.
class RectangleArea : public Component {
public:
    float Width = 1, Height = 1;
    bool useCustomCenter = false;
    Vec2 center; ///< shifts it, with `useCustomCenter`

    Rect Rectangle() const;

    FIELDS(Width, Height, useCustomCenter, center)
};

/// About its object's place in the world.
class RectangleAreaUI : public Component {
public:
    float Width = 1, Height = 1;

    Rect Rectangle() const;

    FIELDS(Width, Height)
};

/// The lowest strip of an area that stands at the same place.
class RectangleHeightLimitation : public Component {
public:
    float height = 0;
    Ref<RectangleArea> rectangleArea; ///< the one beside it if not said

    Rect Rectangle() const;

    FIELDS(height, rectangleArea)
};

} // namespace Additions::Utils
