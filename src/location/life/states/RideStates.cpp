/*
 * Lets her ride the gyro scooter or the one-wheel along a way loaded by kind, and back to the
 * start. As a place, the board itself is moved and is put back when the stay stops. As a thing, it
 * is her prop, and the doll's own transform is moved from where the thing started. Both use
 * RideRound, which needs its transform to stand at the start already, since it reads the closing
 * point from there.
 */
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/ItemForms.h"
#include "location/life/states/PathData.h"
#include "location/life/states/PlaceForms.h"

// The gyro scooter and the one-wheel. A club has them as places that carry her, or as things that she takes.

namespace Location {
namespace {

using DtataPathLoading::PathData;
using DtataPathLoading::PathDataLoader::GetPathData;
using Engine::Tween;

constexpr float movementTime = 8;               // s for one round
constexpr int scooterTurns = 4, wheelTurns = 7; // way points from which she rides back
constexpr int ridingBack = 1;                   // in the row of movements

/// Moves `what` along the way and back to where it stands. Without a way nothing moves.
Tween RideRound(PersonageController& doll, Transform& what, const Ref<PathData>& way, TakerType kind) {
    if (!way) return {};
    Engine::Path round{way->path};
    // The start closes the round: a way of three points is followed through those and then back to
    // where it began.
    round.points.push_back(what.Position());
    round.onPoint = {&doll, [&doll, kind](int point) {
                         // At this point the riding movement changes to the one for the way back:
                         // point 4 for the scooter, point 7 for the one-wheel. A way with fewer
                         // points never gets there.
                         if (point == (kind == TakerType::GYROSCOOTER ? scooterTurns : wheelTurns))
                             doll.animationController->PropsOneAnimation(kind, ridingBack, true);
                     }};
    // Linear, so the speed is even; a longer way is ridden faster, as a round takes 8 s whatever
    // its length.
    return Tween::Follow(&what, std::move(round), movementTime).Ease(Engine::Ease::Linear);
}

class SportInventarTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        TakeStand();
        doll.propsController->SetProps(place.takerType);
        Show(Move::Loop, place.takerType);
        // A wished ride is given 9 s, a second more than the round takes; any other ends with the
        // round at 8 s.
        if (IsWished(place))
            EnjoyOrLeave(place, {.wished = 9});
        else
            doll.DelayBreakCurrentTaker(movementTime);
        // Kept because StopPlay is not given the place.
        board = place.transform;
        startPosition = board->Position();
        riding = RideRound(doll, *board, GetPathData(place.takerType), place.takerType);
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        // The ride is killed before the board is put back, or it would go on moving the board away
        // from there.
        riding.Kill();
        if (board) board->SetPosition(startPosition);
        GiveUp();
    }

private:
    Ref<Transform> board;
    Vec3 startPosition;
    Tween riding;
};

class SportInventar2ActivityState : public UseActivityState {
public:
    // Wished she has it for 10 s, otherwise for just one round of 8 s.
    explicit SportInventar2ActivityState(PersonageController& doll)
        : UseActivityState(doll, {.stay = {10, movementTime}, .getsUp = true, .hidesShine = true}) {}

    void Play(MovableActivity& item) override {
        doll.movementController->Rotate(false);
        UseActivityState::Play(item);
        // Must come before RideRound, which takes her position at that moment as the end of the
        // round.
        doll.transform->SetPosition(item.startPosition);
        const bool isScooter = item.activityType == ActivityType::GYROSCOOTER;
        // The way is looked up by the activity's kind, but the turning point and the movements go
        // by the place's kind, so the one is matched to the other.
        RideRound(doll, *doll.transform, GetPathData(item.activityType),
                  isScooter ? TakerType::GYROSCOOTER : TakerType::ONE_WHEEL);
    }
};

class SportInventar2ActivityBreakState : public DoneActivityState {
public:
    explicit SportInventar2ActivityBreakState(PersonageController& doll)
        : DoneActivityState(doll, {.tired = true, .shine = true, .pause = {0, 2}}) {}

    void Play(MovableActivity& item) override {
        DoneActivityState::Play(item);
        // Puts her one unit left and one down from the thing's start, so that she does not stand
        // on it: a start of (3, 2) gives (2, 1).
        doll.transform->SetPosition(Vec2(item.startPosition) + beside);
    }

private:
    static constexpr Vec2 beside{-1, -1};
};

} // namespace

void AddRideStates() {
    // Both kinds share one state, which reads the kind from the place. She pauses 5 to 7 after it,
    // against 0 to 2 after the thing.
    PersonageTakersStateController::table.Add(
        {TakerType::GYROSCOOTER, TakerType::ONE_WHEEL}, StateOf<SportInventarTakerState>(),
        Leave({.way = Way::Slide, .mood = Mood::Tired, .props = true, .pause = {5, 7}}));
    // These states take no values after the doll, so the form of Add that is given just the
    // classes will do.
    PersonageActivitiesSatesController::table
        .Add<SportInventar2ActivityState, SportInventar2ActivityBreakState>(
            {ActivityType::GYROSCOOTER, ActivityType::ONE_WHEEL});
}

} // namespace Location
