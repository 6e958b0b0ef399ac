#include "minigames/water/volleyball/match/PlayerPreview.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(PlayerPreview, Component, Activate)

void PlayerPreview::Activate() {
    const Vec3 targetPosition = camera->transform->Position();
    const float targetOrtho = std::exchange(camera->halfHeight, startOrtho);
    camera->transform->SetPosition(startPosition);
    Engine::Timeline(this)
        .Add(Engine::Tween::Move(camera->transform, targetPosition, duration))
        .With(Engine::LookTween::Zoom(camera, targetOrtho, duration))
        .Ease(ease)
        .Then(this, [this] { OnComplete.Raise(); });
}

} // namespace Game::WaterClub::Volleyball::Scripts
