#pragma once

#include "location/life/states/PersonageStates.h"

// The forms that most states of things have. A kind of thing is a row of values for them; one that does more
// derives from its form.

namespace Location {

/// The drag priority of what she keeps, in her hand or under her feet: a finger takes it before her. Where it
/// is at home it has its own, lower one, so that it is not taken through a doll who stands before it.
constexpr int overTheDoll = 60;

/// She uses it: it is seen as her prop, and she moves with it. A finger that takes her ends that.
class UseActivityState : public AActivityState {
public:
    struct Row {
        Move move = Move::Loop;
        Stay stay;
        ActivityType like = ActivityType::NONE; ///< she moves as with this kind, not its own
        bool bySeat = false;                    ///< its row has a movement for each kind of seat
        bool getsUp = false;                    ///< from the place where she is
        bool hidesShine = false;
        std::optional<int> dragPriority; ///< of the thing meanwhile
    };

    UseActivityState(PersonageController& doll, Row row) : AActivityState(doll), row(row) {}
    void Play(MovableActivity& item) override;
    void StopPlay() override { GiveUp(); }

private:
    int SeatIndex() const;

    Row row;
};

/// Its break state: the prop goes.
class DoneActivityState : public AActivityState {
public:
    struct Row {
        bool tired = false;
        bool props = true;  ///< they are taken off
        bool shine = false; ///< it is shown again
        Pause pause;
        bool walks = true; ///< after the pause; else she lingers where she has used it
    };

    DoneActivityState(PersonageController& doll, Row row) : AActivityState(doll), row(row) {}
    void Play(MovableActivity& item) override;

private:
    Row row;
};

/// She stands still and just holds it.
class HoldActivityState : public AActivityState {
public:
    struct Row {
        float seconds = Stay::forGood;
        bool comesAlong = false; ///< it comes along when she is carried
    };

    HoldActivityState(PersonageController& doll, Row row) : AActivityState(doll), row(row) {}
    void Play(MovableActivity& item) override;
    void StopPlay() override;

private:
    Row row;
};

/// Its break state: she walks on if she walks, and else idles.
class LetGoActivityState : public AActivityState {
public:
    struct Row {
        bool props = false;   ///< they are taken off
        bool mayWish = false; ///< right away, if she stands about
        Pause pause{3, 4};
        bool walks = true; ///< after the pause; else she lingers where she has held it
    };

    LetGoActivityState(PersonageController& doll, Row row) : AActivityState(doll), row(row) {}
    void Play(MovableActivity& item) override;

private:
    Row row;
};

// ---- for the rows of PersonageActivitiesSatesController ----

inline auto Use(UseActivityState::Row row) { return StateOf<UseActivityState>(row); }
inline auto Done(DoneActivityState::Row row = {}) { return StateOf<DoneActivityState>(row); }
inline auto Hold(HoldActivityState::Row row = {}) { return StateOf<HoldActivityState>(row); }
inline auto LetGo(LetGoActivityState::Row row = {}) { return StateOf<LetGoActivityState>(row); }

} // namespace Location
