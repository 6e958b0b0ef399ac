/*
 * Computes positions from the limits of the pool's rectangle, and switches the colliders on its
 * edges.
 */
#include "minigames/water/snake/pool/Borders.h"

namespace ZudoZizo::Snake {

SETTINGS(Borders, SettingsAsset)
COMPONENT(BordersActivator, Component)

Vec3 Borders::GetRandomPosition() const {
    return {Random::Float(minX + offset, maxX - offset), Random::Float(minY + offset, maxY - offset)};
}

Vec3 Borders::Clamp(Vec3 point, float margin) const {
    // `std::clamp` needs a low end that is not above the high end, so the pool must be at least
    // twice the margin in width and height.
    return {std::clamp(point.x, minX + margin, maxX - margin),
            std::clamp(point.y, minY + margin, maxY - margin)};
}

Vec3 Borders::NearestEdge(Vec3 point) const {
    // In a pool from -10 to 10 by -5 to 5, the point (8, 4) has the distances 18, 2, 9 and 1,
    // which gives (8, 5).
    const std::array<Vec3, 4> edges{{{minX, point.y}, {maxX, point.y}, {point.x, minY}, {point.x, maxY}}};
    return *std::ranges::min_element(edges, {}, [&](Vec3 edge) { return Distance(edge, point); });
}

void BordersActivator::Activate(bool on) {
    for (const auto& collider : borderColliders) collider->SetEnabled(on);
}

} // namespace ZudoZizo::Snake
