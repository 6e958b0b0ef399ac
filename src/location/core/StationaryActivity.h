#pragma once

#include "location/core/Activity.h"
#include "location/core/TouchChecker.h"

namespace Location {

/// A thing that stays where it is, and is switched on and off by taps. Heirs add what it does then.
class StationaryActivity : public Activity, public ITapHitPriority {
public:
    static inline Event<Activity&> tapOn; ///< any of them is tapped

    int indexTap = 0;      ///< below 0: a tap only shows what to take instead
    bool isActive = false; ///< it is on: the next tap switches it off

    int HitIndexTap() const override { return indexTap; }
    /// False: taps do nothing.
    virtual bool IsCanUsed() const { return true; }
    void Action(ActivityTaker* place) override { isActive = true; }
    void BreakAction(ActivityTaker* place) override { isActive = false; }

    FIELDS(indexTap)

protected:
    void OnShown() override;
    void OnHidden() override;
    virtual void OnTouchUp();
};

} // namespace Location
