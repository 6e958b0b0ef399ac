#include "foundation/curves/CubicBezierSpline.h"

COMPONENT(CubicBezierSpline, Spline)
COMPONENT(MoveAlongCurve, Component)

constexpr float chordReach = 0.05f; // of the whole way, before and after a point whose direction is asked for

Vec3 CubicBezierSpline::GetPointInCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) const {
    const float rest = 1 - t;
    return p0 * (rest * rest * rest) + p1 * (3 * rest * rest * t) + p2 * (3 * rest * t * t) +
           p3 * (t * t * t);
}

Vec3 CubicBezierSpline::GetPointInCurve(float t) const {
    const int sections = CurveCount();
    if (sections < 1 || !(t >= 0))
        throw std::out_of_range(Text("a curve of ", sections, " sections has no point at ", t));
    const int section = std::min(GetCurveSectionNumber(std::min(t, 1.f)), sections) - 1;
    return GetPointInCurve(section, std::min(t * float(sections) - float(section), 1.f));
}

int CubicBezierSpline::GetCurveSectionNumber(float t) const {
    return t >= 0 ? int(t * float(CurveCount())) + 1 : 0;
}

Vec3 CubicBezierSpline::PerpendicularOfPoint(float t) const {
    const bool looksBack = t >= chordReach;
    const bool looksAhead = !looksBack || (t > chordReach && t < 1 - chordReach);
    const Vec3 chord =
        GetPointInCurve(looksBack ? t - chordReach : t) - GetPointInCurve(looksAhead ? t + chordReach : t);
    return {-chord.y, chord.x, chord.z};
}

Vec3 CubicBezierSpline::GetControlPoint(int index) const {
    return index * 3 < int(controlPoints.size()) ? controlPoints.at(size_t(index) * 3) : Vec3();
}

std::vector<Vec3> CubicBezierSpline::GetWorldPoints(int number) const {
    std::vector<Vec3> points;
    const float step = 1 / float(number - 1);
    for (float t = 0; t < 1; t += step) points.push_back(GetPointInCurveWorldCoordinates(t));
    points.push_back(GetPointInCurveWorldCoordinates(1));
    return points;
}

void MoveAlongCurve::OnFrame() { transform->SetPosition(path->GetPointInCurveWorldCoordinates(position)); }
