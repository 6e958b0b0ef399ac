#pragma once

#include "clubs/sport_water/sport/physics_props/PropBodies.h"
#include "location/core/ActivityTaker.h"
#include "location/life/states/StateComponents.h"
#include "location/life/states/TrampolineStates.h"

namespace Location::SportClub {

/// The place of a trampoline, whose mat gives under her.
class TrampolineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

    FIELDS(mat, clip)

private:
    Ref<Engine::Animator> mat;   ///< with the clip "Rest"; may be none
    std::string clip = "Bounce"; ///< from the moment at which she comes
};

/// The one that throws her up onto the tower.
class TrampolineBlueTaker : public TrampolineTaker {};

/// Stands beside the place of the big trampoline, and makes the pillows on it hop.
class TrampolineBigController : public TrampolineController {
public:
    /// At once, and then with each of her jumps. Nothing changes while they hop already.
    void StartPillows();
    void StopPillows() { Engine::Stop(pillowsRoutine); }
    void PlayPillows();

    FIELDS(pillows)

private:
    Steps StartPlayPillows();

    std::vector<Ref<TrampolinePillowController>> pillows;
    Running pillowsRoutine;
};

/// She bounces, and the pillows with her for as long as this state lasts.
class TrampolineBigTakerState : public TrampolineTakerState {
public:
    using TrampolineTakerState::TrampolineTakerState;
    ~TrampolineBigTakerState() override { StopPillows(); }

    void Play(ActivityTaker& place) override;
    void StopPlay() override;

private:
    void StopPillows();

    Ref<TrampolineBigController> trampolineController; ///< may be none
};

} // namespace Location::SportClub
