#pragma once

#include "clubs/dance_draw/APerformancePlace.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::RurerEdar {

/// A doll with headphones plays a set. It stands on one object with its DJTableTaker.
class DJTableGameController : public APerformancePlace {
public:
    DJTableGameController() : APerformancePlace(ActivityType::HEADPHONES) {}

protected:
    void Perform(PersonageController& player) override;
    void ResetGame() override { scratching.Stop(); }
    void PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) override;

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it is equally loud everywhere
    LoopSound scratching;
    FIELDS(distanceSoundVolumeController)
};

/// While a doll is here, the console is seen as her prop.
class DJTableTaker : public GamePlaceTaker {
public:
    void Action(Activity& target) override { ShowTable(false); }
    void BreakAction(Activity* target) override;
    void ShowTable(bool show) { table->SetActive(show); }

private:
    Ref<Object> table; ///< the console's own picture
    FIELDS(table)
};

} // namespace Location::RurerEdar
