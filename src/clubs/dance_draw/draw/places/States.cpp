#include "clubs/dance_draw/draw/places/States.h"

#include "clubs/dance_draw/PerformanceStates.h"
#include "clubs/dance_draw/draw/places/DrawingPlaces.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/states/BreakStates.h"
#include "location/life/states/ItemForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::DrawClub {
namespace {

// ---- at the places ----

/// Without a brush she stands at the easel and asks for one.
class BrushDrawingPlaceTakerState : public PerformerState {
public:
    using PerformerState::PerformerState;

protected:
    void OnJoined(AGamePlace& game) override {
        if (game.IsPlayerPrepared(doll)) return game.StartGame();
        doll.wishController->ShowWishCloud(WishType::DRAW_PAINTS);
    }
};

// ---- with the tools ----

/// She gets up and holds it.
class BrushActivityState : public PerformanceItemState {
public:
    explicit BrushActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::PAINTING_BRUSH_PLACE) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        doll.BreakTakers();
        if (!item.currentTaker) return; // the place that she left has emptied her hands
        doll.KillAllMovements();
        Show(Move::Idle, item.activityType);
    }
};

/// She holds the sheet.
class PaperPencilActivityState : public PerformanceItemState {
public:
    explicit PaperPencilActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::PAPER_PENCIL_PLACE) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        item.ChangeHitPriority(overTheDoll);
        doll.propsController->SetProps(ActivityType::PAPER, item.id);
        Show(Move::Idle, item.activityType);
    }
};

/// She goes to the spray place at once, and the view with her. Who only waited there makes room.
class SprayActivityState : public PerformanceItemState {
public:
    explicit SprayActivityState(PersonageController& doll)
        : PerformanceItemState(doll, TakerType::PAINTING_SPRAY_PLACE) {}

protected:
    void PlayElsewhere(MovableActivity& item) override {
        doll.BreakTakers();
        const auto spray = item.Get<PaintingSprayController>();
        if (!spray || !item.currentTaker) return;
        ActivityTaker& place = *spray->PlaceTaker();
        place.Get<AGamePlace>()->ClearPlayers();
        if (doll.wishController->IsItWishedActivity(place)) doll.wishController->wishCompleted = true;
        const Vec3 from = doll.transform->Position();
        place.SetActivity(*doll.activityComponent);
        doll.GlideFrom(from);
        World::Find<CameraFollow>()->SetOnPos(place.transform->Position(), true, true);
    }
};

} // namespace

void AddDrawingStates() {
    auto& places = PersonageTakersStateController::table;
    const auto leave = StateOf<DrawingPlaceBreakTakerState>();
    places.Add({TakerType::PAINTING_BRUSH_PLACE}, StateOf<BrushDrawingPlaceTakerState>(), leave);
    places.Add({TakerType::PAPER_PENCIL_PLACE}, StateOf<SeatedPerformerState>(WishType::DRAW_PENCIL), leave);
    places.Add({TakerType::PAINTING_SPRAY_PLACE}, StateOf<PerformerState>(), leave);

    auto& things = PersonageActivitiesSatesController::table;
    things.Add({ActivityType::PAINTING_BRUSH}, StateOf<BrushActivityState>(), Done());
    things.Add({ActivityType::PAPER_PENCIL}, StateOf<PaperPencilActivityState>(), Done());
    things.Add({ActivityType::PAINTING_SPRAY}, StateOf<SprayActivityState>(), Done());
}

} // namespace Location::DrawClub
