#pragma once

#include "location/core/Activity.h"

namespace Location::SportClub {

/// Also the `id` of the balls.
enum class BadmintonBallsMode { BASEBALL = 0, BADMINTON = 1, NONE = 2 };

/// Which ball the machine holds.
struct BadmintonMachineStateController {
    static inline BadmintonBallsMode mode = BadmintonBallsMode::NONE;
};

/// One of the two games at the ball machine.
struct MachineSport {
    ActivityType racquet, ball;
    WishType racquetWish, ballWish; ///< what her cloud shows while it is missing
    int waitingMoves;               ///< so many at the start of the racquet's row of movements
    float toShot[2];                ///< s from the start of each swing until the machine shoots
    int hitSound;                   ///< in the row of HIT_BALL

    /// That of the racquet which she holds; without one that of the machine's ball, and else baseball.
    static const MachineSport& For(const Activity* racquet);
    static bool IsBall(ActivityType kind);
};

} // namespace Location::SportClub
