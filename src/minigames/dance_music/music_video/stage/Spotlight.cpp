#include "minigames/dance_music/music_video/stage/Spotlight.h"

#include "minigames/dance_music/music_video/stage/DollAction.h"

namespace RurerEdar::MusicVideo {

COMPONENT(Spotlight, Component)

constexpr float emptyFloor = -3.2f; // where it falls while nobody is there
constexpr Vec2 dollMiddle{0, 2.9f}; // from her feet
constexpr float haste = 5;          // of what is left of the way, in a second
constexpr float bodyTurn = 0.45f;   // of the light's own angle; more would tear the lamp off its hook

void Spotlight::OnShown() {
    lit = {transform->Position().x, emptyFloor};
    ShineAt(lit);
}

void Spotlight::OnLateFrame() {
    lit += (Wanted() - lit) * std::min(1.f, Time::Delta() * haste);
    ShineAt(lit);
}

Vec2 Spotlight::Wanted() const {
    const float x = transform->Position().x;
    Vec2 nearest{x, emptyFloor};
    float least = std::numeric_limits<float>::max();
    for (const auto& doll : World::FindAll<DollAction>()) {
        const Vec2 feet = doll->transform->Position();
        if (std::abs(feet.x - x) < least) {
            least = std::abs(feet.x - x);
            nearest = feet;
        }
    }
    return nearest;
}

void Spotlight::ShineAt(Vec2 floor) {
    const auto slant = [&] {
        const Vec2 way = floor - Vec2(ray->Position());
        return Engine::Degrees(std::atan2(way.x, -way.y));
    };
    body->SetAngles({0, 0, slant() * bodyTurn});
    ray->SetAngles({0, 0, slant()});
    const float length = Distance(Vec2(ray->Position()), floor);
    ray->SetScale({ray->Scale().x, length * ray->Scale().y / ray->WorldScale().y, 1});
    pool->SetPosition(floor);
    shine->SetPosition(floor + dollMiddle);
}

} // namespace RurerEdar::MusicVideo
