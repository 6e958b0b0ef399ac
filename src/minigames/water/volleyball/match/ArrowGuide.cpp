#include "minigames/water/volleyball/match/ArrowGuide.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(ArrowGuide, Component)

constexpr float handsAhead = 1.4f; // units before its goal, the ball is as low as her hands
constexpr float reach = 1;         // units to either side

void ArrowGuide::Initialize(Countdown& countdown, Ref<Ball> newBall, Ref<BallShadow> newShadow,
                            Ref<Transform> newPlayer, Ref<IInputSystem> newInput) {
    ball = newBall;
    shadow = newShadow;
    player = newPlayer;
    input = newInput;
    countdown.OnComplete.Add(this, [this] { isNeeded = !std::exchange(hasRun, false); });
    hint->Choose = [this] { return IdleHint::Move{WayToBall() < 0 ? left : right}; };
}

float ArrowGuide::WayToBall() const {
    const auto goal = ball->Goal();
    if (!goal || ball->Velocity().x >= 0) return 0;
    const float way = *goal + handsAhead - player->Position().x;
    return std::abs(way) > reach ? way : 0;
}

void ArrowGuide::OnFrame() {
    const float way = WayToBall();
    if (input->Horizontal() * way > 0) hasRun = true;
    const bool isDue = isNeeded && !hasRun && way != 0;
    hint->SetEnabled(isDue);
    hint->Insist(isDue);
    shadow->Glow(isDue);
}

} // namespace Game::WaterClub::Volleyball::Scripts
