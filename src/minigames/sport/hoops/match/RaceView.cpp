#include "minigames/sport/hoops/match/RaceView.h"

#include "engine/tween/Tween.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(RaceView, Component)

constexpr float winnerTime = 0.7f; // s to get to her; the panel comes 2 s after the result

void RaceView::Follow(const Ref<Transform>& target) {
    cameraFollow->Target = target;
    for (const auto& piece : endlessObjects) piece->TrackingTarget = target;
}

void RaceView::GoTo(const Transform& winner) {
    transform->SetPosition(cameraFollow->Target->Position());
    Follow(transform);
    Engine::Tween::MoveX(transform, winner.Position().x + cameraFollow->Offset.x, winnerTime)
        .Ease(Engine::Ease::InOutQuad);
}

} // namespace Game::SportClub::Hoops::Scripts
