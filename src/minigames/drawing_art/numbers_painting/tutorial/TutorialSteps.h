#pragma once

#include "minigames/drawing_art/numbers_painting/painters/TapPainter.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"
#include "minigames/drawing_art/numbers_painting/ui/UI.h"

namespace Game::DrawClub::NumbersPainting {

/// Locks camera, colours and boosters.
class InitializeSettings : public TutorialStep {
public:
    void Initialize(Ref<BoosterButtonsHolder> boosters, Ref<Engine::ScrollView> colorList,
                    Ref<ColorButtonsHandler> colors, Ref<ScaleButton> scaleButton);
    void Handle() override;
    /// For when the lamp has flown close: without this, the rest of the picture would be out of reach.
    void UnlockCamera();

private:
    Ref<BoosterButtonsHolder> _boosterButtonsHolder;
    Ref<Engine::ScrollView> _colorButtonsScrollRect;
    Ref<ColorButtonsHandler> _colorButtonsHandler;
    Ref<ScaleButton> _scaleButton;

    Ref<ICameraHandler> _cameraTouchZoom;
    FIELDS(_cameraTouchZoom)
};

class EnableDisablePainter : public TutorialStep {
public:
    void Handle() override;

private:
    Ref<TapPainter> _tapPainter;
    bool _active = false;
    FIELDS(_tapPainter, _active)
};

/// Until she has chosen the first colour.
class WaitForSelectColor : public TutorialStep {
public:
    void Initialize(Ref<IColorNumberChangerNotifier> notifier, Ref<ColorButtonsHandler> colors);
    void Handle() override;

private:
    Ref<IColorNumberChangerNotifier> _colorNumberChangerNotifier;
    Ref<ColorButtonsHandler> _colorButtonsHandler;
};

/// Until a number is finished.
class ColorCurrentNumber : public TutorialStep {
public:
    void Initialize(Ref<Puzzle> puzzle, Ref<IColorizeNotifier> notifier);
    void Handle() override;
    void OnLateFrame() override;

private:
    Ref<Puzzle> _puzzle;
    Ref<IColorizeNotifier> _colorizeNotifier;
    Ref<KOZ_Tutorials::Finger> hand; ///< none while the step is not shown

    Ref<ICameraHandler> _cameraTouchZoom;
    Vec3 _fingerScale{0.5f, 0.5f, 0.5f}; ///< while the whole picture is seen
    bool _voiceWasPlayed = false;
    FIELDS(_cameraTouchZoom, _fingerScale, _voiceWasPlayed)
};

/// Until she has tapped the lamp, whether it works or not.
class TapOnBooster : public TutorialStep {
public:
    void Initialize(Ref<BoosterButtonsHolder> holder) { _boosterButtonsHolder = std::move(holder); }
    void Handle() override;

private:
    Ref<BoosterButtonsHolder> _boosterButtonsHolder;
};

} // namespace Game::DrawClub::NumbersPainting
