#include "minigames/water/snake/snakes/PlayerMoving.h"

#include "minigames/water/snake/pool/Pace.h"

namespace ZudoZizo::Snake {

COMPONENT(PlayerMoving, Component)

Vec2 DirectionInAngle(float maxAngle, Vec2 previous, Vec2 requested) {
    const float alike = Dot(previous.Normalized(), requested.Normalized());
    if (alike == 0) return previous;
    const float angle = Engine::Degrees(std::acos(std::clamp(alike, -1.f, 1.f)));
    return angle > maxAngle ? Rotated(previous, -maxAngle) : requested;
}

void PlayerMoving::Init() {
    interpolator = Vector2DIrectionInterpolator({0, -1});
    isMoving = true;
}

void PlayerMoving::OnFrame() {
    if (!isMoving) return;
    tail->UpdateTail();

    const Vec3 at = transform->Position();
    way = DirectionInAngle(maxAngle, interpolator.Current(), Direction());
    interpolator.SetTarget(way.Normalized());
    const Vec2 heading = interpolator.Update(Time::Delta() * rotateSpeed);
    transform->SetPosition(Mix(at, borders->CheckBorders(at + Vec3(way)), SwimShare(speed)));

    if (heading.x > 0)
        animation->SwimRight();
    else
        animation->SwimLeft();
}

} // namespace ZudoZizo::Snake
