/*
 * Plays the common forms of states at places: standing, sitting and getting off. A row of values
 * decides what she shows, how long she stays and how she leaves. Stopping a stay gives it up,
 * while the break state stops the timer, takes her off and sets her moving again.
 */
#include "location/life/states/PlaceForms.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"

namespace Location {

void StandTakerState::Play(ActivityTaker& place) {
    TakeStand();
    if (row.props) doll.propsController->SetProps(place.takerType);
    Show(row.move, place.takerType);
    EnjoyOrLeave(place, row.stay);
}

void StandTakerState::StopPlay() {
    ATakerState::StopPlay();
    GiveUp();
    // Props go here as well as in Leave, so they are also gone when the stay is stopped.
    if (row.props) doll.propsController->RemoveProps();
}

void SitTakerState::Play(ActivityTaker& place) {
    if (row.takesAllOff)
        doll.BreakAllActivities();
    else
        doll.BreakAllActivitiesWithoutTyped();
    doll.ShowShine(false);
    doll.KillAllMovements();
    if (doll.goOnTakerFromRaycast)
        doll.activityComponent->StartSitRoutine();
    else
        doll.activityComponent->GoSit();

    // On a PILLOW with a stay of {4, 7}, a doll who wishes for something else sits 7 s on the
    // plain timer and skips EnjoyOrLeave.
    const bool wishesOn = row.keepsOtherWish && !IsWished(place);
    if (doll.goOnTakerFromRaycast || wishesOn)
        doll.DelayBreakCurrentTaker(row.stay.otherwise);
    else
        EnjoyOrLeave(place, row.stay);
}

void SitTakerState::StopPlay() {
    ATakerState::StopPlay();
    GiveUp();
}

/// It outlives the break state: she may be walking off for a while.
static Callback<> ShowLater(PersonageController& doll, Mood mood) {
    return {&doll, [&doll, mood] {
                if (mood == Mood::Idle) doll.animationController->SetIdleAnimation();
                if (mood == Mood::Tired)
                    doll.animationController->PropsOneAnimation(ActionsTypes::TIRED, 0, false);
            }};
}

void LeaveTakerState::Play(ActivityTaker& place) {
    PersonageActivity& she = *doll.activityComponent;
    const Callback<> showMood = ShowLater(doll, row.mood);
    doll.StopDelayBreakTakerCoroutine();
    she.isOnExceptionTaker = false;
    if (row.shine) doll.ShowShine(true);
    switch (row.way) {
    case Way::Step:
        she.GoEndStand(showMood);
        break;
    case Way::Walk:
        she.EndStandRoutine(place, showMood);
        break;
    case Way::Slide:
        she.EndStandRoutine(place, showMood);
        // Set after the routine has started, so that she idles on the way; the mood follows at its
        // end.
        doll.animationController->SetIdleAnimation();
        break;
    case Way::InPlace:
        she.ResetParent();
        doll.StepAside();
        // No routine runs here that could call it later, so it is called at once.
        showMood();
        break;
    }
    if (row.props) doll.propsController->RemoveProps();
    doll.ActivateMoving(row.pause.from, row.pause.to);
}

} // namespace Location
