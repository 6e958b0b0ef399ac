/*
 * Fills the table of activities: each row names some kinds of things, the state she takes on with
 * them and the state that ends it. Most rows are just values for the Use, Done, Hold and LetGo
 * forms. Five kinds of behaviour need more and have classes here, which add payment, wish clouds
 * or drag priority to the holding. Those changes of priority last until the break state of the
 * same row calls BackHitPriority, so the two states of a row have to fit each other.
 */
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/ItemForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

using enum ActivityType;

namespace {

constexpr int underTheDoll = 2; // drag priority of what lies round her: a finger takes her first

/// A wish for it is paid at once. She keeps it, and may wish for something else.
class BaloonRopeActivityState : public HoldActivityState {
public:
    // With an empty row seconds stays at forGood, so no timer ends it, and comesAlong stays false,
    // so StopPlay gives the thing up.
    explicit BaloonRopeActivityState(PersonageController& doll) : HoldActivityState(doll, {}) {}

    void Play(MovableActivity& item) override {
        // The wish is settled before she starts to hold it: paid if it was for this thing, and
        // dropped without pay if not.
        if (IsWished(item))
            doll.AddResources();
        else
            doll.wishController->DropWish();
        HoldActivityState::Play(item);
    }
};

class PillowCubeActivityState : public HoldActivityState {
public:
    explicit PillowCubeActivityState(PersonageController& doll) : HoldActivityState(doll, {}) {}

    void Play(MovableActivity& item) override {
        // She leaves her place before the holding starts, as Hold itself does not take her off a
        // seat.
        doll.BreakTakers();
        HoldActivityState::Play(item);
    }
};

class FootBallActivityState : public HoldActivityState {
public:
    // As it comes along, StopPlay does not give it up when she is carried.
    explicit FootBallActivityState(PersonageController& doll)
        : HoldActivityState(doll, {.comesAlong = true}) {}

    void Play(MovableActivity& item) override {
        HoldActivityState::Play(item);
        // At 60 a finger gets the ball before her; LetGo puts the old priority back.
        item.ChangeHitPriority(overTheDoll);
        doll.wishController->HideWishCloud();
    }
};

/// On the lane she asks for the shoes that she lacks. Masters need none.
class BowlingBallActivityState : public HoldActivityState {
public:
    explicit BowlingBallActivityState(PersonageController& doll)
        : HoldActivityState(doll, {.comesAlong = true}) {}

    void Play(MovableActivity& item) override {
        HoldActivityState::Play(item);
        const auto& place = doll.activityComponent->currentTaker;
        // Away from the lane she just holds the ball, and her wish cloud stays as it is.
        if (!place || place->takerType != TakerType::BOWLING_PLACE) return;
        // The cloud asks for shoes if she is an avatar and no BOWLING_SHOES are found on her;
        // otherwise it is hidden.
        if (doll.IsAvatar() && !doll.takerComponent->TryToFindActivity(BOWLING_SHOES))
            doll.wishController->ShowWishCloud(WishType::SPORTS_BOOTS);
        else
            doll.wishController->HideWishCloud();
    }
};

/// She stands on it, also while she is carried to the water. A wish for it is paid at once, and is over.
class SwimBoardActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity& item) override {
        if (IsWished(item)) doll.AddResources(PersonageController::wishReward, item.transform->Position());
        doll.wishController->HideWishCloud();
        // The board lies under her, so at priority 2 a finger takes her and not the board.
        item.ChangeHitPriority(underTheDoll);
        doll.KillAllMovements();
        doll.propsController->SetProps(item.activityType, item.id);
        Show(Move::Loop, item.activityType);
    }
};

} // namespace

void AddItemStates() {
    auto& things = PersonageActivitiesSatesController::table;
    // One movement long, whether she wished for it or not.
    constexpr Stay oneMove{Stay::oneMove, Stay::oneMove};
    const auto lingers = Done({.walks = false});

    // Stays are in seconds: if she wished for it, and if not. These she may use on a seat:
    things.Add({FOOD, BLENDER_FRUITS},
               Use({.move = Move::ThenIdle, .stay = oneMove, .like = FOOD, .bySeat = true}),
               Done({.props = false, .walks = false}));
    // A wished drink lasts 10 s, another 3 s. The three kinds share the movements of DRINK_COCTAIL
    // but keep their own props, since like changes what Show gets and not what SetProps gets.
    things.Add({DRINK_COCTAIL, DRINK_CUPS, DRINK_PACKS},
               Use({.stay = {10, 3}, .like = DRINK_COCTAIL, .bySeat = true}), lingers);
    things.Add({DRINK_SODA, EMPTY_GLASS}, Use({.stay = {10, 3}, .like = DRINK_SODA, .bySeat = true}),
               lingers);
    // Without like it moves as its own kind, so the movements by seat are looked up under
    // DRINK_FRESH.
    things.Add({DRINK_FRESH}, Use({.stay = {10, 3}, .bySeat = true}), lingers);
    things.Add({BOOK}, Use({.stay = {15, 3}}), lingers);
    things.Add({PHONE}, Use({.stay = {10.3f, 5.16f}}), Done());
    things.Add({POPCORN}, Use({.stay = {10, 6}}), Done());

    // For these she gets up:
    things.Add({ICE_CREAM, REWARD}, Use({.stay = {10, 3}, .getsUp = true}), lingers);
    things.Add({POWDER}, Use({.stay = {10.3f, 5.16f}, .getsUp = true}), Done());
    things.Add({METER}, Use({.move = Move::Once, .stay = {6.6f, 6.6f}, .getsUp = true}), Done());
    things.Add({DUOZ_GUITAR, RS_GUITAR, RS_GUITAR1}, Use({.getsUp = true}), Done());
    things.Add({RS_TRUBA}, Use({.getsUp = true}), Done({.shine = true}));
    // The hoop has priority 2 while it turns round her, until Done gives back its own.
    things.Add({HOOP}, Use({.stay = {10, 3}, .getsUp = true, .dragPriority = underTheDoll}),
               Done({.tired = true}));
    things.Add({POM_POMS}, Use({.move = Move::Cycle, .stay = {10, 6}, .getsUp = true}),
               Done({.tired = true}));
    // A row that hides the shine needs a Done that shows it again, since Use does not bring it
    // back.
    things.Add({ROLLER_SHOES}, Use({.stay = {10, Stay::oneMove}, .getsUp = true, .hidesShine = true}),
               Done({.tired = true, .shine = true}));
    const auto afterSport = Done({.tired = true, .shine = true, .pause = {5, 7}});
    things.Add({JUMP_ROPE, DUMBBELS, CLUBS},
               Use({.move = Move::Cycle, .stay = oneMove, .getsUp = true, .hidesShine = true}), afterSport);
    things.Add({WHISTLE, WEIGHT, GYMNASTICS_BALL}, Use({.stay = oneMove, .getsUp = true, .hidesShine = true}),
               afterSport);

    // These she just holds:
    things.Add({BACKGROUND_ITEM, TENNIS_BALL}, Hold({.seconds = 3}), LetGo({.walks = false}));
    things.Add({BALOON_ROPE}, StateOf<BaloonRopeActivityState>(), LetGo());
    things.Add({PILLOW_CUBE}, StateOf<PillowCubeActivityState>(), LetGo());
    things.Add({BOWLING_BALL}, StateOf<BowlingBallActivityState>(), LetGo());
    // Playing hid her wish cloud, so once she lets go standing, off any place and without a wish,
    // she starts a new one.
    things.Add({FOOT_BALL}, StateOf<FootBallActivityState>(), LetGo({.mayWish = true}));
    // SwimBoard puts on props itself, so here LetGo has to take them off.
    things.Add({SUB_BOARD, SERF_BOARD}, StateOf<SwimBoardActivityState>(),
               LetGo({.props = true, .walks = false}));
}

} // namespace Location
