#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"
#include "engine/physics/Colliders.h"
#include "foundation/curves/CubicBezierSpline.h"

namespace Game::WaterSlide {

/// A stretch of slide along the curve on its object: it draws it, and lays its two walls.
class Chute : public Engine::Renderer {
public:
    /// A picture that is repeated along the way, such as a rim or the water.
    struct Strip {
        Ref<Engine::Sprite>
            picture; ///< one that is bent goes on for a twentieth beyond each end of its pattern
        Color color;
        Vec2 across;          ///< its edges, from the middle to the left of the way
        Vec2 shift;           ///< on the screen: what lies lower is seen further down
        float period = 4;     ///< units from one to the next
        float flow = 0;       ///< units/s at which it moves along
        bool upright = false; ///< is not bent, but stands on the first edge as it is drawn: a post, a flag
        FIELDS(picture, color, across, shift, period, flow, upright)
    };

    /// A place on the middle line.
    struct Point {
        Vec2 at;
        Vec2 left;        ///< of length 1
        float walked = 0; ///< from the start
    };

    /// From its start to its end.
    const std::vector<Point>& Middle() const { return middle; }

    void OnCreated() override;
    void Draw(Engine::DrawList& list) override;
    Rect Bounds() const override { return bounds; }

private:
    std::vector<Vec2> Wall(float side) const;
    void DrawPiece(Engine::DrawList& list, const Strip& strip, const Point& from, const Point& to) const;

    float width = 6; ///< from wall to wall
    Ref<Engine::EdgeCollider> leftWall, rightWall;
    std::vector<Strip> strips; ///< from back to front
    FIELDS(width, leftWall, rightWall, strips)

    std::vector<Point> middle; ///< in the world: a chute never moves
    Rect bounds;
    std::vector<size_t> seen; ///< the points at which a piece in view ends; kept for its memory
};

} // namespace Game::WaterSlide
