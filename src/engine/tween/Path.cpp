/*
 * Turns way points into a curve and measures it, so that equal parts of the length take a mover
 * about equally far. The constructor fills `points`, then `reached` with the running length at ten
 * samples a section. `At` and `PointsReached` look their place up in that table, where section and
 * sample together make the index.
 */
#include "engine/tween/Path.h"

namespace Engine {

namespace {

constexpr int samples = 10;       // for each section, to measure it
constexpr float sameSpot = 1e-4f; // units; a mover this close stands on the first point

} // namespace

MeasuredPath::MeasuredPath(Vec3 from, const Path& path) : bend(path.bend) {
    // Bezier keeps its start even on the same spot, since its points are counted as one start and
    // then threes.
    bool isThere =
        bend != Path::Bend::Bezier && !path.points.empty() && Distance(from, path.points.front()) < sameSpot;
    if (!isThere) points.push_back(from);
    points.insert(points.end(), path.points.begin(), path.points.end());
    float length = 0;
    Vec3 last = points.front();
    reached.push_back(0);
    for (int section = 0; section < Sections(); ++section)
        for (int i = 1; i <= samples; ++i) {
            Vec3 next = InSection(section, float(i) / samples);
            reached.push_back(length += Distance(last, next));
            last = next;
        }
}

// 7 points make 6 sections, or 6 / 3 = 2 for Bezier.
int MeasuredPath::Sections() const { return int(points.size() - 1) / (bend == Path::Bend::Bezier ? 3 : 1); }

Vec3 MeasuredPath::InSection(int section, float t) const {
    float u = 1 - t;
    if (bend == Path::Bend::Bezier) {
        const Vec3* p = &points[size_t(section) * 3];
        return p[0] * (u * u * u) + p[1] * (3 * u * u * t) + p[2] * (3 * u * t * t) + p[3] * (t * t * t);
    }
    size_t i = size_t(section);
    Vec3 a = points[i], b = points[i + 1];
    if (t == 0) return a;
    if (t == 1) return b;
    if (bend == Path::Bend::Straight) return a + (b - a) * t;
    Vec3 before = i > 0 ? points[i - 1] : a * 2 - b; // beyond its ends the way would go straight on
    Vec3 after = i + 2 < points.size() ? points[i + 2] : b * 2 - a;
    return (a * 2 + (b - before) * t + (before * 2 - a * 5 + b * 4 - after) * (t * t) +
            (a * 3 - before - b * 3 + after) * (t * t * t)) *
           0.5f;
}

Vec3 MeasuredPath::At(double part) const {
    if (points.empty()) return {};
    float length = Length();
    // Also covers a lone point, which has no section to ask for.
    if (part == 1 || length == 0) return points.back();
    // Goes on along the first tenth of the first section: part -0.05 lies half that stretch before
    // the start.
    if (part <= 0) return points.front() + (InSection(0, 0.1f) - points.front()) * float(part * 10);
    if (part > 1)
        return points.back() + (points.back() - InSection(Sections() - 1, 0.9f)) * float((part - 1) * 10);
    float way = float(part * length);
    // The first sample beyond `way`. The one before it is not beyond, so the divisor below is
    // above zero even where samples coincide.
    size_t next = size_t(std::upper_bound(reached.begin(), reached.end(), way) - reached.begin());
    if (next >= reached.size()) return points.back();
    float between = (way - reached[next - 1]) / (reached[next] - reached[next - 1]);
    // Halfway between samples 13 and 14 is 13.5: section 1, at 3.5 / 10 = 0.35 of it.
    float sample = float(next - 1) + between;
    int section = std::min(int(sample) / samples, Sections() - 1);
    return InSection(section, (sample - float(section * samples)) / samples);
}

int MeasuredPath::PointsReached(double part) const {
    // The start counts as reached. From part 1 on no lengths are compared, so rounding cannot lose
    // the last point.
    int count = 1;
    float way = float(part * Length());
    while (count <= Sections() && (part >= 1 || reached[size_t(count * samples)] <= way)) ++count;
    return count;
}

} // namespace Engine
