#include "clubs/sport_water/water/courts/PoolBallsThrower.h"

#include "clubs/sport_water/water/courts/Balls.h"
#include "engine/tween/Tween.h"
#include "foundation/world/Directions.h"

namespace Location::WaterClub {

COMPONENT(PoolBallsThrower, Component)

constexpr float reach = 3;      // units
constexpr float scatter = 0.5f; // units to the right and up, so that two balls don't end on each other
constexpr float driftTime = 2;  // s

void PoolBallsThrower::OnCreated() {
    for (Object* point : posHolder->object->Children()) positions.push_back(point->transform);
}

void PoolBallsThrower::ThrowBalls(const std::vector<Ref<Activity>>& balls, const Transform& player) {
    for (const auto& ball : balls) {
        if (Distance(ball->transform->Position(), player.Position()) >= reach) continue;
        const auto point = GetNearPosition(*ball->transform);
        if (!point) continue;
        const Vec2 off{Random::Float(0, scatter), Random::Float(0, scatter)};
        ball->Get<WaterBallController>()->OnPersonageAction();
        MoveBall(*ball->transform, Vec2(point->Position()) + off);
    }
}

Ref<Transform> PoolBallsThrower::GetNearPosition(const Transform& ball) const {
    const auto nearest = std::ranges::min_element(
        positions, {}, [&](const auto& point) { return Distance(point->Position(), ball.Position()); });
    return nearest == positions.end() ? nullptr : *nearest;
}

void PoolBallsThrower::MoveBall(Transform& ball, Vec3 position) {
    Engine::Tween::Move(&ball, position, driftTime);
}

void PoolBallsThrower::LookAtObject(const Transform& target, Transform& obj) {
    Utils2D::LookAt2D(obj, target);
}

} // namespace Location::WaterClub
