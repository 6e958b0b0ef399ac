#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Engine {

/// A line through points, in its object's own space.
class Line : public Renderer {
public:
    std::vector<Vec2> points;
    float startWidth = 0.1f, endWidth = 0.1f;
    std::vector<Color> colors{{1, 1, 1, 1}}; ///< evenly along the line
    Ref<Sprite> sprite;                      ///< stretched over the whole length; none: plain

    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(points, startWidth, endWidth, colors, sprite)
};

} // namespace Engine
