#pragma once

#include "location/core/MovableActivity.h"

namespace Location::WaterClub {

/// Lets its thing float down the lazy river, lap after lap.
///
///     rider->Initialize(river);     // in the thing's `Action`
///     rider->StartMove();
///     rider->StopMove();            // in its `BreakAction`
class ALongPoolObject : public Component {
public:
    void Initialize(std::vector<Vec3> mainPath, std::vector<Vec3> targetPath, Vec3 nearestPoint, float speed,
                    int startIndex);
    /// With what that river says for the spot where it is now.
    void Initialize(ActivityTaker& river);
    /// Puts it at the height of the way.
    void CorrectPosition();
    bool IsRiding() const { return move; }
    /// Unless it rides already.
    void StartMove();
    /// Ends all tweens of its transform.
    void StopMove();
    /// From the river's beginning. Afterwards all sprites below it are switched on.
    void RestartMove();

    FIELDS(activityComponent)

protected:
    virtual void OnMoveRestarted() {}
    /// `point + startIndex` is the number of the river's point that it has reached, counted from 1.
    virtual void OnWayPointChange(int point) {}
    virtual void OnInitialization() {}

    Ref<MovableActivity> activityComponent;
    int startIndex = 0;

private:
    void Show(bool show);

    bool move = false;
    float speed = 0; ///< units/s
    Vec3 nearestPoint;
    std::vector<Vec3> targetPath, mainPath; ///< this lap, and a whole one
};

} // namespace Location::WaterClub
