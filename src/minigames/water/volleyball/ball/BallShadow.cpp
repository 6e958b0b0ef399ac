#include "minigames/water/volleyball/ball/BallShadow.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(BallShadow, Component)

void BallShadow::Initialize(Ref<Transform> ball, float groundY) {
    transform->SetY(groundY);
    shadow->Target = ball;
    shadowMovable->Target = ball;
    shadowMovable->GroundPositionY = groundY;
}

} // namespace Game::WaterClub::Volleyball::Scripts
