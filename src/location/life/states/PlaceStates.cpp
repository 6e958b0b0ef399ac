/*
 * Fills the table of places: most rows are values for Stand, Sit and Leave, and three kinds have
 * classes of their own. An entrance hands her over to its EntryPointController, the water gun lets
 * an unrelated wish go on, and the life buoy changes how she is drawn and touched while she
 * floats. What those states change is put back partly in StopPlay and partly in the break state,
 * so both have to be kept in step.
 */
#include "location/core/doll/PersonageActivity.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/PlaceForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {
namespace {

// ---- an entrance to a game ----

constexpr int touchedFirst = 300; // she waits among much that can be touched

class EntryPointTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        const auto entrance = place.Get<EntryPointController>();
        doll.StopFillCompleteIndicator();
        TakeStand();
        doll.wishController->EndWish();
        doll.activityComponent->ChangeHitPriority(touchedFirst);
        // A place without the controller still holds her standing with the raised priority, but
        // nothing is entered.
        if (!entrance) return;
        if (entrance->position == PersonagePosition::SIT)
            doll.activityComponent->GoSit();
        else
            Show(Move::ThenIdle, ActionsTypes::WELCOME, Random::Int(0, 2));
        // Comes last, when her wish has ended and she already sits or welcomes.
        entrance->Entry(doll);
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        doll.activityComponent->BackHitPriority();
    }
};

// Does not go through Leave: she is let go where she is, and neither a walk nor a pause is started
// for her here.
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

// ---- the water gun, at which she goes on wishing for something else ----

class WaterGunTakerState : public StandTakerState {
public:
    // With Move::Idle and no props she just stands there when her wish is met.
    explicit WaterGunTakerState(PersonageController& doll)
        : StandTakerState(doll, {Move::Idle, false, stay}) {}

    void Play(ActivityTaker& place) override {
        if (IsWished(place)) return StandTakerState::Play(place);
        // Her wish is for something else or there is none, so EnjoyOrLeave is skipped and a plain
        // timer of 3 s ends the stay.
        TakeStand();
        doll.EnableObstaclesDetectionCollider(true); // it stands where all walk: they go round her
        doll.DelayBreakCurrentTaker(stay.otherwise);
    }

private:
    // Static, since the constructor hands it to the base class before any member of this object
    // exists.
    static constexpr Stay stay{4, 3};
};

// ---- a life buoy, in which she floats until it is taken away ----

class LifeBuoyTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker&) override {
        TakeStand();
        doll.activityComponent->ChangeSortingOrder(0);
        doll.SetMaskInteraction(Engine::MaskInteraction::VisibleOutside);
        // With her main collider off she is not touched through it while she floats. No timer is
        // started, so the stay has no end of its own.
        doll.EnableMainCollider(false);
        doll.EnableTriggerDetectionCollider(false);
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        GiveUp();
        // The main collider is back as soon as the stay stops; the drawing order, the mask and the
        // trigger collider wait for the break state.
        doll.EnableMainCollider(true);
    }
};

class LifeBuoyBreakTakerState : public LeaveTakerState {
public:
    explicit LifeBuoyBreakTakerState(PersonageController& doll)
        : LeaveTakerState(doll, {.way = Way::InPlace, .shine = false}) {}

    void Play(ActivityTaker& place) override {
        // All of this is put back before Leave runs, because Leave steps her aside and sets her
        // moving.
        doll.activityComponent->BackSortingOrder();
        doll.SetMaskInteraction(Engine::MaskInteraction::None);
        doll.EnableTriggerDetectionCollider(true);
        LeaveTakerState::Play(place);
    }
};

} // namespace

void AddPlaceStates() {
    using enum TakerType;
    auto& places = PersonageTakersStateController::table;

    // Stays are in seconds: if she wished for it, and if not.
    places.Add({CHAIR, RECEPTION_CHAIR}, Sit({.stay = {10, 7}}), Leave());
    // A wished armchair is the shorter stay, 4 s against 7 s.
    places.Add({ARMCHAIR}, Sit({.stay = {4, 7}}), Leave());
    places.Add({PILLOW}, Sit({.stay = {4, 7}, .keepsOtherWish = true}), Leave());
    // Here her activities all end, through BreakAllActivities, where other seats use
    // BreakAllActivitiesWithoutTyped.
    places.Add({LONGUE}, Sit({.stay = {10, 3}, .keepsOtherWish = true, .takesAllOff = true}), Leave());

    places.Add({STAGE}, Stand({.move = Move::AnyLoop, .stay = {10, 5}}), Leave({.mood = Mood::Tired}));
    places.Add({SHOWER}, Stand({.move = Move::AnyLoop, .stay = {10, 5}}), Leave());
    places.Add({PHOTO_ZONE_DANCE}, Stand({.move = Move::Cycle, .stay = {15, 7}}), Leave());
    places.Add({MIRROR}, Stand({.move = Move::Cycle, .stay = {4, 3}}), Leave());
    // Props are named in both halves: Stand puts them on and takes them off when stopped, and
    // Leave takes them off at the end.
    places.Add({DRUMS1, DRUMS2}, Stand({.props = true}), Leave({.mood = Mood::Tired, .props = true}));
    places.Add({PIANO}, Stand({.props = true}), Leave({.props = true}));

    // She walks off the bike, and looks tired once she is there.
    places.Add({BLUE_BIKE, PINK_BIKE}, Stand({.props = true, .stay = {10, 7}}),
               Leave({.way = Way::Walk, .mood = Mood::Tired, .props = true}));
    // Slide has her idle on the way down, so TIRED comes only when that way is done.
    places.Add({STEP}, Stand({.props = true, .stay = {10, 3}}),
               Leave({.way = Way::Slide, .mood = Mood::Tired, .props = true}));
    places.Add({TREADMILL}, Stand({.stay = {4, 3}}), Leave({.way = Way::Slide, .mood = Mood::Tired}));
    // One movement ends the stay, wished or not. The shine stays as it is, since Leave is told not
    // to show it.
    places.Add({HANGING_HOOPS_ONE, HANGING_HOOPS_TWO},
               Stand({.move = Move::Loop, .props = true, .stay = {Stay::oneMove, Stay::oneMove}}),
               Leave({.mood = Mood::Tired, .props = true, .shine = false}));

    // She never left the ground, so she steps aside on the spot.
    places.Add({WATER_GUN}, StateOf<WaterGunTakerState>(), Leave({.way = Way::InPlace, .shine = false}));
    places.Add<LifeBuoyTakerState, LifeBuoyBreakTakerState>({LIFE_BUOY});
    places.Add<EntryPointTakerState, EntryPointBreakTakerState>({ENTRY_POINT});
}

} // namespace Location
