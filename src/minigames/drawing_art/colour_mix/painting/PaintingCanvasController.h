#pragma once

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/colour_mix/painting/PaintProcessController.h"

namespace ColorMix::Painting {

/// The paper's trigger: a stroke lasts as long as the brush is in it.
class PaintingCanvasController : public Component {
public:
    void PlaySound();

    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactStay(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;
    void OnHidden() override;

private:
    KOZ::PlayingSound playingSound;

    Ref<PaintProcessController> paintProcessController;
    Ref<ColorMixTutorial> tutorialBase;
    int tutorialIndex = 1; ///< the step that a touch of the paper ends
    FIELDS(paintProcessController, tutorialBase, tutorialIndex)
};

} // namespace ColorMix::Painting
