#include "clubs/sport_water/sport/ball_machine/BadmintonPlaceController.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(BadmintonPlaceController, AGamePlace)

constexpr int shots = 5, wishedShots = 7;
constexpr float wishTime = 7;      // s; it ends the game before the last of its shots
constexpr float flightTime = 0.2f; // s from the barrel to her racquet
constexpr float returnTime = 1;    // s back into the hopper
constexpr float tiredTime = 2;     // s
constexpr int firstSwing = 2;      // in the racquet's row of movements: two ways to wait, then two swings

BadmintonPlaceController::BadmintonPlaceController()
    : AGamePlace({.items = {ActivityType::BADMINTON_RACQUET, ActivityType::BASEBALL_BAT},
                  .sleepsForAnyone = true}) {}

void BadmintonPlaceController::OnCreated() {
    AGamePlace::OnCreated();
    ballsMachineController->onBallsSet.Add(this, [this](BadmintonBallsMode) {
        const auto player = GetPlayer();
        if (player && !player->IsLeaving()) PlayOrAsk(*player); // what she lacks may be another thing now
    });
}

void BadmintonPlaceController::StartGame() {
    const auto player = GetPlayer(nullptr, true);
    const auto ball = GetTargetBallsMachineActivity();
    if (player && ball && ball->activityType == MachineSport::For(ItemOf(*player).Get()).ball)
        RunGame(PlayGame(player));
}

ActivityTaker::Kinds BadmintonPlaceController::LackedBy(const PersonageController& player) const {
    const auto racquet = ItemOf(player);
    const MachineSport& sport = MachineSport::For(racquet.Get());
    return {racquet ? sport.ball : sport.racquet};
}

Ref<ActivityTaker> BadmintonPlaceController::GoalOfLacked(const PersonageController& player) const {
    return ItemOf(player) ? ballsMachineController->Get<ActivityTaker>() : AGamePlace::GoalOfLacked(player);
}

void BadmintonPlaceController::PlayOrAsk(PersonageController& player) {
    StartGame();
    if (IsPlayed()) return;
    const auto racquet = ItemOf(player);
    const MachineSport& sport = MachineSport::For(racquet.Get());
    player.wishController->ShowWishCloud(racquet ? sport.ballWish : sport.racquetWish);
    if (racquet)
        player.animationController->PropsOneAnimation(sport.racquet, Random::Int(0, sport.waitingMoves),
                                                      true);
}

Steps BadmintonPlaceController::PlayGame(Ref<PersonageController> player) {
    const bool isWished = ConnectWishes(wishTime);
    player->wishController->HideWishCloud();
    player->ShowShine(false);

    for (int left = isWished ? wishedShots : shots; left > 0; --left) {
        const auto racquet = ItemOf(*player); // she may be handed another one meanwhile
        if (!racquet) break;
        racquet->EnableCollider(false);
        const MachineSport& sport = MachineSport::For(racquet.Get());
        const int swing = Random::IntIncluding(0, 1), pose = Random::IntIncluding(0, 1);
        player->animationController->PropsTransitionFromToAnimation(sport.racquet, firstSwing + swing, pose);
        co_await Seconds(sport.toShot[swing]);
        ballsMachineController->SetThrowAnimation();
        co_await Seconds(flightTime);
        hitSound = LocationSounds::PlayAt(*this, ActionsTypes::HIT_BALL, sport.hitSound);
        ballsMachineController->ThrowBall();
        co_await Seconds(returnTime);
    }

    player->animationController->PropsTransitionToIdleAnimation(ActionsTypes::TIRED, 0);
    if (isWished) co_return;
    co_await Seconds(tiredTime);
    FinalActions();
}

void BadmintonPlaceController::ResetGame() {
    ballsMachineController->StopBall();
    LocationSounds::StopSound(std::exchange(hitSound, {}));
}

} // namespace Location::SportClub
