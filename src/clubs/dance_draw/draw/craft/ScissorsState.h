#pragma once

#include "location/life/states/ItemForms.h"

namespace Location::DrawClub {

/// She cuts out a sticker. It comes also if she has let go of the scissors by then, but not after a finger
/// has taken her.
class SccissorsActivityState : public UseActivityState {
public:
    explicit SccissorsActivityState(PersonageController& doll);
    void Play(MovableActivity& item) override;
    void StopPlay() override;

private:
    Running creationRoutine;
};

} // namespace Location::DrawClub
