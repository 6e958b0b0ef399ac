#pragma once

#include "location/core/MovableActivity.h"

namespace Location::RurerEdar {

/// A dress on its hanger. A finger slides it along the rail, and it stays where it is let go.
class HangerDressActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDrag() override;
    void OnDragEnd() override;

    FIELDS(minX, maxX)

protected:
    void PlayStartDragSound() override;
    void PlayEndDragSound() override {}

private:
    float minX = 0, maxX = 0; ///< the rail's ends, in its parent
};

} // namespace Location::RurerEdar
