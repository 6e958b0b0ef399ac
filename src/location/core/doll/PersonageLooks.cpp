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

/// In view and below the buttons, in units of the doll.
float PersonageCompleteIndicatorEffect::HighestAt(float x) const {
    constexpr float halfHeight = 0.6f;
    const Transform& doll = *transform->Parent();
    const Rect picture = Get<Engine::SpriteRenderer>()->LocalBounds();
    const Rect there =
        Rect::Between(doll.ToWorld({x + picture.Min().x, 0}), doll.ToWorld({x + picture.Max().x, 0}));
    const float ceiling = clearSky ? clearSky->CeilingOver(there) : Engine::Camera::Main()->View().Max().y;
    return doll.ToLocal({there.x, ceiling}).y - halfHeight;
}

/// It stays up, so that it does not bob with each jump. Where there is no room over her face, it goes beside
/// that, towards the middle of the view. Her body may still be on its way down from the finger: so her height
/// counts in the body itself.
void PersonageCompleteIndicatorEffect::OnLateFrame() {
    constexpr float roomForHair = 1.35f, overFace = 5.3f, besideHead = 3.1f; // units of the doll
    constexpr float speed = 15;                                              // the same a second
    if (!crown) return;
    const Transform& doll = *transform->Parent();
    const Vec3 at = transform->LocalPosition();
    const float middle = doll.ToLocal(Engine::Camera::Main()->View().Center()).x;
    const float goal = HighestAt(home.x) >= overFace ? home.x : std::copysign(besideHead, middle + at.x / 2);
    const float x = Engine::MoveTowards(at.x, goal, speed * Engine::Time::Delta());
    const float overHead = std::max(at.y, crown->LocalPosition().y + roomForHair);
    transform->SetLocalPosition({x, std::min(overHead, HighestAt(x)), home.z});
}

void PersonageCompleteIndicatorEffect::StopFill() {
    doValueTween.Kill();
    fillIndicator->ResetValue();
}

} // namespace Location
