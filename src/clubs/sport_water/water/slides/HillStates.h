#pragma once

#include "clubs/sport_water/water/slides/Chutes.h"
#include "clubs/sport_water/water/slides/ElevatorController.h"
#include "location/life/states/ATakerState.h"
#include "location/life/things/places/PlaceParts.h"

namespace Location::WaterClub {

/// With a life buoy she takes the lift and comes down one of the two chutes, into its pool; no finger finds
/// her meanwhile. Without one she is put beside the slide, and shows what she needs.
class HillTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override;
    /// She loses her buoy.
    void StopPlay() override;

private:
    void Refuse();
    /// False when the slide lacks a part of the one that was drawn.
    bool ChooseChute();
    Steps Ride();
    Steps WalkToLift();
    Steps TakeLift();
    Steps WalkToChute();
    Steps SlideDown();
    void Land();
    void StandUpright();
    void OnWayPointChange(int point);
    void Follow(const Cue& cue);

    Ref<ActivityTaker> slide;
    const Chute* chute = nullptr;
    Ref<HillController> currentHillController;
    Ref<ElevatorController> elevator; ///< until it is free for the next doll
    std::optional<Vec3> wayToLift;    ///< begins here; none: a finger has put her there
    Vec3 fullSize;                    ///< she is smaller on the slide
    Running sequence;
};

/// She is free, wherever the ride has left her.
class HillBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override;
};

} // namespace Location::WaterClub
