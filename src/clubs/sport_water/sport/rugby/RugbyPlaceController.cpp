#include "clubs/sport_water/sport/rugby/RugbyPlaceController.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(RugbyPlaceController, AGamePlace)

namespace {

constexpr ActivityType ball = ActivityType::OVOID_BALL;

constexpr int usualThrows = 6, wishedThrows = 10;   // even, so that who began has the ball in the end
constexpr float wishTime = 7;                       // s
constexpr float firstSwing = 1.05f, swing = 1.1f;   // s until the ball leaves her hands
constexpr float flight = 0.5f;                      // s, as long as the ball's clips
constexpr float holding = 0.2f, lastHolding = 0.7f; // s after a catch
constexpr int swishSound = 1;                       // in the row of throws

enum class Play { Wait, Throw, Catch }; // the ball's row of movements

void Show(PersonageController& doll, Play move) {
    doll.animationController->PropsTransitionFromToAnimation(ball, int(move), int(Play::Wait));
}

} // namespace

void RugbyPlaceController::OnStarted() {
    AGamePlace::OnStarted();
    gameBallController->object->SetActive(false);
}

void RugbyPlaceController::GetReady(PersonageController& player) {
    player.ShowShine(false);
    player.animationController->PropsOneAnimation(ball, int(Play::Wait), true);
    if (IsPlayed()) HideItemOf(player); // one ball is enough
    StartGame();
}

void RugbyPlaceController::StartGame() {
    if (GetPlayersCount() < 2 || IsPlayed()) return;
    Activate(false);
    if (const auto thrower = GetPlayer(nullptr, true))
        return RunGame(Passes(thrower, GetPlayer(thrower.Get())));
    GetPlayer()->wishController->ShowWishCloud(WishType::RUGBY_BALL);
}

/// A doll who leaves stops this, so both are there after each wait.
Steps RugbyPlaceController::Passes(Ref<PersonageController> thrower, Ref<PersonageController> catcher) {
    const bool isWished = ConnectWishes(wishTime);
    for (const auto& doll : Players()) {
        doll->wishController->HideWishCloud();
        HideItemOf(*doll);
        doll->propsController->SetProps(ball, 0);
    }
    catcher->propsController->AttachmentOff(ball, 0);

    const int throws = isWished ? wishedThrows : usualThrows;
    for (int i = 1; i <= throws; ++i) {
        Show(*thrower, Play::Throw);
        co_await Seconds(i == 1 ? firstSwing : swing);
        Release(*thrower);
        Show(*catcher, Play::Catch);
        co_await Seconds(flight);
        Catch(*catcher);
        co_await Seconds(i == throws ? lastHolding : holding);
        std::swap(thrower, catcher);
    }
    if (!isWished) FinalActions();
}

void RugbyPlaceController::Release(PersonageController& thrower) {
    thrower.propsController->AttachmentOff(ball, 0);
    gameBallController->object->SetActive(true);
    gameBallController->SetTriggerAnimation(SlotOf(thrower)->index);
    throwSound = LocationSounds::PlayAt(*this, ActionsTypes::THROW_BALL, swishSound);
}

void RugbyPlaceController::Catch(PersonageController& catcher) {
    catchSound = LocationSounds::PlayAt(*this, ActionsTypes::CATH_BALL);
    gameBallController->object->SetActive(false);
    catcher.propsController->AttachmentOn(ball, 0);
}

void RugbyPlaceController::ResetGame() {
    gameBallController->object->SetActive(false);
    LocationSounds::StopSound(std::exchange(throwSound, {}));
    LocationSounds::StopSound(std::exchange(catchSound, {}));
}

} // namespace Location::SportClub
