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
    Ref<BoosterButtonsHolder> boosterButtonsHolder;
    Ref<Engine::ScrollView> colorButtonsScrollRect;
    Ref<ColorButtonsHandler> colorButtonsHandler;
    Ref<ScaleButton> scaleButton;

    Ref<ICameraHandler> cameraTouchZoom;
    FIELDS(cameraTouchZoom)
};

class EnableDisablePainter : public TutorialStep {
public:
    void Handle() override;

private:
    Ref<TapPainter> tapPainter;
    bool active = false;
    FIELDS(tapPainter, active)
};

/// Until she has chosen the first colour.
class WaitForSelectColor : public TutorialStep {
public:
    void Initialize(Ref<IColorNumberChangerNotifier> notifier, Ref<ColorButtonsHandler> colors);
    void Handle() override;

private:
    Ref<IColorNumberChangerNotifier> colorNumberChangerNotifier;
    Ref<ColorButtonsHandler> colorButtonsHandler;
};

/// Until a number is finished.
class ColorCurrentNumber : public TutorialStep {
public:
    void Initialize(Ref<Puzzle> puzzle, Ref<IColorizeNotifier> notifier);
    void Handle() override;

private:
    Ref<Puzzle> puzzle;
    Ref<IColorizeNotifier> colorizeNotifier;

    Vec3 fingerScale{0.5f, 0.5f, 0.5f};
    bool voiceWasPlayed = false;
    FIELDS(fingerScale, voiceWasPlayed)
};

/// Until she has tapped the lamp, whether it works or not.
class TapOnBooster : public TutorialStep {
public:
    void Initialize(Ref<BoosterButtonsHolder> holder) { boosterButtonsHolder = std::move(holder); }
    void Handle() override;

private:
    Ref<BoosterButtonsHolder> boosterButtonsHolder;
};

} // namespace Game::DrawClub::NumbersPainting
