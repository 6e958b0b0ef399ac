#pragma once

#include "engine/Engine.h"

namespace Engine {

/// A mapping of space that may also make far things small, as a camera's does.
struct Matrix4 {
    using Column = std::array<float, 4>;
    /// `columns[3]` is where the origin goes.
    std::array<Column, 4> columns{{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}}};

    Matrix4() = default;
    Matrix4(const Matrix& place);
    /// Takes the box between two corners to -1..1.
    static Matrix4 Flat(Vec3 low, Vec3 high);
    /// Takes what an eye at the origin sees along z to -1..1. `degrees` from the lower edge to the upper.
    static Matrix4 Perspective(float degrees, float aspect, float nearest, float farthest);

    Matrix4 operator*(const Matrix4& first) const;
    Vec3 operator*(Vec3 point) const;
    /// Before x, y and z are divided by the fourth number.
    Column Undivided(Vec3 point) const;
    /// One that presses space flat has none, and gives the mapping that changes nothing.
    Matrix4 Inverse() const;
};

} // namespace Engine
