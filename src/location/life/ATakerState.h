#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

namespace Location {

class PersonageController;

/// What a doll does at one kind of place. A new one is made each time that she is put there, and another one,
/// its break state, when she leaves; see PersonageTakersStateController.
///
/// Steps of a state run on the doll: `doll.Start(bouncing, Bounce());` and end with the state.
class ATakerState : public Engine::Tracked {
public:
    explicit ATakerState(PersonageController& doll) : doll(doll) {}

    virtual void Play(ActivityTaker& place) {}
    /// A finger takes her, or she has to do something else. Heirs call it as well.
    virtual void StopPlay();

protected:
    PersonageController& doll;
};

/// What a doll does with one kind of thing, or when she gives it back.
class AActivityState : public Engine::Tracked {
public:
    explicit AActivityState(PersonageController& doll) : doll(doll) {}

    virtual void Play(MovableActivity& item) {}
    virtual void StopPlay() {}

protected:
    PersonageController& doll;
};

} // namespace Location
