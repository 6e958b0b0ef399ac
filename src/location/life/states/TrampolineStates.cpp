#include "location/life/states/TrampolineStates.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/StateComponents.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using ActionsTypes::FLOOR_JUMP;

constexpr int bouncingSound = 1; // in the row of FLOOR_JUMP

TrampolineTakerState::TrampolineTakerState(PersonageController& doll)
    : StandTakerState(doll, {.move = Move::Cycle, .stay = {4, 3}}) {}

void TrampolineTakerState::Play(ActivityTaker& place) {
    StandTakerState::Play(place);
    if (const auto trampoline = place.Get<TrampolineController>())
        bouncing.Play(FLOOR_JUMP, trampoline->distanceSoundVolumeController, bouncingSound);
}

void TrampolineTakerState::StopPlay() {
    StandTakerState::StopPlay();
    bouncing.Stop();
}

// ---- the blue one throws her up onto something, and she jumps down again ----

namespace {

constexpr int crouch = 0, fly = 1, land = 2;     // in the row of FLOOR_JUMP
constexpr float enjoyed = 8;                     // s; she is down and off before, and pays then
constexpr float jumpHeight = 3, jumpTime = 0.5f; // units, s
constexpr int orderOnTop = -9;                   // behind all that stands on the floor

/// What is missing is logged.
std::optional<Vec3> Tagged(std::string_view tag) {
    if (const auto point = World::FindWithTag(tag)) return point->transform->Position();
    Log::Warning(Text("The blue trampoline finds nothing with the tag \"", tag, "\""));
    return {};
}

class TrampolineBlueTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override {
        TakeStand();
        const auto top = Tagged("TrampolineJumpPos");
        if (IsWished(place))
            doll.StartFillCompleteIndicator(enjoyed, ActivitiesTypes::Taker, !top);
        else
            doll.wishController->DropWish();
        if (top) doll.Start(jumping, UpAndDown(*top, Tagged("Focus").value_or(doll.transform->Position())));
    }
    void StopPlay() override {
        ATakerState::StopPlay();
        Engine::Stop(jumping);
        flight.Kill();
        doll.activityComponent->BackSortingOrder();
        doll.EnableTriggerDetectionCollider(true);
        GiveUp();
    }

private:
    Steps UpAndDown(Vec3 top, Vec3 ground) {
        PersonageActivity& she = *doll.activityComponent;
        co_await Seconds(2);
        Show(Move::Once, FLOOR_JUMP, crouch);
        co_await Seconds(0.2f);
        she.ChangeLayer("Default");
        she.ChangeSortingOrder(orderOnTop);
        JumpTo(top);
        co_await Seconds(jumpTime);
        Show(Move::Once, FLOOR_JUMP, land);
        co_await Seconds(0.3f);
        Show(Move::Loop, ActionsTypes::HAPPY, Random::Int(0, 3));
        co_await Seconds(3);
        Show(Move::Once, FLOOR_JUMP, crouch);
        co_await Seconds(0.2f);
        JumpTo(ground);
        co_await Seconds(0.2f);
        she.BackLayer();
        she.BackSortingOrder();
        co_await flight;
        Show(Move::Once, FLOOR_JUMP, land);
        WalkOff(doll);
    }

    void JumpTo(Vec3 point) {
        LocationSounds::PlayAt(doll, FLOOR_JUMP);
        Show(Move::Loop, FLOOR_JUMP, fly);
        flight = Engine::Tween::Jump(doll.transform, point, jumpHeight, 1, jumpTime);
    }

    /// This state is gone once she has left.
    static void WalkOff(PersonageController& doll) {
        doll.BreakAllActivitiesWithoutTyped();
        doll.KillAllMovements();
        doll.LeaveTaker();
        doll.EnableTriggerDetectionCollider(true);
    }

    Running jumping;
    Engine::Tween flight;
};

} // namespace

void AddTrampolineStates() {
    using enum TakerType;
    auto& places = PersonageTakersStateController::table;
    places.Add({TRAMPOLINE_SMALL, TRAMPOLINE_WATER}, StateOf<TrampolineTakerState>(),
               Leave({.mood = Mood::Tired}));
    places.Add({TRAMPOLINE_BLUE}, StateOf<TrampolineBlueTakerState>(),
               Leave({.way = Way::InPlace, .shine = false}));
}

} // namespace Location
