#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Image.h"
#include "minigames/drawing_art/colour_mix/flow/ColorMixTutorial.h"

namespace ColorMix {

/// A bottle, into whose trigger the brush is dipped. The image on its object is the paint.
class ColorsItem : public Component {
public:
    static inline Event<Color> setColorVariant; ///< the brush has taken this paint

    Color GetColor() const { return colorImage->color; }
    void SetColor(Color color) { colorImage->color = splash->startColor = color; }
    void SetTutorialIndex(int step) { tutorialIndex = step; }

    void OnCreated() override { colorImage = Get<Engine::Image>(); }
    /// A brush that flies home over the bottles takes nothing from them.
    void OnContactEnter(const Engine::Contact& contact) override;

private:
    Ref<Engine::Image> colorImage;

    Ref<Engine::Particles> splash; ///< of its paint
    Ref<ColorMixTutorial> tutorial;
    int tutorialIndex = ColorMixTutorial::noStep; ///< the step that a dip here ends
    FIELDS(splash, tutorial, tutorialIndex)
};

} // namespace ColorMix
