#pragma once

#include "minigames/drawing_art/colour_mix/colours/ColorVariantsGenerator.h"
#include "minigames/drawing_art/colour_mix/painting/Brush.h"

namespace ColorMix {

/// The colour on the brush, and how near it is to the target. A dip shows the bottle's paint at once;
/// painting then turns it into the mix of that paint and what the brush held before.
class ColorMixer : public Component {
public:
    Event<Color> colorMixed; ///< the brush paints with this from now on

    void StartBlending() { canBlanding = true; }
    /// Once in each physics step of a stroke.
    void Blending();
    /// The next stroke goes on from the colour that was reached.
    void FinishBlending();

    /// 0 to 100 for what was painted last; a dip alone does not change it.
    int GetResult() const { return Match(colorMix, colorExample); }
    /// Nothing can be seen of it on the paper.
    bool IsWhite() const { return Engine::NearlyEqual(colorMix, Color{}); }
    /// Where the blend is heading.
    Color GetColorResult() const { return colorResult; }

    /// 0 to 100. White counts as nothing painted; what is far off gets 0 to 9 by chance.
    static int Match(Color painted, Color target);
    /// A mix of three to eleven of them.
    static Color GetRandomColor(const std::vector<Color>& colors);

    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnColorVariantsGenerated(Color target);
    void OnSetColorVariant(Color paint);
    void Show(Color color);

    Color colorExample; ///< the target
    Color colorCurrent; ///< a blend goes from here
    Color colorResult;  ///< to there,
    Color colorMix;     ///< and has come so far
    bool firstStartDone = false;
    bool canBlanding = false;
    float lerpTimer = 0; ///< 0 to 1
    Connections links;

    Ref<ColorVariantsGenerator> colorVariantsGenerator;
    Ref<Engine::SpriteRenderer> spriteExample;
    Ref<BrushColorController> brush;
    FIELDS(colorVariantsGenerator, spriteExample, brush)
};

} // namespace ColorMix
