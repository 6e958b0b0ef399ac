/*
 * Cuts closed outlines into convex parts by going from bottom to top. Points snap to a sorted list
 * of heights, and the edges that cross the space between two heights enclose slices there. A slice
 * extends the part below it if `Growing::Add` agrees, or else starts a new one; parts that nothing
 * extends are closed by `Done`.
 */
#include "engine/physics/Colliders.h"

namespace Engine {

namespace {

constexpr size_t mostPoints = 8;   // of a convex part, as Box2D has it
constexpr float tolerance = 1e-4f; // of the whole height; points closer than that count as one

struct Edge {
    Vec2 low, high;
    float At(float y) const {
        // The ends are given exactly, so corners of neighbouring slices match.
        return y <= low.y    ? low.x
               : y >= high.y ? high.x
                             : low.x + (high.x - low.x) * (y - low.y) / (high.y - low.y);
    }
};

/// A convex part that grows upwards, slice by slice.
struct Growing {
    std::vector<Vec2> left, right; ///< its sides, from the bottom

    bool Add(Vec2 l, Vec2 r, float small) {
        // Both new corners are counted, even if one will only replace the last. Sides of 3 and 3
        // points still take them, making 8; a bottom that is a tip is in both lists but counts
        // once.
        if (left.size() + right.size() + 2 > mostPoints + (left[0] == right[0] ? 1 : 0)) return false;
        auto bends = [](const std::vector<Vec2>& side, Vec2 next) {
            return side.size() < 2 ? 0
                                   : Cross((side.back() - side[side.size() - 2]).Normalized(),
                                           (next - side.back()).Normalized());
        };
        float toLeft = bends(left, l), toRight = bends(right, r);
        // A positive value bends to the left. Going upwards, the left side of a convex part may
        // only bend to the right and the right side to the left. Nothing has been changed yet, so
        // the caller can start a new part instead.
        if (toLeft > small || toRight < -small) return false;
        // A side that goes on straight moves its end up and saves a point.
        if (left.size() > 1 && toLeft > -small)
            left.back() = l;
        else
            left.push_back(l);
        if (right.size() > 1 && toRight < small)
            right.back() = r;
        else
            right.push_back(r);
        return true;
    }
    ShapePart Done() const {
        ShapePart part;
        auto add = [&](Vec2 point) {
            if (part.count == 0 || part.points[size_t(part.count - 1)] != point)
                part.points[size_t(part.count++)] = point;
        };
        // Up the right side and down the left one, so counterclockwise; points that meet at a tip
        // are added once.
        for (Vec2 point : right) add(point);
        for (size_t i = left.size(); i-- > 0;)
            if (i > 0 || left[0] != right[0]) add(left[i]);
        return part;
    }
};

} // namespace

/// Cuts at the height of each point. Between two cuts the sides are straight, so neighbours in the order of x
/// enclose a slice; slices that fit on top of each other grow together.
std::vector<ShapePart> ConvexParts(const std::vector<std::vector<Vec2>>& outlines) {
    std::vector<float> heights;
    for (const auto& line : outlines)
        for (Vec2 point : line) heights.push_back(point.y);
    if (heights.empty()) return {};
    std::sort(heights.begin(), heights.end());
    float small = (heights.back() - heights.front()) * tolerance;
    // Keeps the lowest of each group: 0, 0.00005 and 1 become 0 and 1.
    heights.erase(
        std::unique(heights.begin(), heights.end(), [&](float a, float b) { return b - a <= small; }),
        heights.end());
    auto snap = [&](Vec2 point) {
        // Takes the highest kept height that is not above the point. The lowest one is always
        // kept, so there is one before the bound.
        return Vec2{point.x, *std::prev(std::upper_bound(heights.begin(), heights.end(), point.y))};
    };

    std::vector<Edge> edges;
    for (const auto& line : outlines)
        for (size_t i = 0; i < line.size(); ++i) {
            Vec2 a = snap(line[i]), b = snap(line[(i + 1) % line.size()]);
            // Level edges are left out, as the bottoms and tops of slices stand for them.
            if (a.y != b.y) edges.push_back(a.y < b.y ? Edge{a, b} : Edge{b, a});
        }

    std::vector<ShapePart> parts;
    std::vector<Growing> growing, next;
    for (size_t i = 1; i < heights.size(); ++i) {
        float from = heights[i - 1], to = heights[i];
        std::vector<std::pair<float, float>> sides;
        for (const Edge& edge : edges)
            if (edge.low.y <= from && edge.high.y >= to) sides.emplace_back(edge.At(from), edge.At(to));
        // Orders by x at half height, as edges may meet at a cut: from a tip at 1, those to 0 and
        // 2 have sums 1 and 3.
        std::sort(sides.begin(), sides.end(),
                  [](auto a, auto b) { return a.first + a.second < b.first + b.second; });
        // Sides at x 0, 1, 2 and 3 enclose 0 to 1 and 2 to 3; between 1 and 2 is a hole.
        for (size_t k = 1; k < sides.size(); k += 2) {
            Vec2 left{sides[k - 1].first, from}, right{sides[k].first, from};
            Vec2 leftTop{sides[k - 1].second, to}, rightTop{sides[k].second, to};
            auto below = std::find_if(growing.begin(), growing.end(), [&](const Growing& part) {
                return std::abs(part.left.back().x - left.x) <= small &&
                       std::abs(part.right.back().x - right.x) <= small;
            });
            // Here the tolerance is for the sine of a bend, not for a length.
            if (below != growing.end() && below->Add(leftTop, rightTop, tolerance)) {
                next.push_back(std::move(*below));
                // Taken out so that no other slice can grow on it and it isn't closed below.
                growing.erase(below);
            } else
                next.push_back({{left, leftTop}, {right, rightTop}});
        }
        for (const Growing& part : growing) parts.push_back(part.Done());
        growing = std::exchange(next, {});
    }
    for (const Growing& part : growing) parts.push_back(part.Done());
    return parts;
}

} // namespace Engine
