#pragma once

#include "location/life/states/PersonageStates.h"

// The forms that most states of places have. A kind of place is a row of values for them; one that does more
// derives from its form.

namespace Location {

/// She stands there and takes nothing into her hands.
class StandTakerState : public ATakerState {
public:
    struct Row {
        Move move = Move::Loop;
        bool props = false; ///< she shows those of the place's kind
        Stay stay;
    };

    StandTakerState(PersonageController& doll, Row row) : ATakerState(doll), row(row) {}
    void Play(ActivityTaker& place) override;
    void StopPlay() override;

private:
    Row row;
};

/// She sits; if she came by herself, she walks there first, and is not paid for it.
class SitTakerState : public ATakerState {
public:
    struct Row {
        Stay stay;
        bool keepsOtherWish = false; ///< she goes on wishing for something else
        bool takesAllOff = false;    ///< also what she keeps elsewhere, such as shoes
    };

    SitTakerState(PersonageController& doll, Row row) : ATakerState(doll), row(row) {}
    void Play(ActivityTaker& place) override;
    void StopPlay() override;

private:
    Row row;
};

/// How she gets off a place.
enum class Way {
    Step,    ///< at once to its `nearPosition`
    Walk,    ///< there on foot
    Slide,   ///< there, while she idles
    InPlace, ///< she stays where she is
};

/// The break state of most places: she gets off, and walks on.
class LeaveTakerState : public ATakerState {
public:
    enum class Mood { Idle, Tired, AsSheIs };
    struct Row {
        Way way = Way::Step;
        Mood mood = Mood::Idle; ///< once she is off
        bool props = false;     ///< they are taken off
        bool shine = true;      ///< it is shown again
        Pause pause;
    };

    LeaveTakerState(PersonageController& doll, Row row) : ATakerState(doll), row(row) {}
    void Play(ActivityTaker& place) override;

private:
    Row row;
};

using Mood = LeaveTakerState::Mood;

// ---- for the rows of PersonageTakersStateController ----

inline auto Stand(StandTakerState::Row row) { return StateOf<StandTakerState>(row); }
inline auto Sit(SitTakerState::Row row) { return StateOf<SitTakerState>(row); }
inline auto Leave(LeaveTakerState::Row row = {}) { return StateOf<LeaveTakerState>(row); }

} // namespace Location
