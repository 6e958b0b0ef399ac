#include "metagame/tutorials/ClickImage.h"

#include "engine/tween/LookTween.h"

namespace Game::Tutorial {

using Engine::LookTween;

COMPONENT(ClickImage, Component)

constexpr float glideTime = 0.2f; // s for each unit of the way

void ClickImage::SetPosition(Vec3 position, bool moving) {
    fading.Kill();
    gliding.Kill();
    fading = LookTween::Fade(image, showFade, fadeTime).Ease(easeBackground);
    if (moving) {
        const float seconds = glideTime * Engine::Distance(transform->Position(), position);
        gliding = Engine::Tween::Move(transform, position, seconds).Then(this, [this] { canTap = true; });
    } else {
        canTap = true;
        transform->SetPosition(position);
    }
}

void ClickImage::ScaleSettings(float duration, bool loop) {
    const Engine::Tween pulse = LookTween::Resize(Get<Engine::Rectangle>(), {scaleMin, scaleMin}, duration);
    if (loop) pulse.BackAndForth();
}

void ClickImage::FadeImage(float value, float time) { LookTween::Fade(backgroundImage, value, time); }

void ClickImage::OnPointerClick(Engine::PointerEvent&) {
    if (!std::exchange(canTap, false)) return;
    fading.Kill();
    image->color.a = 0;
    OnComplete.Raise(); // last, since a listener may send it to its next point
}

} // namespace Game::Tutorial
