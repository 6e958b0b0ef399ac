#include "minigames/sport/bowling/lane/Opponent.h"

namespace Game::Bowling {

COMPONENT(Opponent, Component)

constexpr float aimTime = 0.5f; // s at least; else her arrow is gone before anybody has seen it

void Opponent::SetToPosition() {
    CallAfter(aimTime, {this, [this] { positionX = spawnController->GetPositionXForHit(); }});
}

void Opponent::OnFrame() {
    if (isStopped || !positionX || std::abs(arrow->transform->Position().x - *positionX) >= precision) return;
    bowlingBall->SetPosition(*positionX);
    positionX.reset();
    ThrowBall();
}

void Opponent::ThrowBall() {
    if (isStopped) return;
    arrow->Hide();
    bowlingBall->Show(false);
    ballPower->RandomForce();
}

} // namespace Game::Bowling
