#include "location/core/doll/PersonageLooks.h"

#include "location/life/PersonageCloudController.h"

namespace Location {

COMPONENT(PersonageShine, Component)
COMPONENT(PersonageShadowController, Component)
COMPONENT(PersonageCompleteIndicatorEffect, Component)

// ---- glow ----

void PersonageShine::Initialize(bool isMaster) {
    if (const size_t color = isMaster; color < colors.size())
        for (const auto& image : images) image->color = colors[color];
}

void PersonageShine::Show(bool show) {
    if (show) object->SetActive(true);
    if (anim) anim->Trigger(show ? "Start" : "Stop");
    if (!show) object->SetActive(false);
}

// ---- shadow ----

void PersonageShadowController::OnCreated() {
    spriteRenderer = Get<Engine::SpriteRenderer>();
    startPosition = transform->LocalPosition();
}

void PersonageShadowController::Show(bool show) {
    isLifted = show;
    transform->SetLocalPosition(startPosition);
}

void PersonageShadowController::OnLateFrame() {
    if (!isLifted) return;
    transform->SetLocalPosition(startPosition);
    const Vec3 below = transform->Position();
    if (below.y > maxYPosition) transform->SetPosition({below.x, maxYPosition});
}

// ---- the bar ----

void PersonageCompleteIndicatorEffect::StartFill(float seconds) {
    StopFill();
    doValueTween = fillIndicator->DoValue(1, seconds).Then(this, [this] {
        fillIndicator->ResetValue();
        Show(false);
        finish.Raise();
    });
}

void PersonageCompleteIndicatorEffect::StopFill() {
    doValueTween.Kill();
    fillIndicator->ResetValue();
}

} // namespace Location
