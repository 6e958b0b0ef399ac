#include "clubs/sport_water/sport/bowling/BowlingPlaceController.h"
#include "engine/tween/Tween.h"
#include "location/core/MovableActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

using Engine::Tween;

constexpr float singleWish = 7, doublesWish = 53; // s for which a wish is enjoyed; the game fits into it
constexpr int throws = 6, wishedThrows = 8;       // of a match, for both together
constexpr float runUp = 2;                        // s to the line, in a game for one
constexpr float pace = 1;                         // units/s in a match
constexpr float singleLead = 0.6f;                // s before her swing ends; the ball leaves then
constexpr float doublesLeads[] = {0.5f, 0.6f};    // the same for each variant of the swing
constexpr float afterSingle = 2, afterScore = 0.5f, beforeResult = 1, afterResult = 3; // s

static Tween Walk(PersonageController& doll, const Transform& to, float seconds, bool facingRight) {
    doll.movementController->StopMovingTo();
    doll.movementController->Rotate(facingRight);
    doll.animationController->SetWalkAnimation();
    return Tween::Move(doll.transform, to.Position(), seconds).Ease(Engine::Ease::Linear);
}

static float SecondsTo(const PersonageController& doll, const Transform& to) {
    return Distance(doll.transform->Position(), to.Position()) / pace;
}

static void FacePins(PersonageController& doll) {
    doll.movementController->Rotate(false);
    doll.animationController->SetIdleAnimation(PersonagePosition::STAY);
}

// ---- a throw ----

Steps BowlingPlaceController::WindUp(Doll thrower, int variant, float lead) {
    co_await Seconds(thrower->animationController->PropAnimation(throwMoves.at(0), variant) - lead);
}

Steps BowlingPlaceController::Throw(Doll thrower, int variant) {
    playerBall = ItemOf(*thrower);
    ResetFieldObjects(playerBall.Get());
    if (playerBall) playerBall->object->SetActive(false);
    ballController->object->SetActive(true);
    ballController->AddForce();
    co_await Seconds(thrower->animationController->PropAnimation(throwMoves.at(1), variant));
    co_await Seconds(thrower->animationController->PropAnimation(throwMoves.at(2), variant));
}

// ---- for one ----

Steps BowlingPlaceController::PlaySingle(Doll doll) {
    OnStartGame.Raise();
    ItemOf(*doll)->EnableCollider(false);
    const bool isWished = ConnectWishes(singleWish);
    Walk(*doll, *playingPosition, runUp, false);
    co_await Seconds(runUp);
    const int variant = Random::IntIncluding(0, 1);
    co_await WindUp(doll, variant, singleLead);
    LocationSounds::PlayAt(*this, ActionsTypes::THROW_BALL);
    co_await Throw(doll, variant);
    OutPlace.Raise();
    if (isWished) co_return;
    co_await Seconds(afterSingle);
    FinalActions();
}

// ---- for two ----

Steps BowlingPlaceController::PlayDoubles(std::array<Doll, 2> dolls) {
    const bool isWished = ConnectWishes(doublesWish);
    ShowScoreScreen(true);
    scoreController->ClearScore();
    for (int turn = 0; turn < (isWished ? wishedThrows : throws); ++turn)
        co_await TakeTurn(dolls[size_t(personageIndex)], dolls[size_t(1 - personageIndex)], 1 - turn % 2);
    co_await Seconds(beforeResult);
    ShowResult(dolls);
    co_await Seconds(afterResult);
    if (!isWished) FinalActions();
}

Steps BowlingPlaceController::TakeTurn(Doll thrower, Doll waiter, int variant) {
    for (const Doll& doll : {thrower, waiter})
        if (const auto ball = ItemOf(*doll)) ball->EnableCollider(false);
    FetchBall(*waiter);
    const float toLine = SecondsTo(*thrower, *playingPosition);
    Walk(*thrower, *playingPosition, toLine, false);
    co_await Seconds(toLine);
    FacePins(*thrower);
    co_await WindUp(thrower, variant, doublesLeads[variant]);
    StepAside(*waiter);
    co_await Throw(thrower, variant);
    StopSkittlesVeelosity();
    Scoring();
    co_await Seconds(afterScore);
    thrower->BreakAllActivitiesWithoutTyped();
    personageIndex = 1 - personageIndex;
    if (const auto ball = std::exchange(playerBall, nullptr)) BackBallOnStartTaker(*ball);
}

void BowlingPlaceController::FetchBall(PersonageController& waiter) {
    waiter.movementController->StopMovingTo();
    waiter.movementController->StartMovingTo(waitingPosition->Position(), {&waiter, [this, &waiter] {
                                                                               FacePins(waiter);
                                                                               HandOutBall(waiter);
                                                                           }});
}

void BowlingPlaceController::HandOutBall(PersonageController& waiter) {
    if (ItemOf(waiter)) return;
    const Ref<Object> first = ballsMachineTaker->holderController->FreePosition();
    if (!first) return;
    MovableActivity& ball = *first->Get<MovableActivity>();
    Tween::KillAll(ball.transform); // it may still be moving up in the rack
    ball.IsCanMove = true;
    ball.TryToBreakTaker();
    waiter.takerComponent->SetActivity(ball);
    ball.EnableCollider(false);
}

void BowlingPlaceController::StepAside(PersonageController& waiter) {
    Walk(waiter, *waitPosition, SecondsTo(waiter, *waitPosition), true).Then(&waiter, [&waiter] {
        FacePins(waiter);
    });
}

void BowlingPlaceController::StopSkittlesVeelosity() {
    for (const auto& pin : skittles) pin->StopVelosity();
}

void BowlingPlaceController::Scoring() {
    const auto down = std::ranges::count_if(skittles, [](const auto& pin) { return pin->IsShotDown(); });
    scoreController->SetScore(personageIndex, int(down));
}

void BowlingPlaceController::ShowResult(const std::array<Doll, 2>& dolls) {
    const int winner = scoreController->GetWinnerIndex();
    for (int index = 0; index < int(dolls.size()); ++index) {
        PersonageAnimationController& body = *dolls[size_t(index)]->animationController;
        if (winner < 0 || winner == index)
            body.PropsTransitionToIdleAnimation(ActionsTypes::HAPPY, Random::IntIncluding(0, 2));
        else
            body.PropsTransitionToIdleAnimation(ActionsTypes::SAD, 0);
    }
}

} // namespace Location::SportClub
