#include "location/core/StationaryActivity.h"

namespace Location {

COMPONENT(StationaryActivity, Activity)

void StationaryActivity::OnShown() { TouchChecker::endTap.Add(this, &StationaryActivity::OnTouchUp); }
void StationaryActivity::OnHidden() { TouchChecker::endTap.Remove(this, &StationaryActivity::OnTouchUp); }

void StationaryActivity::OnTouchUp() {
    if (TouchChecker::touchedObject != object || !IsCanUsed()) return;
    tapOn.Raise(*this);
    if (isActive)
        BreakAction(nullptr);
    else
        Action(nullptr);
}

} // namespace Location
