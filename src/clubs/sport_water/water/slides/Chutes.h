#pragma once

#include "engine/draw/Renderer.h"
#include "foundation/Kinds.h"

#include <map>
#include <optional>

namespace Location::WaterClub {

/// What happens at one moment of a ride. What is not said stays as it is.
struct Cue {
    bool whirls = false;      ///< the sound
    std::optional<int> order; ///< hers, among the parts of the slide
    std::optional<bool> facesRight;
    std::optional<float> tilt, tiltAtOnce; ///< degrees, against the clock
    std::optional<Engine::MaskInteraction> mask;
    std::optional<ActionsTypes> move;
    std::optional<int> particle; ///< of the chute's
};

/// The ride down one chute, from the lift to the pool. Times are seconds.
struct Chute {
    const char* name; ///< of the slide's child
    int orderInLift = 11;
    bool fromMiddleFloor = false;
    int orderOnDeck = 0;
    float walk = 2;      ///< from the lift to the top of the chute; she slides when it is over
    float untilFree = 2; ///< of that walk: then the doors open for the next doll
    Cue start;
    float duration = 1;
    std::map<int, Cue> waypoints; ///< 0 is where she starts
    Cue landing;
    bool splashes = false; ///< the sound, one with the pool's
};

/// `draw` is 0 or 1.
const Chute& ChuteOf(TakerType slide, int draw);

} // namespace Location::WaterClub
