#include "clubs/sport_water/sport/ball_machine/MachineSport.h"

namespace Location::SportClub {

constexpr MachineSport badminton = {.racquet = ActivityType::BADMINTON_RACQUET,
                                    .ball = ActivityType::BADMINTON_BALL,
                                    .racquetWish = WishType::BADMINTON_RACKET,
                                    .ballWish = WishType::BADMINTON_BALL,
                                    .waitingMoves = 1,
                                    .toShot = {0.35f, 0.15f},
                                    .hitSound = 3};

constexpr MachineSport baseball = {.racquet = ActivityType::BASEBALL_BAT,
                                   .ball = ActivityType::BASEBALL_BALL,
                                   .racquetWish = WishType::BASEBALL_BAT,
                                   .ballWish = WishType::BASEBALL_BALL,
                                   .waitingMoves = 2,
                                   .toShot = {0.3f, 0.45f},
                                   .hitSound = 4};

const MachineSport& MachineSport::For(const Activity* racquet) {
    if (racquet) return racquet->activityType == badminton.racquet ? badminton : baseball;
    return BadmintonMachineStateController::mode == BadmintonBallsMode::BADMINTON ? badminton : baseball;
}

bool MachineSport::IsBall(ActivityType kind) { return kind == badminton.ball || kind == baseball.ball; }

} // namespace Location::SportClub
