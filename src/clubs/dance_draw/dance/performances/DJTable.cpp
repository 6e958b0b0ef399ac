#include "clubs/dance_draw/dance/performances/DJTable.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/doll/PersonagePropsController.h"

namespace Location::RurerEdar {

COMPONENT(DJTableGameController, AGamePlace)
COMPONENT(DJTableTaker, GamePlaceTaker)

void DJTableGameController::Perform(PersonageController& player) {
    scratching.PlayAlways(TakerType::DJ_TABLE_PLACE, distanceSoundVolumeController);
    Get<DJTableTaker>()->ShowTable(false);
    player.propsController->SetProps(TakerType::DJ_TABLE_PLACE);
    player.animationController->PropsCycleAnimation(TakerType::DJ_TABLE_PLACE, player.currentPosition);
}

void DJTableGameController::PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) {
    APerformancePlace::PersonageTaker_onSetActivity(kind, player);
    // What she gets while she waits takes the console's place among her props.
    if (SlotOf(player)) Get<DJTableTaker>()->ShowTable(true);
}

void DJTableTaker::BreakAction(Activity* target) {
    ShowTable(true);
    GamePlaceTaker::BreakAction(target);
}

} // namespace Location::RurerEdar
