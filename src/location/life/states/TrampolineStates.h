#pragma once

#include "location/life/states/PlaceForms.h"
#include "location/sounds/LoopSound.h"

namespace Location {

/// She bounces, heard where the place's TrampolineController says.
class TrampolineTakerState : public StandTakerState {
public:
    explicit TrampolineTakerState(PersonageController& doll);
    void Play(ActivityTaker& place) override;
    void StopPlay() override;

private:
    LoopSound bouncing; ///< ends with the state, when she leaves
};

} // namespace Location
