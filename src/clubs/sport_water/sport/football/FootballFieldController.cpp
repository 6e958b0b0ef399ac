#include "clubs/sport_water/sport/football/FootballFieldController.h"

#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"

namespace Location::SportClub {

COMPONENT(FootballFieldController, AGamePlace)
COMPONENT(GatesController, Component)

namespace {

constexpr float wishTime = 8; // s; it ends while they cheer

/// A way to a point of the field. The ball's clips in content/animations/Football.json meet the dolls there.
struct Run {
    Vec3 to;
    float seconds;
};
constexpr Run toKickOff{{1.28f, -4.09f, 0}, 0.5f};
constexpr Run toThePass{{-2.4f, -4.71f, 0}, 0.2f};
constexpr Run toHerGoal{{4.6f, -4.63f, 0}, 0.8f};

enum class Play { Kick = 0, Keep = 2, Juggle = 3 }; // in the football's row of movements
enum BallClip { pass = 1, volley, shot };

/// Her steps are heard until she does something else.
void Go(PersonageController& doll, const Run& run) {
    Engine::Tween::MoveLocal(doll.transform, run.to, run.seconds).Ease(Engine::Ease::Linear);
    doll.animationController->SetRunAnimation();
}

void Show(PersonageController& doll, Play move) {
    doll.animationController->PropsTransitionToIdleAnimation(ActivityType::FOOT_BALL, int(move));
}

void Cheer(PersonageController& doll) {
    const int ways = int(PersonageAnimations::Get(ActionsTypes::HAPPY).size());
    doll.animationController->PropsTransitionToIdleAnimation(ActionsTypes::HAPPY, Random::Int(0, ways));
}

} // namespace

void FootballFieldController::OnStarted() {
    AGamePlace::OnStarted();
    ballController->object->SetActive(false);
}

void FootballFieldController::StartGame() {
    if (IsCanStartPlay()) RunGame(Match(Players()[0], Players()[1]));
}

/// A doll who leaves stops this, so both are there after each wait.
Steps FootballFieldController::Match(Ref<PersonageController> scorer, Ref<PersonageController> juggler) {
    FootballBallGameController& ball = *ballController;
    ball.object->SetActive(true);
    const bool isWished = ConnectWishes(wishTime);
    TakeFootballs();

    // The kick-off.
    juggler->movementController->Rotate(true);
    Go(*scorer, toKickOff);
    co_await Seconds(0.5f);
    Show(*scorer, Play::Kick);
    co_await Seconds(0.55f);
    ball.SetTriggerAnimation(pass);
    Go(*juggler, toThePass);
    co_await Seconds(0.3f);

    // While it is juggled, the ball is her prop.
    Show(*juggler, Play::Juggle);
    juggler->propsController->SetProps(ActivityType::FOOT_BALL, ballIndex);
    ball.EnableBallImage(false);
    co_await Seconds(1.5f);

    // The other one runs back to her goal, and stops the volley.
    ball.SetTriggerAnimation(volley);
    ball.ChangeOrderInLayer(1);
    scorer->movementController->Rotate(true);
    Go(*scorer, toHerGoal);
    co_await Seconds(0.7f);
    scorer->movementController->Rotate(false);
    Show(*scorer, Play::Keep);
    co_await Seconds(0.3f);
    juggler->propsController->RemoveProps();
    ball.EnableBallImage(true);
    co_await Seconds(0.3f);

    // Her own shot goes in.
    Show(*scorer, Play::Kick);
    co_await Seconds(0.45f);
    ball.SetTriggerAnimation(shot);
    ball.ChangeOrderInLayer(0);
    co_await Seconds(0.3f);
    Show(*juggler, Play::Keep);
    co_await Seconds(1.49f);
    Cheer(*scorer);
    Cheer(*juggler);
    if (!gatesParticles.empty()) gatesParticles.front()->Play();
    co_await Seconds(2);
    if (!isWished) ReloadPlaying();
}

void FootballFieldController::TakeFootballs() {
    Ref<FootBallController> look;
    for (const auto& doll : Players()) {
        const auto football = HideItemOf(*doll);
        if (football && !look) look = football->Get<FootBallController>();
    }
    if (!look) return;
    ballController->SetBallImage(look->spriteRenderer->sprite);
    ballIndex = look->id;
}

void FootballFieldController::ResetGame() {
    ballController->SetBallOnStart();
    ballController->ChangeOrderInLayer(0);
    ballController->EnableBallImage(true);
    ballController->object->SetActive(false);
}

void FootballFieldController::ResetTargetPlayer(PersonageController& player) {
    ClearPlayer(player);
    if (GetPlayersCount() == 0) ReloadPlaying();
}

bool GatesController::IsInPositionRange(const Transform& target) const {
    return target.Position().y >= posYMin && target.Position().y <= posYMax;
}

} // namespace Location::SportClub
