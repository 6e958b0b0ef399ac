#include "minigames/sport/bowling/lane/Opponent.h"

namespace Game::Bowling {

COMPONENT(Opponent, Component)

void Opponent::SetToPosition() {
    if (!isStopped) targetX = spawnController->GetPositionXForHit();
}

void Opponent::OnFrame() {
    if (isStopped || !targetX || std::abs(arrow->transform->Position().x - *targetX) >= precision) return;
    ball->SetPosition(*targetX);
    targetX.reset();
    ThrowBall();
}

void Opponent::ThrowBall() {
    if (isStopped) return;
    arrow->Hide();
    ball->Show(false);
    ballPower->RandomForce();
}

} // namespace Game::Bowling
