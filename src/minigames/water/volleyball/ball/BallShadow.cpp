/*
 * Hands the ball and the water's height to the components that draw and move the shadow, and
 * places the light that marks a spot on the water.
 */
#include "minigames/water/volleyball/ball/BallShadow.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(BallShadow, Component)

void BallShadow::Initialize(Ref<Transform> ball, float groundY) {
    transform->SetY(groundY);
    shadow->Target = ball;
    shadowMovable->Target = ball;
    shadowMovable->GroundPositionY = groundY;
}

void BallShadow::Light(std::optional<float> x) {
    light->SetActive(x.has_value());
    // Without an x the light keeps its old place, unseen.
    if (x) light->transform->SetX(*x);
}

} // namespace Game::WaterClub::Volleyball::Scripts
