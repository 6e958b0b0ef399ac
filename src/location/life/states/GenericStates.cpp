#include "location/life/states/GenericStates.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/life/states/PersonageStates.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

using enum ActivityType;

// ---- a seat ----

class ChairTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        doll.BreakAllActivitiesWithoutTyped();
        doll.ShowShine(false);
        doll.KillAllMovements();
        if (!doll.goOnTakerFromRaycast) {
            doll.activityComponent->GoSit();
            return EnjoyOrLeave(place, 10, 7);
        }
        doll.activityComponent->StartSitRoutine();
        doll.DelayBreakCurrentTaker(7);
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        doll.StopFillCompleteIndicator();
        doll.BreakAllActivitiesWithoutTyped();
    }
};

class ChairBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker&) override {
        doll.StopDelayBreakTakerCoroutine();
        doll.activityComponent->isOnExceptionTaker = false;
        doll.ShowShine(true);
        doll.activityComponent->GoEndStand({&doll, [this] { doll.animationController->SetIdleAnimation(); }});
        doll.wishController->StartRestartWish(true);
        doll.ActivateMoving(2, 4);
    }
};

// ---- an entrance to a game ----

constexpr int touchedFirst = 300; // she waits among much that can be touched

class EntryPointTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        PersonageActivity& she = *doll.activityComponent;
        she.isOnExceptionTaker = true;
        const auto entrance = place.Get<EntryPointController>();
        doll.KillAllMovements();
        doll.StopFillCompleteIndicator();
        if (entrance && entrance->position == PersonagePosition::SIT)
            she.GoSit();
        else
            she.GoStand();
        doll.CancelWish();
        doll.ShowShine(false);
        doll.BreakAllActivitiesWithoutTyped();
        she.ChangeHitPriority(touchedFirst);
        if (!entrance) return;
        if (doll.currentPosition == PersonagePosition::STAY)
            doll.animationController->PropsTransitionToIdleAnimation(ActionsTypes::WELCOME,
                                                                     Random::Int(0, 2));
        entrance->Entry(doll);
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        doll.activityComponent->BackHitPriority();
    }
};

class EntryPointBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        doll.activityComponent->isOnExceptionTaker = false;
        doll.activityComponent->ResetParent();
        doll.activityComponent->BackHitPriority();
        if (auto entrance = place.Get<EntryPointController>()) entrance->Exit();
    }
};

// ---- drinks ----

class DrinkActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    static inline const ActivityTaker::Kinds drinks = {DRINK_COCTAIL, EMPTY_GLASS, DRINK_CUPS,
                                                       DRINK_SODA,    DRINK_PACKS, DRINK_FRESH};

    void Play(MovableActivity& item) override {
        doll.KillAllMovements();
        doll.BreakAllActivitiesWithoutTyped(drinks);
        doll.propsController->SetProps(item.activityType, item.id);
        doll.animationController->PropsOneAnimation(Movement(item.activityType), SeatIndex(), true,
                                                    doll.currentPosition);
        EnjoyOrRelease(item, 10, 3);
    }
    void StopPlay() override {
        doll.StopFillCompleteIndicator();
        doll.BreakAllActivitiesWithoutTyped();
    }

private:
    static ActivityType Movement(ActivityType drink) {
        if (drink == EMPTY_GLASS) return DRINK_SODA;
        return drink == DRINK_SODA || drink == DRINK_FRESH ? drink : DRINK_COCTAIL;
    }
    /// Each kind of seat has its own movement.
    int SeatIndex() const {
        const auto& place = doll.activityComponent->currentTaker;
        if (!place) return 0;
        return place->takerType == TakerType::PILLOW ? 2 : place->takerType == TakerType::LONGUE ? 1 : 0;
    }
};

class DrinkBreakActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity&) override {
        doll.EnableMainCollider(true);
        doll.StopDelayBreakActivityCoroutine();
        doll.propsController->RemoveProps();
        doll.wishController->StartRestartWish(true);
        doll.animationController->SetIdleAnimation();
        doll.CarryOn();
    }
};

// ---- what she just holds ----

class BackgroundItemActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity&) override {
        doll.isHasBackgroundActivity = true;
        doll.EnableMainCollider(true);
        doll.KillAllMovements();
        doll.animationController->SetIdleAnimation();
        doll.DelayBreakCurrentActivity(3);
    }
    void StopPlay() override {
        doll.StopFillCompleteIndicator();
        doll.BreakAllActivitiesWithoutTyped();
    }
};

class BackgroundItemBreakActionState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity&) override {
        doll.isHasBackgroundActivity = false;
        doll.EnableMainCollider(true);
        doll.StopDelayBreakActivityCoroutine();
        doll.KillAllMovements();
        doll.animationController->SetIdleAnimation();
        doll.CarryOn();
    }
};

void AddGenericStates() {
    auto& places = PersonageTakersStateController::table;
    places.Add<ChairTakerState, ChairBreakTakerState>({TakerType::CHAIR, TakerType::RECEPTION_CHAIR});
    places.Add<EntryPointTakerState, EntryPointBreakTakerState>({TakerType::ENTRY_POINT});

    auto& things = PersonageActivitiesSatesController::table;
    things.Add<BackgroundItemActivityState, BackgroundItemBreakActionState>({BACKGROUND_ITEM});
    things.Add<DrinkActivityState, DrinkBreakActivityState>(
        {DRINK_COCTAIL, EMPTY_GLASS, DRINK_CUPS, DRINK_SODA, DRINK_PACKS, DRINK_FRESH});
}

} // namespace Location
