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
    /// The player put her where she wished to be.
    bool IsWished(const ActivityTaker& place) const;
    /// If so, she enjoys it for so many seconds and pays. Otherwise she leaves after so many.
    void EnjoyOrLeave(const ActivityTaker& place, float wished, float otherwise);

    PersonageController& doll;
};

/// What a doll does with one kind of thing, or when she gives it back.
class AActivityState : public Engine::Tracked {
public:
    explicit AActivityState(PersonageController& doll) : doll(doll) {}

    virtual void Play(MovableActivity& item) {}
    virtual void StopPlay() {}

protected:
    /// If she wished for it, she enjoys it for so many seconds and pays. Otherwise she lets go after so many.
    void EnjoyOrRelease(const Activity& item, float wished, float otherwise);

    PersonageController& doll;
};

} // namespace Location
