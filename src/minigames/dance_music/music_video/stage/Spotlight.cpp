#include "minigames/dance_music/music_video/stage/Spotlight.h"

namespace RurerEdar::MusicVideo {

COMPONENT(Spotlight, Component)

constexpr float emptyFloor = -3.2f; // where it falls while nobody is there
constexpr Vec2 dollMiddle{0, 2.9f}; // from her feet
constexpr float company = 8;        // units that a doll in the dark may be farther away
constexpr float haste = 5;          // of what is left of the way, in a second
constexpr float bodyTurn = 0.45f;   // of the light's own angle; more would tear the lamp off its hook

void Spotlight::OnShown() {
    lit = {transform->Position().x, emptyFloor};
    ShineAt(lit);
}

void Spotlight::OnLateFrame() {
    doll = ChooseDoll();
    const Vec2 wanted = doll ? Vec2(doll->transform->Position()) : Vec2(transform->Position().x, emptyFloor);
    lit += (wanted - lit) * std::min(1.f, Time::Delta() * haste);
    ShineAt(lit);
    // the colours of two lamps would bleach her face
    shine->object->SetActive(!doll || OthersOn(*doll) == 0);
}

Ref<DollAction> Spotlight::ChooseDoll() const {
    const auto farness = [this](const Ref<DollAction>& one) {
        return std::abs(one->transform->Position().x - transform->Position().x) +
               float(OthersOn(*one)) * company;
    };
    const auto dolls = World::FindAll<DollAction>();
    const auto nearest = std::ranges::min_element(dolls, {}, farness);
    return nearest == dolls.end() ? nullptr : Ref<DollAction>(*nearest);
}

int Spotlight::OthersOn(const DollAction& one) const {
    int count = 0;
    for (const auto& lamp : World::FindAll<Spotlight>()) {
        if (lamp == this) break;
        count += lamp->doll == &one;
    }
    return count;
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
