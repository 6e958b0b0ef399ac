#include "clubs/dance_draw/dance/performances/States.h"

#include "clubs/dance_draw/PerformanceStates.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/states/ItemForms.h"
#include "location/life/states/PlaceForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {
namespace {

// ---- at the places ----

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

// ---- with the things ----

/// She gets up and dances.
class HeadphonesActivityState : public PerformanceItemState {
public:
    explicit HeadphonesActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::DJ_TABLE_PLACE) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        doll.BreakTakers();
        if (!item.currentTaker) return; // the place that she left has emptied her hands
        doll.KillAllMovements();        // and sent her off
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
    places.Add({TakerType::INTERVIEW_CHAIR}, StateOf<SeatedPerformerState>(WishType::WANT_MICROFONE),
               Leave({.props = true}));

    auto& things = PersonageActivitiesSatesController::table;
    things.Add({ActivityType::HEADPHONES}, StateOf<HeadphonesActivityState>(), LetGo({.props = true}));
    things.Add({ActivityType::MICROPHONE}, StateOf<MicrophoneActivityState>(), Done());
}

} // namespace Location::RurerEdar
