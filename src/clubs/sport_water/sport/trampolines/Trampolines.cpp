#include "clubs/sport_water/sport/trampolines/Trampolines.h"

#include "engine/draw/Animator.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location::SportClub {

COMPONENT(TrampolineTaker, ActivityTaker)
COMPONENT(TrampolineBlueTaker, TrampolineTaker)
COMPONENT(TrampolineBigController, TrampolineController)

constexpr float hopInterval = 1; // s; as long as one of her jumps

void TrampolineTaker::Action(Activity& target) {
    ActivityTaker::Action(target);
    if (mat) mat->Play(clip);
}

void TrampolineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (mat) mat->Play("Rest");
}

// ---- the big one's pillows ----

void TrampolineBigController::StartPillows() {
    if (!pillowsRoutine) Start(pillowsRoutine, StartPlayPillows());
}

Steps TrampolineBigController::StartPlayPillows() {
    while (true) {
        PlayPillows();
        co_await Seconds(hopInterval);
    }
}

void TrampolineBigController::PlayPillows() {
    for (const auto& pillow : pillows)
        if (pillow) pillow->Up();
}

void TrampolineBigTakerState::Play(ActivityTaker& place) {
    trampolineController = place.Get<TrampolineBigController>();
    if (trampolineController) trampolineController->StartPillows();
    TrampolineTakerState::Play(place);
}

void TrampolineBigTakerState::StopPlay() {
    StopPillows();
    TrampolineTakerState::StopPlay();
}

/// Only once: later they may hop for another doll.
void TrampolineBigTakerState::StopPillows() {
    if (const auto trampoline = std::exchange(trampolineController, nullptr)) trampoline->StopPillows();
}

} // namespace Location::SportClub
