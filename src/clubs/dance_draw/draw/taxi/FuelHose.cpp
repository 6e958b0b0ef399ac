#include "clubs/dance_draw/draw/taxi/FuelHose.h"

namespace Location::DrawClub {

COMPONENT(FuelHose, Component)

constexpr int pieces = 28;

void FuelHose::OnLateFrame() {
    const Vec3 reach = end->Position() - transform->Position();
    auto& points = Get<Engine::Line>()->points;
    points.clear();
    for (int i = 0; i <= pieces; ++i) {
        const float t = float(i) / pieces;
        const float along = t * t * (3 - 2 * t), down = 3 * t * (1 - t);
        points.emplace_back(reach.x * along, reach.y * along - sag * down);
    }
}

} // namespace Location::DrawClub
