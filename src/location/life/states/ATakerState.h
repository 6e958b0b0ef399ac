#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

#include <variant>

namespace Location {

class PersonageController;

/// Seconds for which a doll stays at a place or keeps a thing.
struct Stay {
    static constexpr float forGood = -1; ///< until the player ends it
    static constexpr float oneMove = -2; ///< as long as the movement that she has just begun takes
    float wished = forGood;              ///< she wished for it: then she pays
    float otherwise = forGood;
};

/// Whole seconds, both ends included, after which she walks again.
struct Pause {
    int from = 2, to = 4;
};

/// What she shows with a thing or at a place, from the row of movements of its kind.
enum class Move {
    Idle,     ///< none of them
    Loop,     ///< the first, over and over
    Once,     ///< the first, and she stays as it ends
    ThenIdle, ///< the first, then an idle
    AnyLoop,  ///< one of them, over and over
    Cycle,    ///< all in turn
};

/// What the states of places and of things have in common. Steps of a state run on the doll,
/// `doll.Start(bouncing, Bounce());`, and end with the state.
class ADollState : public Engine::Tracked {
public:
    explicit ADollState(PersonageController& doll) : doll(doll) {}

protected:
    /// As she stands or sits now. `index`: which one of the row counts as the first.
    void Show(Move move, std::variant<ActivityType, TakerType, ActionsTypes> kind, int index = 0);
    void ShowTired() { Show(Move::Once, ActionsTypes::TIRED); }
    float SecondsOf(float stay) const;

    PersonageController& doll;
};

/// What a doll does at one kind of place. A new one is made each time that she is put there, and another one,
/// its break state, when she leaves; see PersonageTakersStateController.
class ATakerState : public ADollState {
public:
    using ADollState::ADollState;

    virtual void Play(ActivityTaker& place) {}
    /// A finger takes her, or she has to do something else. Heirs call it as well.
    virtual void StopPlay();

protected:
    /// The player put her where she wished to be.
    bool IsWished(const ActivityTaker& place) const;
    /// If so, she enjoys it and pays; otherwise she just leaves after a while. Either way her wish is over.
    void EnjoyOrLeave(const ActivityTaker& place, Stay stay);
    /// She stands there at once, still, with empty hands that take nothing.
    void TakeStand();
    /// For `StopPlay`: nothing is paid, and her hands are empty.
    void GiveUp();
};

/// What a doll does with one kind of thing, or when she gives it back.
class AActivityState : public ADollState {
public:
    using ADollState::ADollState;

    virtual void Play(MovableActivity& item) {}
    /// A finger takes her. Unless an heir lets go of the thing here, it comes along.
    virtual void StopPlay() {}

protected:
    /// If she wished for it, she enjoys it and pays; otherwise she just lets go after a while. Either way her
    /// wish is over.
    void EnjoyOrRelease(const Activity& item, Stay stay);
    bool IsWished(const Activity& item) const;
    /// For `StopPlay`: nothing is paid, and her hands are empty.
    void GiveUp();
};

} // namespace Location
