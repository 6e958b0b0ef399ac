#include "location/life/states/ATakerState.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

void ADollState::Show(Move move, MoveKind kind, int index) {
    PersonageAnimationController& body = *doll.animationController;
    const PersonagePosition position = doll.currentPosition;
    switch (move) {
    case Move::Idle:
        return body.SetIdleAnimation();
    case Move::Loop:
        return body.PropsOneAnimation(kind, index, true, position);
    case Move::Once:
        return body.PropsOneAnimation(kind, index, false, position);
    case Move::ThenIdle:
        return body.PropsTransitionToIdleAnimation(kind, index, position);
    case Move::Cycle:
        return body.PropsCycleAnimation(kind, position);
    case Move::AnyLoop:
        body.PropsCycleAnimation(kind, position);
        return body.StopAllAnimCoroutines();
    }
}

float ADollState::SecondsOf(float stay) const {
    return stay == Stay::oneMove ? doll.animationController->GetAnimationDuration() : stay;
}

// ---- at a place ----

void ATakerState::StopPlay() { doll.animationController->ResetLastIdleAnimation(); }

bool ATakerState::IsWished(const ActivityTaker& place) const {
    return !doll.goOnTakerFromRaycast && doll.wishController->IsItWishedActivity(place);
}

void ATakerState::EnjoyOrLeave(const ActivityTaker& place, Stay stay) {
    if (stay.wished != Stay::forGood && IsWished(place))
        return doll.StartFillCompleteIndicator(SecondsOf(stay.wished), ActivitiesTypes::Taker);
    if (stay.otherwise != Stay::forGood) doll.DelayBreakCurrentTaker(SecondsOf(stay.otherwise));
    doll.wishController->DropWish();
}

void ATakerState::TakeStand() {
    doll.activityComponent->isOnExceptionTaker = true;
    doll.activityComponent->GoStand();
    doll.BreakAllActivitiesWithoutTyped();
    doll.ShowShine(false);
    doll.KillAllMovements(); // last: what she let go of may have sent her walking
}

void ATakerState::GiveUp() {
    doll.activityComponent->isOnExceptionTaker = false;
    doll.StopFillCompleteIndicator();
    doll.BreakAllActivitiesWithoutTyped();
}

// ---- with a thing ----

bool AActivityState::IsWished(const Activity& item) const {
    return doll.wishController->IsItWishedActivity(item);
}

void AActivityState::EnjoyOrRelease(const Activity& item, Stay stay) {
    if (stay.wished != Stay::forGood && IsWished(item))
        return doll.StartFillCompleteIndicator(SecondsOf(stay.wished), ActivitiesTypes::Activity);
    if (stay.otherwise != Stay::forGood) doll.DelayBreakCurrentActivity(SecondsOf(stay.otherwise));
    doll.wishController->DropWish();
}

void AActivityState::GiveUp() {
    doll.StopFillCompleteIndicator();
    doll.BreakAllActivitiesWithoutTyped();
}

} // namespace Location
