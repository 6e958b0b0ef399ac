#include "location/core/doll/PersonageLooks.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"
#include "location/core/LocationController.h"
#include "location/life/wishes/CloudsInView.h"
#include "location/life/wishes/PersonageCloudController.h"

namespace Location {

COMPONENT(PersonageShine, Component)
COMPONENT(PersonageShadowController, Component)
COMPONENT(PersonageCompleteIndicatorEffect, Component)

constexpr float fadeTime = 0.3f; // s

// ---- glow ----

void PersonageShine::Initialize(bool isMaster) {
    if (size_t(isMaster) >= colors.size()) return;
    alpha = colors[isMaster].a;
    for (const auto& image : images) image->color = colors[isMaster].WithAlpha(image->color.a);
}

void PersonageShine::Show(bool show) {
    for (const auto& image : images) {
        Engine::Tween::KillAll(image);
        Engine::LookTween::Fade(image, show ? alpha : 0, fadeTime);
    }
}

// ---- shadow ----

void PersonageShadowController::OnLateFrame() {
    const Transform* doll = transform->Parent();
    if (doll) transform->SetPosition(Vec2(LocationController::PersonageArea().Clamp(doll->Position())));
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

void PersonageCompleteIndicatorEffect::OnStarted() { clearSky = Engine::World::Find<CloudsInView>(); }

/// It stays up, so that it does not bob with each jump, but in view and below the buttons. Her body may still
/// be on its way down from the finger: so her height counts in the body itself.
void PersonageCompleteIndicatorEffect::OnLateFrame() {
    constexpr float roomForHair = 1.35f, halfHeight = 0.6f; // units of the doll
    if (!crown) return;
    const float ceiling = clearSky ? clearSky->CeilingOver(Get<Engine::SpriteRenderer>()->Bounds())
                                   : Engine::Camera::Main()->View().Max().y;
    const float highest = transform->Parent()->ToLocal({transform->Position().x, ceiling}).y - halfHeight;
    const float overHead = std::max(transform->LocalPosition().y, crown->LocalPosition().y + roomForHair);
    transform->SetLocalPosition({home.x, std::min(overHead, highest), home.z});
}

void PersonageCompleteIndicatorEffect::StopFill() {
    doValueTween.Kill();
    fillIndicator->ResetValue();
}

} // namespace Location
