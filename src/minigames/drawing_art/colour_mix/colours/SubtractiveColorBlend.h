#pragma once

#include "engine/draw/SpriteRenderer.h"

namespace ColorMix {

/// Another way to mix, by hue. The game's rules don't use it; its sprite shows black mixed with blue.
class SubtractiveColorBlend : public Component {
public:
    /// Half way in hue, saturation and brightness. The hue never goes round through red.
    static Color BlendColors(Color a, Color b);
    /// 0 to 100; brightness does not count.
    static int CompareColors(Color a, Color b);

    void OnStarted() override { spriteRenderer->color = BlendColors({0, 0, 0}, {0, 0, 1}); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FIELDS(spriteRenderer)
};

} // namespace ColorMix
