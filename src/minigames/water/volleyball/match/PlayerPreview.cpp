#include "minigames/water/volleyball/match/PlayerPreview.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"
#include "framework/screen/SmartAspectRatio.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(PlayerPreview, Component, Activate)

void PlayerPreview::Activate() {
    const Vec3 targetPosition = camera->transform->Position();
    const float targetOrtho = std::exchange(camera->halfHeight, startOrtho);
    const float plainOrtho = targetOrtho / KOZ::SmartAspectRatio::ZoomOf(*camera);
    camera->transform->SetPosition(startPosition);
    Engine::Timeline(this)
        .Add(Engine::Tween::Move(camera->transform, targetPosition, duration))
        .With(Engine::LookTween::Zoom(camera, targetOrtho, duration))
        .Ease(ease)
        .Then(this, [this, plainOrtho] {
            camera->halfHeight = plainOrtho * KOZ::SmartAspectRatio::ZoomOf(*camera);
            OnComplete.Raise();
        });
}

} // namespace Game::WaterClub::Volleyball::Scripts
