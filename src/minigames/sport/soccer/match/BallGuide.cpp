#include "minigames/sport/soccer/match/BallGuide.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(BallGuide, Component)

constexpr float patience = 4;   // s that she may play where the ball isn't
constexpr float flashPause = 1; // s from one flash of the arrow to the next

void BallGuide::Initialize(Ref<SoccerPlayer> newDoll, Ref<Ball> newBall, IGameStatusProvider& match) {
    doll = newDoll;
    ball = newBall;
    match.OnChanged.Add(this, [this](GameStatus status) {
        SetEnabled(status == GameStatus::Running);
        hint->SetEnabled(status == GameStatus::Running);
        ball->Beckon(false);
        astray = 0;
    });
    hint->Choose = [this] {
        return Tutorial::IdleHint::Move{doll->IsBallAtFoot() ? kick : Arrow().transform};
    };
}

ButtonHighlight& BallGuide::Arrow() const {
    return ball->Position().x > doll->transform->Position().x ? *right : *left;
}

void BallGuide::OnFrame() {
    const bool isOnHerWay = doll->IsBallAtFoot() || doll->IsRunningTo(ball->Position().x);
    astray = isOnHerWay ? 0 : astray + Time::Delta();
    const bool isLost = astray > patience;
    hint->Insist(isLost);
    ball->Beckon(isLost);
    if (!isLost || Time::Now() < nextFlash) return;
    nextFlash = Time::Now() + flashPause;
    Arrow().Activate();
}

} // namespace Game::SportClub::Soccer::Scripts
