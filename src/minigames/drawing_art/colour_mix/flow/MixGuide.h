#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/colour_mix/colours/ColorMixer.h"

namespace ColorMix {

/// Knows which two bottles make the target. The lesson's hand points to them, and so does the one that comes
/// to a child who does nothing, or taps paper or bottles in vain.
class MixGuide : public Component {
public:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnFrame() override;
    /// She has tapped the paper or a bottle, as if a finger could paint.
    void TapInVain();

private:
    using Bottles = ColorVariantsGenerator::Bottles;

    void FindWay(const Bottles& bottles, Color toTarget);
    void TeachWay(const Bottles& bottles);
    ::Game::Tutorial::IdleHint::Move NextMove() const;

    Ref<ColorsItem> first, second;
    Color target;
    Color onBrush; ///< of the last dip
    Connections links;

    Ref<ColorVariantsGenerator> colorVariantsGenerator;
    Ref<ColorMixer> colorMixer;
    Ref<ColorMixTutorial> lesson; ///< its first two steps lead to bottles
    Ref<::Game::Tutorial::IdleHint> hint;
    Ref<BrushMover> brush;
    Ref<Transform> paper;
    Ref<Object> doneButton; ///< while it is shown, the hand comes only to who taps in vain, or follows it to
                            ///< the colour
    FIELDS(colorVariantsGenerator, colorMixer, lesson, hint, brush, paper, doneButton)
};

} // namespace ColorMix
