#pragma once

#include "foundation/curves/Spline.h"

/// A curved way through a scene. Two neighbouring ends of a section have two points between them that pull at
/// the curve: N sections take 3N + 1 points.
class CubicBezierSpline : public Spline {
public:
    using Spline::GetPointInCurve;
    Vec3 GetPointInCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) const override;
    /// `t` runs from 0 to 1 over all sections, each with the same share; beyond 1 lies the end.
    Vec3 GetPointInCurve(float t) const;
    Vec3 GetPointInCurveWorldCoordinates(float t) const { return transform->ToWorld(GetPointInCurve(t)); }
    /// About `number` points from the start to the very end.
    std::vector<Vec3> GetWorldPoints(int number) const;

    /// In which section `t` lies, counted from 1; beyond the end it counts on.
    int GetCurveSectionNumber(float t) const;
    /// Across the curve, to its right, in its own space; as long as the stretch around `t` that it is taken
    /// from.
    Vec3 PerpendicularOfPoint(float t) const;
    /// Where the section with this index starts; zero when there is no such point.
    Vec3 GetControlPoint(int index) const;
};

/// Pins its object to a place on a curve; animations move that place.
class MoveAlongCurve : public Component {
public:
    Ref<CubicBezierSpline> path;
    float position = 0; ///< 0 to 1

    void OnFrame() override;
    FIELDS(path, position)

protected:
    void OnStarted() override { OnFrame(); }
};
