#pragma once

#include "foundation/widgets/ConfirmButton.h"
#include "foundation/widgets/PanelMover.h"
#include "minigames/drawing_art/colour_mix/flow/CompleteIndicatorController.h"
#include "minigames/drawing_art/colour_mix/painting/PaintProcessController.h"

namespace ColorMix {

/// Tells what the painted colour is worth.
class ResultCheckerController : public Component {
public:
    static constexpr int maxRewardCount = 30; ///< diamonds for 100 per cent

    int GetResultInPercent() const { return colorMixer->GetResult(); }
    bool IsPaperWhite() const { return colorMixer->IsWhite(); }
    static int GetResultInCrystalls(int percent) { return percent * maxRewardCount / 100; }

    void OnCreated() override { maxRewardText->text = Text(maxRewardCount); }

private:
    Ref<ColorMixer> colorMixer;
    Ref<Engine::Label> maxRewardText;
    FIELDS(colorMixer, maxRewardText)
};

/// Offers the final button once something is painted, and ends the game.
class FinalController : public Component {
public:
    /// Only the first call counts.
    void PlayFinal();

    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Steps End();

    bool isFinished = false;
    bool isFinalButtonShowed = false;
    Connections links;

    Ref<Painting::PaintProcessController> paintProcessController;
    Ref<ResultCheckerController> resultChecker;
    Ref<CompleteIndicatorController> completeIndicatorController;
    Ref<PanelMover> brushPanel, colorsPanel;
    Ref<Transform> papers;
    Ref<::Game::Scripts::Components::ConfirmButton> finalButton;
    float movementDuration = 0; ///< s that the paper takes to the middle
    FIELDS(paintProcessController, resultChecker, completeIndicatorController, brushPanel, colorsPanel,
           papers, finalButton, movementDuration)
};

} // namespace ColorMix
