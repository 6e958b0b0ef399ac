#pragma once

#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// Takes its doll from a slide or the bridge straight into the water.
class PersonageHillsActionController : public Component {
public:
    /// She leaves the one with its break state, and comes to the other as if she had been dropped there.
    void SetInPool(ActivityTaker& hill, ActivityTaker& pool);

    FIELDS(activityComponent)

private:
    Ref<Activity> activityComponent;
};

} // namespace Location::WaterClub
