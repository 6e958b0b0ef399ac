#include "minigames/sport/soccer/match/BallGuide.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(BallGuide, Component)

constexpr float patience = 4;   // s that she may play without the ball
constexpr float restTime = 1;   // s that she may stop on her way to it
constexpr float flashPause = 1; // s from one flash of the arrow to the next

void BallGuide::Initialize(Ref<SoccerPlayer> newDoll, Ref<Ball> newBall, IGameStatusProvider& match) {
    doll = newDoll;
    ball = newBall;
    match.OnChanged.Add(this, [this](GameStatus status) {
        SetEnabled(status == GameStatus::Running);
        hint->SetEnabled(status == GameStatus::Running);
        ball->Beckon(false);
        apart = astray = 0;
    });
    hint->Choose = [this] {
        if (doll->IsBallAtFoot()) return Tutorial::IdleHint::Move{kick};
        const bool isOnHerWay = doll->IsRunningTo(ball->Position().x); // her finger lies on the arrow
        return Tutorial::IdleHint::Move{isOnHerWay ? nullptr : Arrow().transform};
    };
}

ButtonHighlight& BallGuide::Arrow() const {
    return ball->Position().x > doll->transform->Position().x ? *right : *left;
}

void BallGuide::OnFrame() {
    apart = doll->IsBallAtFoot() ? 0 : apart + Time::Delta();
    astray = doll->IsRunningTo(ball->Position().x) ? 0 : astray + Time::Delta();
    const bool isLost = apart > patience && astray > restTime;
    hint->Insist(isLost);
    ball->Beckon(isLost);
    if (!isLost || Time::Now() < nextFlash) return;
    nextFlash = Time::Now() + flashPause;
    Arrow().Activate();
}

} // namespace Game::SportClub::Soccer::Scripts
