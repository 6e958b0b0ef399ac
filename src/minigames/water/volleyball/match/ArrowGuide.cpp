#include "minigames/water/volleyball/match/ArrowGuide.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(ArrowGuide, Component)

constexpr float before = 1.8f; // units nearer to the net than the ball's goal she is sure to get it,
constexpr float reach = 3.1f;  // and with so many to either side she still does
constexpr float rest = 0.5f;   // s that she may stop on her way

void ArrowGuide::Initialize(Countdown& countdown, Ref<Ball> newBall, Ref<BallShadow> newShadow,
                            Ref<Transform> newPlayer, Ref<IInputSystem> newInput) {
    ball = newBall;
    shadow = newShadow;
    player = newPlayer;
    input = newInput;
    countdown.OnComplete.Add(this, [this] { hasHit = false; });
    ball->OnCallPush.Add(this, [this](VolleyballEntities side) {
        if (side == VolleyballEntities::Player) hasHit = true;
    });
    ball->OnGround.Add(this, [this](VolleyballEntities winner) {
        isNeeded = winner == VolleyballEntities::Enemy || (isNeeded && !hasHit);
    });
    hint->Choose = [this] { return IdleHint::Move{WayToBall() < 0 ? left : right}; };
}

std::optional<float> ArrowGuide::Landing() const {
    return isNeeded && ball->Velocity().x < 0 ? ball->Goal() : std::nullopt;
}

float ArrowGuide::WayToBall() const {
    const auto landing = Landing();
    if (!landing) return 0;
    const float way = *landing + before - player->Position().x;
    return std::abs(way) > reach ? way : 0;
}

void ArrowGuide::OnLateFrame() {
    shadow->Light(Landing());
    const float way = WayToBall();
    if (input->Horizontal() * way > 0) lastRun = Time::Now();
    const bool isDue = way != 0 && Time::Now() > lastRun + rest;
    hint->SetEnabled(isDue);
    hint->Insist(isDue);
}

} // namespace Game::WaterClub::Volleyball::Scripts
