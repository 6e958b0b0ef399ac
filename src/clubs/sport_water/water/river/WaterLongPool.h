#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "foundation/curves/CubicBezierSpline.h"
#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// The lazy river as a place: it has room for any number of riders.
class WaterLongPoolTaker : public ActivityTaker {
public:
    void SetActivity(Activity& target) override { AddActivity(target); }
    void Action(Activity& target) override;
};

/// The way along the lazy river, as 200 points of the world; its extreme positions are the banks.
class WaterLongPoolController : public APushedObjectController {
public:
    std::vector<Vec3> GetMainPath() const { return path; }
    /// From the point after the nearest one to the end; never empty.
    std::vector<Vec3> GetTargetPath(Vec3 objectPosition);
    /// These two tell of the last `GetTargetPath`.
    Vec3 NearestPoint() const { return nearestPoint; }
    int StartIndex() const { return startIndex; }
    float Speed() const { return speed; }

    FIELDS(cubicBezierSpline, speed)

protected:
    void OnCreated() override;

private:
    Ref<CubicBezierSpline> cubicBezierSpline;
    float speed = 1; ///< units/s
    std::vector<Vec3> path;
    Vec3 nearestPoint;
    int startIndex = 0;
};

} // namespace Location::WaterClub
