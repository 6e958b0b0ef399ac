#pragma once

#include "engine/physics/Collider.h"

namespace Engine {

/// A box; it fits itself to the object's picture unless `size` is said.
class BoxCollider : public Collider {
public:
    Vec2 Size() const { return size; }
    void SetSize(Vec2 to) { size = to, Change(); }
    FIELDS(size)

protected:
    void OnCreated() override;
    void Build(const Matrix& to, std::vector<ShapePart>& parts) const override;

private:
    Vec2 size;
};

/// A circle; it fits itself to the object's picture unless `radius` is said. It stays round: the larger scale
/// counts.
class CircleCollider : public Collider {
public:
    float Radius() const { return radius; }
    /// 0 is a mere point.
    void SetRadius(float to) { radius = to, Change(); }
    FIELDS(radius)

protected:
    void OnCreated() override;
    void Build(const Matrix& to, std::vector<ShapePart>& parts) const override;

private:
    float radius = -1;
};

/// A box with round ends at its longer axis; it fits itself to the object's picture unless `size` is said.
class CapsuleCollider : public Collider {
public:
    Vec2 Size() const { return size; }
    void SetSize(Vec2 to) { size = to, Change(); }
    FIELDS(size)

protected:
    void OnCreated() override;
    void Build(const Matrix& to, std::vector<ShapePart>& parts) const override;

private:
    Vec2 size;
};

/// A line through points, without an inside. Two lines never touch each other.
class EdgeCollider : public Collider {
public:
    const std::vector<Vec2>& Points() const { return points; }
    /// May be called every frame, also with equal points or none.
    void SetPoints(std::vector<Vec2> to) { points = std::move(to), Change(); }
    FIELDS(points)

protected:
    void Build(const Matrix& to, std::vector<ShapePart>& parts) const override;

private:
    std::vector<Vec2> points;
};

/// Any shape of closed lines; a line within another one cuts a hole. It takes the outline of the object's
/// picture unless `outlines` are said.
class PolygonCollider : public Collider {
public:
    const std::vector<std::vector<Vec2>>& Outlines() const { return outlines; }
    void SetOutlines(std::vector<std::vector<Vec2>> to);
    FIELDS(outlines)

protected:
    void OnCreated() override;
    void OnFieldsSet() override;
    void Build(const Matrix& to, std::vector<ShapePart>& parts) const override;

private:
    std::vector<std::vector<Vec2>> outlines;
    std::vector<ShapePart> convex; ///< what the outlines enclose
};

/// Cuts what closed lines enclose into convex parts. What lies within an even number of them is a hole.
std::vector<ShapePart> ConvexParts(const std::vector<std::vector<Vec2>>& outlines);

} // namespace Engine
