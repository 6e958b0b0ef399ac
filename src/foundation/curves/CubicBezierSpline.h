#pragma once

#include "engine/Engine.h"

/// A curved way through a scene. Two neighbouring ends of a section have two points between them that pull at
/// the curve: N sections take 3N + 1 points.
class CubicBezierSpline : public Component {
public:
    std::vector<Vec3> controlPoints; ///< in its own space

    /// `t` runs from 0 to 1 over all sections, each with the same share; beyond 1 lies the end.
    Vec3 GetPointInCurve(float t) const;
    Vec3 GetPointInCurveWorldCoordinates(float t) const { return transform->ToWorld(GetPointInCurve(t)); }
    /// About `number` points from the start to the very end.
    std::vector<Vec3> GetWorldPoints(int number) const;

    FIELDS(controlPoints)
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
