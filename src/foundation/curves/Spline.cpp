#include "foundation/curves/Spline.h"

COMPONENT(Spline, Component)
COMPONENT(CatmullRomSpline, Spline)

constexpr int divisionsPerCurve = 30;

Vec3 Spline::GetPointInCurve(int section, float localT) const {
    if (section < 0 || section >= CurveCount())
        throw std::out_of_range(Text("a curve of ", CurveCount(), " sections has no section ", section));
    const Vec3* p = &controlPoints[size_t(section) * 3];
    return GetPointInCurve(localT, p[0], p[1], p[2], p[3]);
}

std::vector<Vec3> Spline::GetDrawingPoints() const {
    std::vector<Vec3> points;
    for (int section = 0; section < CurveCount(); ++section)
        for (int i = section == 0 ? 0 : 1; i <= divisionsPerCurve; ++i)
            points.push_back(GetPointInCurve(section, float(i) / divisionsPerCurve));
    return WorldToLocalPoints(std::move(points));
}

std::vector<Vec3> Spline::WorldToLocalPoints(std::vector<Vec3> points) const {
    for (Vec3& point : points) point = transform->ToWorld(point);
    return points;
}

std::vector<Vec3> Spline::LocalToWorldPoints(std::vector<Vec3> points) const {
    for (Vec3& point : points) point = transform->ToLocal(point);
    return points;
}

Vec3 CatmullRomSpline::GetPointInCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) const {
    const Vec3 slope = p2 - p0, bend = p0 * 2 - p1 * 5 + p2 * 4 - p3, twist = p1 * 3 - p0 - p2 * 3 + p3;
    return p1 + (slope * t + bend * (t * t) + twist * (t * t * t)) / 2;
}
