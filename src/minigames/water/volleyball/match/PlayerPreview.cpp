#include "minigames/water/volleyball/match/PlayerPreview.h"

#include "engine/tween/Timeline.h"
#include "framework/screen/SmartAspectRatio.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(PlayerPreview, Component, Activate)

void PlayerPreview::Activate() {
    const Vec3 targetPosition = camera->transform->Position();
    const float targetOrtho = KOZ::SmartAspectRatio::PlainSize(*camera);
    camera->halfHeight = startOrtho;
    camera->transform->SetPosition(startPosition);
    Engine::Timeline(this)
        .Add(Engine::Tween::Move(camera->transform, targetPosition, duration))
        .With(KOZ::SmartAspectRatio::Zoom(camera, targetOrtho, duration))
        .Ease(ease)
        .Then(this, [this] { OnComplete.Raise(); });
}

} // namespace Game::WaterClub::Volleyball::Scripts
