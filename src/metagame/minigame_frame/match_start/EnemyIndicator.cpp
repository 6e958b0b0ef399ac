#include "metagame/minigame_frame/match_start/EnemyIndicator.h"

#include "engine/physics/Physics.h"
#include "framework/screen/Alignment.h"

namespace Game::MiniGames {

COMPONENT(EnemyIndicator, Component)

constexpr float reach = 1000; // units: further than any view is wide

void EnemyIndicator::Follow(const Contestant& opponent, Ref<Transform> at, Ref<Engine::Renderer> look) {
    target = std::move(at);
    renderer = std::move(look);
    if (portrait) opponent.Dress(*portrait);
}

void EnemyIndicator::OnFrame() {
    const bool isAway = target && renderer && !renderer->IsVisible();
    if (isAway && !indicator->IsActive()) // a game may have zoomed since the edges were laid
        for (const auto& edge : object->GetAllBelow<KOZ::Alignment>()) edge->Apply();
    indicator->SetActive(isAway);
    if (!isAway) return;

    const Vec2 from(transform->Position()), way = Vec2(target->Position()) - from;
    if (pointer) pointer->SetLocalAngles({0, 0, Engine::SignedAngle({1, 0}, way)});
    std::array<Engine::RayHit, 1> hit;
    if (Engine::Physics::CastRay(from, way, reach, hit) > 0)
        indicator->transform->SetPosition({hit[0].point.x, hit[0].point.y, 0});
}

} // namespace Game::MiniGames
