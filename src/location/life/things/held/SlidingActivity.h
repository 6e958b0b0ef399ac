#pragma once

#include "location/core/MovableActivity.h"

namespace Location {

/// A thing that a finger slides to and fro. It stays where it is let go.
class SlidingActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    /// It is not seen while it is on a place.
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    FIELDS(minX, maxX)

protected:
    void ClampPosition() override;

private:
    float minX = 0, maxX = 0; ///< the ends of its way, in its parent
};

} // namespace Location
