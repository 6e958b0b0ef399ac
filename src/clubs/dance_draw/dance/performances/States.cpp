#include "clubs/dance_draw/dance/performances/States.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/games/GamePlayerState.h"
#include "location/life/states/ItemForms.h"
#include "location/life/states/PlaceForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {
namespace {

// ---- at the places ----

/// Her thing doesn't come along when a finger takes her.
class PerformerState : public GamePlayerState {
public:
    explicit PerformerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

    void StopPlay() override {
        GamePlayerState::StopPlay();
        doll.BreakAllActivitiesWithoutTyped();
    }
};

/// Without headphones she stands at the console and asks for them.
class DJTableTakerState : public PerformerState {
public:
    using PerformerState::PerformerState;

protected:
    void OnJoined(AGamePlace& game) override {
        if (game.IsPlayerPrepared(doll)) return game.StartGame();
        doll.propsController->SetProps(TakerType::DJ_CONSOLE);
        doll.wishController->ShowWishCloud(WishType::WANT_HEADPHONES);
    }
};

/// Without a microphone she sits down and asks for one.
class InterviewChairTakerState : public PerformerState {
public:
    using PerformerState::PerformerState;

    void Play(ActivityTaker& place) override {
        AGamePlace& game = *place.Get<AGamePlace>();
        if (game.IsPlayerPrepared(doll)) return PerformerState::Play(place);
        game.SetPlayer(doll);
        doll.activityComponent->GoSit();
        doll.wishController->ShowWishCloud(WishType::WANT_MICROFONE);
        doll.SuspendWish();
    }
};

// ---- with the things ----

/// Her wish waits for the performance, which begins now if she is at its place.
class PerformanceItemState : public AActivityState {
public:
    PerformanceItemState(PersonageController& doll, TakerType stage) : AActivityState(doll), stage(stage) {}

    void Play(MovableActivity& item) override {
        doll.KillAllMovements();
        doll.wishController->HideWishCloud();
        doll.SuspendWish();
        const Ref<ActivityTaker> place = doll.activityComponent->currentTaker;
        if (!place || place->takerType != stage) return PlayElsewhere(item);
        ShowProps(item);
        doll.ShowShine(false);
        place->Get<AGamePlace>()->StartGame();
    }

protected:
    virtual void PlayElsewhere(MovableActivity& item) = 0;
    void ShowProps(const Activity& item) { doll.propsController->SetProps(item.activityType, item.id); }

private:
    TakerType stage;
};

/// She gets up and dances.
class HeadphonesActivityState : public PerformanceItemState {
public:
    explicit HeadphonesActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::DJ_TABLE_PLACE) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        doll.BreakTakers();
        if (!item.currentTaker) return; // the place that she left has emptied her hands
        ShowProps(item);
        Show(Move::Cycle, item.activityType);
    }
};

/// She just holds it.
class MicrophoneActivityState : public PerformanceItemState {
public:
    explicit MicrophoneActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::INTERVIEW_CHAIR) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        ShowProps(item);
        Show(Move::Idle, item.activityType);
    }
};

} // namespace

void AddPerformanceStates() {
    auto& places = PersonageTakersStateController::table;
    places.Add({TakerType::DJ_TABLE_PLACE}, StateOf<DJTableTakerState>(),
               Leave({.props = true, .shine = false}));
    places.Add({TakerType::INTERVIEW_CHAIR}, StateOf<InterviewChairTakerState>(), Leave({.props = true}));

    auto& things = PersonageActivitiesSatesController::table;
    things.Add({ActivityType::HEADPHONES}, StateOf<HeadphonesActivityState>(),
               LetGo({.props = true, .restartsWish = true}));
    things.Add({ActivityType::MICROPHONE}, StateOf<MicrophoneActivityState>(), Done());
}

} // namespace Location::RurerEdar
