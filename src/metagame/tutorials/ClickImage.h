#pragma once

#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Graphic.h"

namespace Game::Tutorial {

/// A picture that fades in at a point and waits there for one tap.
class ClickImage : public Component, public Engine::IPointerClick {
public:
    using Needs = Engine::Companions<Engine::Rectangle>;

    Event<> OnComplete; ///< it was tapped; it is then invisible, and deaf until the next `SetPosition`

    /// `moving`: it glides there, and takes taps again once it has arrived.
    void SetPosition(Vec3 position, bool moving);
    /// Changes its size to `_scalemin`; with `loop` back and forth for ever.
    void ScaleSettings(float duration, bool loop);
    /// Fades its background.
    void FadeImage(float value, float time);

    void OnPointerClick(Engine::PointerEvent& event) override;

    FIELDS(OnComplete, backgroundImage, image, easeBackground, fadeTime, showFade, scaleMin, canTap)

private:
    Ref<Engine::Graphic> backgroundImage, image;
    Engine::Ease easeBackground = Engine::Ease::OutQuad; ///< of the picture's fade-in
    float fadeTime = 0.3f;                               ///< s
    float showFade = 1;                                  ///< alpha
    float scaleMin = 80;                                 ///< units wide and high
    bool canTap = true;
    Engine::Tween fading, gliding;
};

} // namespace Game::Tutorial
