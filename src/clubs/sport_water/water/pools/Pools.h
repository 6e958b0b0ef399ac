#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "clubs/sport_water/water/sprays/Mushroom.h"
#include "location/core/Places.h"

namespace Location::WaterClub {

/// Any number of dolls float in it, each where she was put, with her feet within its rectangle. The slides
/// end in one, too.
class WaterPoolTaker : public FreeTableTaker {
public:
    /// A doll makes the mushroom spout.
    void Action(Activity& target) override;
    /// Stops the mushroom.
    void BreakAction(Activity* target) override;

    FIELDS(mushroomActivity)

private:
    Ref<MushroomWaterActivity> mushroomActivity; ///< may be none
};

/// Any number of dolls do gymnastics in it, each where she was put, within its rectangle, too.
class AerobicPoolTaker : public FreeTableTaker {};

class WaterPoolController : public APushedObjectController {};
class AerobicPoolController : public APushedObjectController {};

} // namespace Location::WaterClub
