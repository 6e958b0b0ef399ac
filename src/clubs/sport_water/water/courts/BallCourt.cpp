#include "clubs/sport_water/water/courts/BallCourt.h"

#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"
#include "clubs/sport_water/water/courts/Balls.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(ABallCourt, AGamePlace)
COMPONENT(VolleyBallPlaceController, ABallCourt)
COMPONENT(WaterBallPlaceController, ABallCourt)

constexpr int usualHits = 5, wishedHits = 9;
constexpr float wishTime = 5;    // s; it ends the game during the last hit
constexpr float swing = 0.2f;    // s until her hands meet the ball
constexpr float afterHit = 0.4f; // s until the other one swings; the ball's clips last as long as both
constexpr int hitSounds = 2;     // the first ones of their row

ABallCourt::ABallCourt(Sport sport)
    : AGamePlace(
          {.items = {sport.ball}, .sleepsForAnyone = sport.sleepsForAnyone, .ending = ActionsTypes::HAPPY}),
      sport(sport) {}

void ABallCourt::OnStarted() {
    AGamePlace::OnStarted();
    ResetGame();
}

void ABallCourt::StartGame() {
    if (GetPlayersCount() < 2) return;
    if (IsPlayed()) {
        for (const auto& doll : Players()) HideItemOf(*doll); // one ball is enough
        return;
    }
    Activate(false);
    OnFull();
    if (const auto server = GetPlayer(nullptr, true))
        return RunGame(PlayDoublesGame(server, GetPlayer(server.Get())));
    GetPlayer()->wishController->ShowWishCloud(sport.ballWish);
}

/// A doll who leaves stops this, so both are there after each wait.
Steps ABallCourt::PlayDoublesGame(Ref<PersonageController> hitter, Ref<PersonageController> other) {
    const bool isWished = ConnectWishes(wishTime);
    if (const auto ball = ItemOf(*hitter)->Get<ICourtBall>()) ballController->SetBallImage(ball->GetSprite());
    for (const auto& doll : Players()) {
        doll->wishController->HideWishCloud();
        HideItemOf(*doll);
    }

    for (int hits = isWished ? wishedHits : usualHits; hits > 0; --hits) {
        hitter->animationController->PropsTransitionToIdleAnimation(sport.ball, 0, PersonagePosition::STAY);
        LocationSounds::PlayAt(*this, sport.hitSound, Random::Int(0, hitSounds));
        co_await Seconds(swing);
        ballController->object->SetActive(true);
        ballController->SetTriggerAnimation(SlotOf(*hitter)->index);
        co_await Seconds(afterHit);
        std::swap(hitter, other);
    }
    if (!isWished) FinalActions();
}

void VolleyBallPlaceController::OnFull() {
    for (const PlayersPair& slot : players) slot.fieldPlayer->SetActive(false);
}

void WaterBallPlaceController::OnStarted() {
    ABallCourt::OnStarted();
    Activate(true);
}

void WaterBallPlaceController::SetPlayer(PersonageController& player) {
    ABallCourt::SetPlayer(player);
    if (SlotOf(player)) onPlayerSet.Raise(player, *object);
}

void WaterBallPlaceController::FinalActions() {
    ABallCourt::FinalActions(); // it dresses them anew, legs and all
    for (const auto& doll : Players()) doll->Get<PersonageOnWaterController>()->OnWaterState();
}

void WaterBallPlaceController::OnPlayerLeft(PersonageController& player) {
    ClearPlayer(player);
    if (IsPlayed()) FinalActions(); // nobody can play on alone
}

} // namespace Location::WaterClub
