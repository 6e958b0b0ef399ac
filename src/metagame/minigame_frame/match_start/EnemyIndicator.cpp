#include "metagame/minigame_frame/match_start/EnemyIndicator.h"

#include "engine/physics/Physics.h"

namespace Game::MiniGames {

COMPONENT(EnemyIndicator, Component)

constexpr float reach = 1000; // units: further than any view is wide

void EnemyIndicator::OnFrame() {
    const bool isAway = target && renderer && !renderer->IsVisible();
    indicator->SetActive(isAway);
    if (!isAway) return;

    const Vec2 from(transform->Position());
    std::array<Engine::RayHit, 1> hit;
    if (Engine::Physics::CastRay(from, Vec2(target->Position()) - from, reach, hit) > 0)
        indicator->transform->SetPosition({hit[0].point.x, hit[0].point.y, 0});
}

} // namespace Game::MiniGames
