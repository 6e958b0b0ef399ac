#include "foundation/curves/CubicBezierSpline.h"

COMPONENT(CubicBezierSpline, Component)
COMPONENT(MoveAlongCurve, Component)

Vec3 CubicBezierSpline::GetPointInCurve(float t) const {
    const int sections = (int(controlPoints.size()) - 1) / 3;
    if (sections < 1 || !(t >= 0))
        throw std::out_of_range(Text("a curve of ", sections, " sections has no point at ", t));
    const float place = t * float(sections);
    const int section = place < float(sections) ? int(place) : sections - 1;
    const float part = std::min(place - float(section), 1.f), rest = 1 - part;
    const Vec3* p = &controlPoints[size_t(section) * 3];
    return p[0] * (rest * rest * rest) + p[1] * (3 * rest * rest * part) + p[2] * (3 * rest * part * part) +
           p[3] * (part * part * part);
}

std::vector<Vec3> CubicBezierSpline::GetWorldPoints(int number) const {
    std::vector<Vec3> points;
    const float step = 1 / float(number - 1);
    for (float t = 0; t < 1; t += step) points.push_back(GetPointInCurveWorldCoordinates(t));
    points.push_back(GetPointInCurveWorldCoordinates(1));
    return points;
}

void MoveAlongCurve::OnFrame() { transform->SetPosition(path->GetPointInCurveWorldCoordinates(position)); }
