#include "location/core/doll/Footing.h"

#include "engine/physics/Physics.h"
#include "location/core/LocationController.h"

namespace Location {

constexpr int rings = 40, spokes = 12; // in which free ground is looked for
constexpr float ringWidth = 0.3f;      // units

Footing::Footing(const Engine::Body& body, const Engine::CapsuleCollider& ground) : body(&body) {
    const Vec2 scale = body.transform->Scale();
    middle = Vec2(ground.transform->LocalPosition()) * scale.y;
    size = {ground.Size().x * scale.x, ground.Size().y * scale.y};
}

Ref<Engine::Collider> Footing::Find(Vec2 at, Vec2 room, bool isDoll) const {
    static const auto solid = Engine::LayerMask::Of({"Default"}); // not what only balls bounce on
    for (const auto& thing : Engine::Physics::InCapsule(at + middle, size + room, 0, solid))
        if (const auto its = thing->GetBody(); !thing->IsTrigger() && its != body && bool(its) == isDoll)
            return thing;
    return nullptr;
}

bool Footing::DoFeetMeet(Vec2 one, Vec2 other, Vec2 room) const {
    const Vec2 feet = size + room;
    const float straight = feet.x - feet.y; // the rest is round
    const Vec2 apart{std::max(std::abs(one.x - other.x) - straight, 0.f), one.y - other.y};
    return apart.Length() < feet.y;
}

Vec2 Footing::Nearest(Vec2 wanted, const std::function<bool(Vec2)>& isGood) {
    if (isGood(wanted)) return wanted;
    const Area area = LocationController::PersonageArea();
    for (int ring = 1; ring <= rings; ++ring)
        for (int spoke = 0; spoke < spokes; ++spoke) {
            const float angle = 2 * Engine::pi * float(spoke) / spokes, away = ringWidth * float(ring);
            const Vec2 point = area.Clamp(wanted + Vec2{std::cos(angle), std::sin(angle)} * away);
            if (isGood(point)) return point;
        }
    return wanted;
}

} // namespace Location
