/*
 * Plays the four forms of states for things: two for while she has one, using it or just holding
 * it, and two for when she is done with it. The break forms undo what the first ones set: they
 * give the thing its own drag priority back, stop the delayed break, clear isHasBackgroundActivity
 * and turn on the main collider. Then they pick her animation and let her walk on or linger.
 */
#include "location/life/states/ItemForms.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

void UseActivityState::Play(MovableActivity& item) {
    if (row.getsUp) doll.BreakTakers();
    doll.KillAllMovements();
    if (row.hidesShine) doll.ShowShine(false);
    doll.propsController->SetProps(item.activityType, item.id);
    Show(row.move, row.like == ActivityType::NONE ? item.activityType : row.like, SeatIndex());
    EnjoyOrRelease(item, row.stay);
    if (row.dragPriority) item.ChangeHitPriority(*row.dragPriority);
}

// Picks among the movements of one kind: 2 on a pillow, 1 on a longue, and 0 on other seats, when
// she is not sitting or when the row has no movements by seat.
int UseActivityState::SeatIndex() const {
    const auto& place = doll.activityComponent->currentTaker;
    if (!row.bySeat || !place || doll.currentPosition != PersonagePosition::SIT) return 0;
    return place->takerType == TakerType::PILLOW ? 2 : place->takerType == TakerType::LONGUE ? 1 : 0;
}

void DoneActivityState::Play(MovableActivity& item) {
    doll.isHasBackgroundActivity = false;
    item.BackHitPriority();
    if (row.walks) doll.KillAllMovements();
    doll.EnableMainCollider(true);
    doll.StopDelayBreakActivityCoroutine();
    if (row.props) doll.propsController->RemoveProps();
    if (row.shine) doll.ShowShine(true);
    // Being tired wins over walking. For a row that walks, isMoving is asked after
    // KillAllMovements has run above.
    if (row.tired)
        ShowTired();
    else if (doll.movementController->isMoving) // her seat has sent her off with it
        doll.animationController->SetWalkAnimation();
    else
        doll.animationController->SetIdleAnimation();
    if (row.walks)
        doll.CarryOn(row.pause.from, row.pause.to);
    else
        doll.Linger();
}

void HoldActivityState::Play(MovableActivity&) {
    doll.isHasBackgroundActivity = true;
    doll.EnableMainCollider(true);
    doll.KillAllMovements();
    doll.animationController->SetIdleAnimation();
    // A row for good starts no timer, so something else has to end the holding.
    if (row.seconds != Stay::forGood) doll.DelayBreakCurrentActivity(row.seconds);
}

void HoldActivityState::StopPlay() {
    if (!row.comesAlong) GiveUp();
}

void LetGoActivityState::Play(MovableActivity& item) {
    doll.isHasBackgroundActivity = false;
    item.BackHitPriority();
    doll.EnableMainCollider(true);
    doll.StopDelayBreakActivityCoroutine();
    if (row.props) doll.propsController->RemoveProps();
    // She is on her way already, so no pause, lingering or new wish is started.
    if (doll.movementController->isMoving) return doll.animationController->SetWalkAnimation();
    doll.animationController->SetIdleAnimation();
    if (row.walks)
        doll.CarryOn(row.pause.from, row.pause.to);
    else
        doll.Linger();
    if (row.mayWish && !doll.IsOnTaker() && doll.wishController->IsHasNoWish())
        doll.wishController->StartWish();
}

} // namespace Location
