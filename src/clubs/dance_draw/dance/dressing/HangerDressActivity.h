#pragma once

#include "location/life/things/held/SlidingActivity.h"

namespace Location::RurerEdar {

/// A dress on its hanger. A finger slides it along the rail, and it stays where it is let go.
class HangerDressActivity : public SlidingActivity {
public:
    void BreakAction(ActivityTaker* place) override;

protected:
    void PlayStartDragSound() override;
    void PlayEndDragSound() override {}
};

} // namespace Location::RurerEdar
