#include "clubs/sport_water/sport/bowling/BowlingPlaceController.h"

#include "clubs/sport_water/sport/bowling/BowlingBall.h"
#include "engine/physics/Physics.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"

// Who is on the lane, and how it is put in order. What they play there: BowlingGames.cpp.

namespace Location::SportClub {

COMPONENT(BowlingPlaceController, AGamePlace)

BowlingPlaceController::BowlingPlaceController()
    : AGamePlace({.items = {ActivityType::BOWLING_BALL}, .wakesOnce = true, .keepsProps = true}) {}

/// The pins stand at different depths, and overlap only in the picture: each meets just the ball and its own
/// ground. None of it meets a doll.
void BowlingPlaceController::OnStarted() {
    AGamePlace::OnStarted();
    Engine::Physics::SetLayersMeet(ballController->object->layer, object->layer, false);
    Engine::Collider& ball = *ballController->Get<Engine::Collider>();
    for (const auto& pin : skittles) {
        Engine::Collider& shape = *pin->Get<Engine::Collider>();
        ball.Ignore(*pin->ground);
        shape.Ignore(*roadController->Get<Engine::Collider>());
        for (const auto& other : skittles) {
            if (other != pin) shape.Ignore(*other->Get<Engine::Collider>());
            if (other->ground != pin->ground) shape.Ignore(*other->ground);
        }
    }
}

// ---- before the game ----

void BowlingPlaceController::PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) {
    AGamePlace::PersonageTaker_onSetActivity(kind, player);
    if (SlotOf(player)) ShowPlayButtonChecking();
}

void BowlingPlaceController::SetPlayer(PersonageController& player) {
    InPlace.Raise();
    AGamePlace::SetPlayer(player);
    ShowPlayButtonChecking();
}

bool BowlingPlaceController::NeedsShoes(const PersonageController& player) {
    return player.IsAvatar() && !player.takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES);
}

bool BowlingPlaceController::IsPlayerPrepared(const PersonageController& player) const {
    return ItemOf(player) && !NeedsShoes(player);
}

ActivityTaker::Kinds BowlingPlaceController::LackedBy(const PersonageController& player) const {
    const auto lacked = AGamePlace::LackedBy(player);
    return !lacked.empty() && NeedsShoes(player) ? ActivityTaker::Kinds{ActivityType::BOWLING_SHOES} : lacked;
}

Ref<Transform> BowlingPlaceController::StartButton() const {
    return GetPreparedPlayersCount() > 0 && !IsPlayed() ? buttonStartController->transform : nullptr;
}

void BowlingPlaceController::ShowPlayButtonChecking() {
    if (StartButton()) ShowPlayButton(true);
}

void BowlingPlaceController::ShowPlayButton(bool show) {
    buttonStartController->object->SetActive(show);
    buttonStartController->Show(show);
}

void BowlingPlaceController::ShowScoreScreen(bool show) {
    TVScore->SetActive(show);
    TVSimple->SetActive(!show);
}

void BowlingPlaceController::StartGame() {
    const Doll first = GetPlayer(nullptr, true);
    if (!first || IsPlayed()) return;
    const Doll second = GetPlayer(first.Get(), true);
    for (const Doll& doll : Players()) {
        if (IsPlayerPrepared(*doll))
            doll->activityComponent->isOnExceptionTaker = true; // nobody swaps the ball that is in play
        else
            SendAway(*doll);
    }
    RunGame(second ? PlayDoubles({first, second}) : PlaySingle(first));
}

// ---- balls and pins ----

void BowlingPlaceController::ResetFieldObjects(const Activity* ball) {
    if (const auto colored = ball ? ball->Get<BowlingBallController>() : nullptr)
        ballController->SetBallColor(colored->GetBallColor());
    const BallRoadData road = EnumerableExtensions::GetRandomElement(ballRoadData);
    roadController->ResetPosition(road.roadPosition);
    ballController->ResetPosition();
    ballController->ResetRadius(road.ballRadius);
    ballController->ResetForce();
    ballController->object->SetActive(false);
    for (const auto& pin : skittles) pin->ResetPositionAndRotation();
}

/// She has let go of it before, so one from elsewhere is already on its way home.
void BowlingPlaceController::BackBallOnStartTaker(Activity& ball) {
    ball.object->SetActive(true);
    const auto controller = ball.Get<BowlingBallController>();
    if (controller && controller->IsFromAutomat()) ballsMachineAutomat->MoveBallInMachine(ball);
}

// ---- the end ----

void BowlingPlaceController::SendAway(PersonageController& player) {
    Dismiss(player);
    player.BreakAllActivities();
}

void BowlingPlaceController::OnPlayerLeft(PersonageController& player) {
    SendAway(player);
    if (IsPlayed() || GetPreparedPlayersCount() == 0) ReloadPlaying();
}

void BowlingPlaceController::OnWishIndicatorCompleted() {
    FinalActions();
    OutPlace.Raise();
}

void BowlingPlaceController::FinalActions() {
    std::vector<Ref<Activity>> balls{std::exchange(playerBall, nullptr)};
    for (const Doll& doll : Players())
        if (const auto ball = ItemOf(*doll); ball != balls.front()) balls.push_back(ball);
    AGamePlace::ReloadPlaying();
    for (const auto& ball : balls)
        if (ball) BackBallOnStartTaker(*ball);
}

void BowlingPlaceController::ResetGame() {
    ShowPlayButton(false);
    ShowScoreScreen(false);
    ResetFieldObjects(nullptr);
}

} // namespace Location::SportClub
