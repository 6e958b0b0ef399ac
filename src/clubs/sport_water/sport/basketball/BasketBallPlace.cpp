#include "clubs/sport_water/sport/basketball/BasketBallPlace.h"

#include "clubs/sport_water/sport/physics_props/PropBodies.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(BasketGameBallController, Component, ChangeOrderInLayer, PlayAnimationStand)
COMPONENT(BasketBallPlaceController, AGamePlace, On_State_Event)

constexpr float wishTime = 4;         // s; over before the flight is, so a wish ends the game itself
constexpr float dribbleTime = 2.067f; // s
constexpr float flightTime = 2;       // s
constexpr int dribbling = 0;          // in the ball's row of movements

struct Throw {
    int move;           ///< in that row
    float release;      ///< s until the ball leaves her hands
    const char* flight; ///< the ball's clip
};
constexpr Throw throws[] = {{1, 0.39f, "Play"}, {2, 0.5f, "Play1"}};

void BasketBallPlaceController::OnStarted() {
    AGamePlace::OnStarted();
    ResetGame();
}

void BasketBallPlaceController::StartGame() {
    if (const auto doll = GetPlayer()) RunGame(PlayGame(doll));
}

Steps BasketBallPlaceController::PlayGame(Ref<PersonageController> doll) {
    constexpr ActivityType ballKind = ActivityType::BASKETBALL_BALL;
    ConnectWishes(wishTime);
    if (const auto ball = HideItemOf(*doll))
        if (const auto body = ball->Get<SportBallController>()) SetBallImage(body->GetSprite());
    const Throw shot = throws[Random::Int(0, std::size(throws))];

    doll->propsController->SetProps(ballKind, 0); // also for her who came without a ball
    LocationSounds::PlayAt(*this, TakerType::BASKETBALL_PLACE);
    doll->animationController->PropsOneAnimation(ballKind, dribbling, false);
    co_await Seconds(dribbleTime);

    doll->animationController->PropsTransitionToIdleAnimation(ballKind, shot.move);
    co_await Seconds(shot.release);

    Launch(shot.flight);
    doll->propsController->RemoveProps();
    co_await Seconds(flightTime);
    FinalActions();
}

void BasketBallPlaceController::Launch(const std::string& flight) {
    basketGameBall->object->SetActive(true);
    basketGameBall->SetTriggerAniation(flight);
}

} // namespace Location::SportClub
