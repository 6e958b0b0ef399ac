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
    float tileLength = 0;                    ///< above 0, the sprite repeats after so many units instead
    /// The repeated sprite is not bent, but threaded like a bead: each is whole, the first on the first
    /// point.
    bool isThreaded = false;
    /// A disc that rounds the ends and the sharp corners; for lines that can't be seen through.
    Ref<Sprite> joint;
    /// Points that lie nearer than this part of its width to the one before are passed over, so that a broad
    /// line does not fray where a finger trembled.
    float calm = 0;

    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(points, startWidth, endWidth, colors, sprite, tileLength, isThreaded, joint, calm)

private:
    /// The points that count; no two in a row are the same.
    std::vector<Vec2> Course() const;
    /// `walked` is the way up to each point of the course.
    void Thread(DrawList& list, const std::vector<Vec2>& course, const std::vector<float>& walked) const;
};

} // namespace Engine
