#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

namespace Game::Tutorial {

/// Dims the scene but for a hole, through which alone it can be touched. It is closed until `Show`. The
/// template is "Tutorials/Fade"; a canvas without a camera takes the main one.
class FadeTutorial : public Component {
public:
    /// With the hole where it was.
    void Show();
    void Show(Vec3 position);
    /// The hole stays on this until `Hide`. `depth` is the part of the usual darkness, for a scene that has
    /// to be seen meanwhile.
    void Show(Ref<Transform> point, float depth = 1);
    void Hide();
    bool IsOpen() const { return canvas && canvas->IsEnabled(); }

    void OnLateFrame() override;

    FIELDS(canvas, circlePosition, fade, startFade, finalFade, fadeTime, blocks)

private:
    void SetOpen(bool open);

    Ref<Engine::Canvas> canvas; ///< that of its own object if not said
    Ref<Transform> circlePosition;
    Ref<Engine::Graphic> fade;
    float startFade = 0, finalFade = 0.6f;    ///< alpha
    float fadeTime = 0.4f;                    ///< s
    std::vector<Ref<Engine::Graphic>> blocks; ///< around the hole; they catch touches
    Ref<Transform> followPoint;
    Engine::Tween fading;
};

} // namespace Game::Tutorial
