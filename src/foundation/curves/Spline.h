#pragma once

#include "engine/Engine.h"

/// A curve of sections with four points each. Neighbours share one, so N sections take 3N + 1 points; further
/// ones don't count. It keeps nothing but these, so they may be changed at any time.
class Spline : public Component {
public:
    std::vector<Vec3> controlPoints; ///< in its own space

    int CurveCount() const { return (int(controlPoints.size()) - 1) / 3; }
    /// Each section's share of the whole way; infinite while there is none.
    float PercentagePerSection() const { return 1 / float(CurveCount()); }

    /// The point of one section; `t` runs from 0 to 1.
    virtual Vec3 GetPointInCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) const = 0;
    /// Of the section with this index, in its own space. Throws when there is none.
    Vec3 GetPointInCurve(int section, float localT) const;
    /// In the world: the start, and 30 points for each section.
    std::vector<Vec3> GetDrawingPoints() const;

    /// Mind the names: this one leads from its own space to the world,
    std::vector<Vec3> WorldToLocalPoints(std::vector<Vec3> points) const;
    /// and this one back.
    std::vector<Vec3> LocalToWorldPoints(std::vector<Vec3> points) const;

    FIELDS(controlPoints)
};

/// Each section runs from its second point to its third; the outer two give the directions there.
class CatmullRomSpline : public Spline {
public:
    using Spline::GetPointInCurve;
    Vec3 GetPointInCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) const override;
};
