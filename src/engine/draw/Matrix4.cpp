/*
 * Builds, joins and inverts mappings of space, stored column by column. A projection leaves its
 * divisor in the fourth number, which `Undivided` keeps and the product with a point divides by.
 * In a product of two mappings, the right one acts first.
 */
#include "engine/draw/Matrix4.h"

namespace Engine {

Matrix4::Matrix4(const Matrix& place) {
    // The last number multiplies the shift: 0 for directions, 1 for the origin.
    auto column = [](Vec3 axis, float last) { return Column{axis.x, axis.y, axis.z, last}; };
    columns = {column(place.right, 0), column(place.up, 0), column(place.forward, 0), column(place.at, 1)};
}

Matrix4 Matrix4::Flat(Vec3 low, Vec3 high) {
    // For x from 2 to 6 the scale is 0.5 and the shift -2, so 2 goes to -1 and 6 to 1.
    const Vec3 size = high - low, scale{2 / size.x, 2 / size.y, 2 / size.z};
    return Matrix::Of((low + high) * scale / -2, {}, scale);
}

Matrix4 Matrix4::Perspective(float degrees, float aspect, float nearest, float farthest) {
    const float zoom = 1 / std::tan(Radians(degrees) / 2), range = farthest - nearest;
    Matrix4 made;
    // The fourth number becomes z. With `nearest` 1 and `farthest` 3, depth is (2z - 3) / z: -1 at
    // z = 1, and 1 at z = 3.
    made.columns = {{{zoom / aspect, 0, 0, 0},
                     {0, zoom, 0, 0},
                     {0, 0, (farthest + nearest) / range, 1},
                     {0, 0, -2 * farthest * nearest / range, 0}}};
    return made;
}

Matrix4 Matrix4::operator*(const Matrix4& first) const {
    Matrix4 both;
    for (size_t column = 0; column < 4; ++column) {
        // A new matrix is the identity, which would be added to the sums.
        both.columns[column] = {};
        for (size_t row = 0; row < 4; ++row)
            for (size_t i = 0; i < 4; ++i)
                both.columns[column][row] += columns[i][row] * first.columns[column][i];
    }
    return both;
}

Matrix4::Column Matrix4::Undivided(Vec3 point) const {
    Column result;
    for (size_t row = 0; row < 4; ++row)
        result[row] = columns[0][row] * point.x + columns[1][row] * point.y + columns[2][row] * point.z +
                      columns[3][row];
    return result;
}

Vec3 Matrix4::operator*(Vec3 point) const {
    const auto [x, y, z, w] = Undivided(point);
    return w == 0 ? Vec3(x, y, z) : Vec3(x, y, z) / w;
}

/// Columns are scaled and taken from each other until this one changes nothing; the same steps make the
/// inverse.
Matrix4 Matrix4::Inverse() const {
    Matrix4 rest = *this, inverse;
    for (size_t i = 0; i < 4; ++i) {
        // Dividing by the largest number left in this row keeps rounding errors small and gets
        // past a 0 on the diagonal.
        size_t largest = i;
        for (size_t other = i + 1; other < 4; ++other)
            if (std::abs(rest.columns[other][i]) > std::abs(rest.columns[largest][i])) largest = other;
        const float pivot = rest.columns[largest][i];
        if (pivot == 0) return {};
        for (Matrix4* one : {&rest, &inverse}) {
            std::swap(one->columns[i], one->columns[largest]);
            for (float& number : one->columns[i]) number /= pivot;
        }
        for (size_t other = 0; other < 4; ++other) {
            if (other == i) continue;
            // Taken before the loop changes `rest`, as both matrices need the same factor.
            const float times = rest.columns[other][i];
            for (Matrix4* one : {&rest, &inverse})
                for (size_t row = 0; row < 4; ++row) one->columns[other][row] -= one->columns[i][row] * times;
        }
    }
    return inverse;
}

} // namespace Engine
