#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "clubs/sport_water/water/floats/LifeBuoyStack.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::WaterClub {

/// A slide. Its children "LeftHill" and "RightHill" are its chutes, each with a `HillController`.
class HillTaker : public ActivityTaker {
public:
    bool IsUsedWith(ActivityType kind) const override { return kind == ActivityType::LIFE_BUOY; }
    /// Who leaves frees nothing: the ride has done that long before, and the next doll may be in the lift.
    void BreakAction(Activity*) override {}
};

/// Beside a slide: where a refused doll stands, the stack that tells her why, and the waterfall's sound.
class HillsController : public APushedObjectController {
public:
    void PlayLifeBuoyHint();

    FIELDS(lifeBuoyStackController, distanceSoundVolumeController)

protected:
    void OnStarted() override;

private:
    Ref<LifeBuoyStackController> lifeBuoyStackController;
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it has no waterfall
    LoopSound waterfall;
};

} // namespace Location::WaterClub
