#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "foundation/curves/CubicBezierSpline.h"
#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// The lazy river as a place: it has room for any number of riders.
class WaterLongPoolTaker : public ActivityTaker {
public:
    static inline const Kinds floats = {ActivityType::LIFE_BUOY, ActivityType::SUB_BOARD,
                                        ActivityType::SERF_BOARD};

    bool IsUsedWith(ActivityType kind) const override { return std::ranges::count(floats, kind); }
    void SetActivity(Activity& target) override { AddActivity(target); }
    void Action(Activity& target) override;
};

/// The way along the lazy river, as 200 points of the world; its extreme positions are the banks.
class WaterLongPoolController : public APushedObjectController {
public:
    std::vector<Vec3> GetMainPath() const { return path; }
    /// From the point after the nearest one to the end; never empty.
    std::vector<Vec3> GetTargetPath(Vec3 objectPosition);
    /// `wanted`, or where others float, the next point of the way that has room. All are equally fast, so it
    /// stays that way.
    Vec3 PointWithRoom(Vec3 wanted, const std::vector<Vec3>& others) const;
    /// These two tell of the last `GetTargetPath`.
    Vec3 NearestPoint() const { return nearestPoint; }
    int StartIndex() const { return startIndex; }
    float Speed() const { return speed; }

    FIELDS(cubicBezierSpline, speed)

protected:
    void OnCreated() override;

private:
    size_t Nearest(Vec3 position) const;
    float Apart(size_t one, size_t other) const;

    Ref<CubicBezierSpline> cubicBezierSpline;
    float speed = 1; ///< units/s
    std::vector<Vec3> path;
    std::vector<float> lengths; ///< units from the beginning to each of its points
    Vec3 nearestPoint;
    int startIndex = 0;
};

} // namespace Location::WaterClub
