#include "clubs/sport_water/water/pools/Pools.h"

#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(WaterPoolTaker, FreeTableTaker)
COMPONENT(AerobicPoolTaker, FreeTableTaker)
COMPONENT(WaterPoolController, APushedObjectController)
COMPONENT(AerobicPoolController, APushedObjectController)

void WaterPoolTaker::Action(Activity& target) {
    FreeTableTaker::Action(target);
    LocationSounds::PlayAt(target, TakerType::WATER_POOL);
    if (mushroomActivity && target.activityType == ActivityType::PERSONAGE) mushroomActivity->Action(nullptr);
}

void WaterPoolTaker::BreakAction(Activity* target) {
    FreeTableTaker::BreakAction(target);
    if (mushroomActivity && target && target->activityType == ActivityType::PERSONAGE)
        mushroomActivity->BreakAction(nullptr);
}

} // namespace Location::WaterClub
