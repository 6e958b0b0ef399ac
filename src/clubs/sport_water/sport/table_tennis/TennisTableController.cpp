#include "clubs/sport_water/sport/table_tennis/TennisTableController.h"

#include "location/core/doll/PersonageAnimationController.h"

namespace Location::SportClub {

COMPONENT(TennisTableController, AGamePlace)

namespace {

struct Swing {
    int move;      ///< in the racquet's row of movements
    float toServe; ///< s from its start until the racquet meets the ball
    float toHit;   ///< the same for a ball that comes flying
    float toNext;  ///< s from then until the other one swings
};

constexpr Swing swings[] = {{1, 0.4f, 0.4f, 0.55f}, {2, 0.5f, 0.6f, 0.35f}};
constexpr int readyMove = 0;
constexpr int fewestExchanges = 3, mostExchanges = 6; // after the serve and its return
constexpr float winningShotTime = 1, cheerTime = 2;   // s
constexpr float wishTime = 15; // s; the shortest rally and the rest after it are longer
constexpr int happyMoves = 3;

Swing AnySwing() { return swings[Random::Int(0, int(std::size(swings)))]; }

void Show(PersonageController& player, const Swing& swing) {
    player.animationController->PropsTransitionFromToAnimation(ActivityType::TENNIS_RACQUET, swing.move,
                                                               readyMove);
}

} // namespace

TennisTableController::TennisTableController()
    : AGamePlace({.items = {ActivityType::TENNIS_RACQUET}, .wakesOnce = true, .ending = std::nullopt}) {}

void TennisTableController::OnStarted() {
    AGamePlace::OnStarted();
    ShowRally(false);
}

void TennisTableController::ShowReady(PersonageController& player) {
    player.animationController->PropsOneAnimation(ActivityType::TENNIS_RACQUET, readyMove, true);
}

void TennisTableController::StartGame() {
    if (IsCanStartPlay()) RunGame(Rally(Players()[0], Players()[1]));
}

void TennisTableController::ResetTargetPlayer(PersonageController& player) {
    ClearPlayer(player);
    if (GetPlayersCount() == 0) ForgetInitiator();
}

Steps TennisTableController::Rally(Ref<PersonageController> server, Ref<PersonageController> receiver) {
    const int serverEnd = SlotOf(*server)->index, receiverEnd = 1 - serverEnd;
    ShowRally(true);
    ConnectWishes(wishTime);
    for (const auto& player : Players()) HideItemOf(*player);

    Swing swing = AnySwing();
    Show(*server, swing);
    co_await Seconds(swing.toServe);
    ballController->Show(true);
    ballController->SetTriggerAnimation(serverEnd);

    for (int left = Random::IntIncluding(fewestExchanges, mostExchanges); left >= 0; --left) {
        co_await Seconds(swing.toNext);
        Show(*receiver, swing);
        co_await Seconds(swing.toHit);
        const Swing next = AnySwing();
        ballController->SetTriggerAttackAnimation(receiverEnd);
        ballController->ArriveIn(swing.toNext + next.toHit);
        co_await Seconds(swing.toNext);
        swing = next;
        Show(*server, swing);
        co_await Seconds(swing.toHit);
        if (left > 0) ballController->SetTriggerAttackAnimation(serverEnd);
    }

    ballController->SetTriggerAnimationHard(serverEnd);
    co_await Seconds(winningShotTime);
    server->animationController->PropsTransitionToIdleAnimation(ActionsTypes::HAPPY,
                                                                Random::Int(0, happyMoves));
    receiver->animationController->PropsTransitionToIdleAnimation(ActionsTypes::SAD, 0);
    co_await Seconds(cheerTime);
    FinalActions();
}

void TennisTableController::ResetGame() { ShowRally(false); }

void TennisTableController::ShowRally(bool on) {
    ballController->Show(false); // until it is served
    for (const auto& thing : fieldObjects) thing->SetActive(on);
    for (const PlayersPair& slot : players) slot.fieldPlayer->SetActive(on);
    for (const auto& thing : gameItems) thing->SetActive(!on);
}

} // namespace Location::SportClub
