/*
 * Turns each kind of collider into circles, lines and convex polygons. On creation all but the
 * edge take what the scene left out from the object's picture. `Build` then adds parts whose
 * points went through the matrix; a radius is no point, so circles and capsules scale it
 * themselves.
 */
#include "engine/physics/Colliders.h"

#include "engine/draw/SpriteRenderer.h"

namespace Engine {

COMPONENT(BoxCollider, Collider)
COMPONENT(CircleCollider, Collider)
COMPONENT(CapsuleCollider, Collider)
COMPONENT(EdgeCollider, Collider)
COMPONENT(PolygonCollider, Collider)

namespace {

/// The size of the picture, or 1, when the scene says none.
void Fit(Vec2& size, Vec2& offset, const Rect& picture) {
    // One axis other than 0 is enough to count as said, and the offset then stays as well.
    if (size != Vec2()) return;
    bool hasPicture = picture.width > 0 && picture.height > 0;
    size = hasPicture ? picture.Size() : Vec2{1, 1};
    // Added to the scene's offset, not put in its place.
    if (hasPicture) offset += picture.Center();
}

ShapePart Circle(const Matrix& to, Vec2 center, float radius) { return {{Vec2(to * center)}, 1, radius}; }

ShapePart Polygon(const Matrix& to, std::initializer_list<Vec2> points) {
    ShapePart part;
    for (Vec2 point : points) part.points[size_t(part.count++)] = to * point;
    return part;
}

} // namespace

void BoxCollider::OnCreated() {
    Collider::OnCreated();
    Fit(size, offset, PictureBounds());
}
void BoxCollider::Build(const Matrix& to, std::vector<ShapePart>& parts) const {
    Vec2 a = offset - size / 2, b = offset + size / 2;
    parts.push_back(Polygon(to, {a, {b.x, a.y}, b, {a.x, b.y}}));
}

void CircleCollider::OnCreated() {
    Collider::OnCreated();
    // Below 0 means that none was said, as 0 is a valid radius.
    if (radius >= 0) return;
    // Starts at zero so that `Fit` fills it in: a picture of 4 by 2 gives radius 2, none gives
    // 0.5.
    Vec2 size;
    Fit(size, offset, PictureBounds());
    radius = std::max(size.x, size.y) / 2;
}
void CircleCollider::Build(const Matrix& to, std::vector<ShapePart>& parts) const {
    float scale = std::max(Vec2(to.right).Length(), Vec2(to.up).Length());
    parts.push_back(Circle(to, offset, std::max(radius, 0.f) * scale));
}

void CapsuleCollider::OnCreated() {
    Collider::OnCreated();
    Fit(size, offset, PictureBounds());
}
void CapsuleCollider::Build(const Matrix& to, std::vector<ShapePart>& parts) const {
    // Measured as it stands in the world, so that its ends stay round.
    float width = std::abs(size.x) * Vec2(to.right).Length(),
          height = std::abs(size.y) * Vec2(to.up).Length();
    bool isFlat = width > height;
    Vec2 along = Vec2(isFlat ? to.right : to.up).Normalized(), across{-along.y, along.x};
    // A size of 1 by 3 at scale 1 gives radius 0.5 and half 1: a box of length 2 with a circle at
    // either end, 3 in all. Equal sides give half 0 and a single circle.
    float radius = std::min(width, height) / 2, half = std::max(width, height) / 2 - radius;
    Vec2 center = to * offset;
    if (half > 0) {
        Vec2 a = center - along * half, b = center + along * half, side = across * radius;
        // These points went through `to` already, hence the empty matrix here and for the circles.
        parts.push_back(Polygon({}, {a - side, b - side, b + side, a + side}));
        parts.push_back(Circle({}, b, radius));
        center = a;
    }
    parts.push_back(Circle({}, center, radius));
}

void EdgeCollider::Build(const Matrix& to, std::vector<ShapePart>& parts) const {
    // Three points give two lines; fewer than two give no part.
    for (size_t i = 1; i < points.size(); ++i)
        parts.push_back(Polygon(to, {points[i - 1] + offset, points[i] + offset}));
}

void PolygonCollider::OnCreated() {
    Collider::OnCreated();
    if (!outlines.empty()) return;
    Ref<SpriteRenderer> renderer = object->Get<SpriteRenderer>();
    if (!renderer || !renderer->sprite) return;
    Vec2 size = renderer->sprite->Size();
    std::vector<std::vector<Vec2>> outline = renderer->sprite->Outline();
    // A sprite without an outline counts as its full rectangle.
    if (outline.empty()) {
        Rect all = renderer->sprite->Bounds();
        if (size.x > 0)
            outline = {{all.Min(), {all.x + all.width, all.y}, all.Max(), {all.x, all.y + all.height}}};
    }
    // The outline is the sprite's own and knows nothing of the renderer's flips. Flipping reverses
    // the order of the points, which `ConvexParts` doesn't depend on.
    Vec2 mirror{renderer->mirrored ? -1.f : 1.f, renderer->upsideDown ? -1.f : 1.f};
    for (auto& line : outline)
        for (Vec2& point : line) point = point * mirror;
    SetOutlines(std::move(outline));
}

// Cut once here and not in each `Build`. Whatever sets `outlines` has to come through here, or
// `convex` keeps the old shape.
void PolygonCollider::OnFieldsSet() { convex = ConvexParts(outlines); }
void PolygonCollider::SetOutlines(std::vector<std::vector<Vec2>> to) {
    outlines = std::move(to);
    OnFieldsSet();
    Change();
}
void PolygonCollider::Build(const Matrix& to, std::vector<ShapePart>& parts) const {
    // A copy, as `convex` must stay without matrix and offset for the next `Build`.
    for (ShapePart part : convex) {
        for (int i = 0; i < part.count; ++i) part.points[size_t(i)] = to * (part.points[size_t(i)] + offset);
        parts.push_back(part);
    }
}

} // namespace Engine
