#include "Outline.h"

using Engine::Vec2;

namespace Bake {

constexpr uint8_t visible = 128;
constexpr float smallestPart = 0.01f; // of the largest area; gaps between spokes are no holes to a collider

namespace {

float DistanceToLine(Vec2 point, Vec2 from, Vec2 to) {
    const Vec2 way = to - from;
    const float length = way.Length();
    return length > 0 ? std::abs(Cross(way, point - from)) / length : Distance(point, from);
}

/// Keeps the corners between `first` and `last` without which the line would be off by more than `tolerance`.
void KeepCorners(const std::vector<Vec2>& line, size_t first, size_t last, float tolerance,
                 std::vector<bool>& kept) {
    float farthest = tolerance;
    size_t corner = 0;
    for (size_t i = first + 1; i < last; ++i)
        if (const float off = DistanceToLine(line[i], line[first], line[last]); off > farthest)
            farthest = off, corner = i;
    if (!corner) return;
    kept[corner] = true;
    KeepCorners(line, first, corner, tolerance, kept);
    KeepCorners(line, corner, last, tolerance, kept);
}

std::vector<Vec2> Simplified(std::vector<Vec2> line, float tolerance) {
    size_t opposite = 0;
    for (size_t i = 1; i < line.size(); ++i)
        if (Distance(line[i], line[0]) > Distance(line[opposite], line[0])) opposite = i;
    line.push_back(line[0]);
    std::vector<bool> kept(line.size());
    kept[0] = kept[opposite] = true;
    KeepCorners(line, 0, opposite, tolerance, kept);
    KeepCorners(line, opposite, line.size() - 1, tolerance, kept);
    std::vector<Vec2> corners;
    for (size_t i = 0; i < line.size(); ++i)
        if (kept[i]) corners.push_back(line[i]);
    return corners;
}

float AreaOf(const std::vector<Vec2>& line) {
    float area = 0;
    for (size_t i = 0; i < line.size(); ++i) area += Cross(line[i], line[(i + 1) % line.size()]) / 2;
    return std::abs(area);
}

} // namespace

std::vector<std::vector<Vec2>> Outlines(const std::vector<uint8_t>& rgba, int width, int height,
                                        float tolerance) {
    const auto solid = [&](int x, int y) {
        return x >= 0 && y >= 0 && x < width && y < height &&
               rgba[(size_t(y) * width + x) * 4 + 3] >= visible;
    };
    // Walks along the pixels' edges with the solid side at the right hand. Each upper edge is walked once.
    std::vector<bool> walked(size_t(width) * height);
    std::vector<std::vector<Vec2>> outlines;
    for (int startY = 0; startY < height; ++startY)
        for (int startX = 0; startX < width; ++startX) {
            if (!solid(startX, startY) || solid(startX, startY - 1) ||
                walked[size_t(startY) * width + startX])
                continue;
            std::vector<Vec2> line;
            int x = startX, y = startY, stepX = 1, stepY = 0;
            do {
                if (stepX == 1) walked[size_t(y) * width + x] = true;
                line.push_back({float(x), float(y)});
                x += stepX, y += stepY;
                // The two pixels ahead, on either side of the way.
                const bool left = solid(x + (stepX + stepY - 1) / 2, y + (stepY - stepX - 1) / 2);
                const bool right = solid(x + (stepX - stepY - 1) / 2, y + (stepY + stepX - 1) / 2);
                if (!right) { // turn right, around the pixel that was followed
                    const int turned = stepX;
                    stepX = -stepY, stepY = turned;
                } else if (left) {
                    const int turned = stepX;
                    stepX = stepY, stepY = -turned;
                }
            } while (x != startX || y != startY || stepX != 1);
            if (line = Simplified(std::move(line), tolerance); line.size() > 2)
                outlines.push_back(std::move(line));
        }
    float largest = 0;
    for (const std::vector<Vec2>& line : outlines) largest = std::max(largest, AreaOf(line));
    std::erase_if(outlines, [&](const auto& line) { return AreaOf(line) < largest * smallestPart; });
    return outlines;
}

} // namespace Bake
