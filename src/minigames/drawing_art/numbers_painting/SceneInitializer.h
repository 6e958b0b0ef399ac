/*
 * Declares the component that assembles the painting scene. It holds two kinds of members: the
 * flag, the booster redirect and the completion state belong to it and live as long as it does,
 * while the rest are references to components that are used in `OnStarted` and by its helpers. The
 * three private methods are steps of `OnStarted` and rely on the picture and the UI having been
 * made.
 */
#pragma once

#include "minigames/drawing_art/numbers_painting/CompleteGameState.h"
#include "minigames/drawing_art/numbers_painting/Game.h"
#include "minigames/drawing_art/numbers_painting/GameFactory.h"
#include "minigames/drawing_art/numbers_painting/boosters/BoosterHandlers.h"
#include "minigames/drawing_art/numbers_painting/camera/CameraTouchZoom.h"
#include "minigames/drawing_art/numbers_painting/camera/LabelFitter.h"
#include "minigames/drawing_art/numbers_painting/painters/PaintSplash.h"
#include "minigames/drawing_art/numbers_painting/painters/TapPainter.h"
#include "minigames/drawing_art/numbers_painting/picture/SnapshotCreator.h"
#include "minigames/drawing_art/numbers_painting/tutorial/PaintingHints.h"
#include "minigames/drawing_art/numbers_painting/tutorial/TutorialSteps.h"

namespace Game::DrawClub::NumbersPainting {

/// Puts the painting scene together for the picture that was chosen, and owns those of its parts that are no
/// components.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    // Must run before a booster button is pressed, since a button without a condition refuses.
    void RegisterBoosters(Puzzle& puzzle, BoosterButtonsHolder& holder);
    // Expects a puzzle whose progress is loaded, and leaves out the numbers that are finished.
    void CreateColorButtons(const Puzzle& puzzle, ColorButtonsHandler& handler);
    void BeginTutorial(Puzzle& puzzle, UI& ui);

    // The booster conditions hold a reference to it, so it must outlive their use. Declared before
    // `redirect`, it is also destroyed after it.
    BoosterUsageFlag usageFlag;
    // Empty until the UI exists, because it is built around the UI's button holder.
    std::optional<BoostersHandlerRedirect> redirect;
    // Built in place, since its constructor gives its own address to the game's event. It stays
    // empty if there is no picture.
    std::optional<CompleteGameState> completeGameState;

    // `OnStarted` uses these references without a check, so they must be set before it runs.
    Ref<CameraTouchZoom> cameraTouchZoom;
    Ref<Engine::Camera> camera;
    Ref<LabelFitter> labelFitter;
    Ref<SnapshotCreator> snapshotCreator;
    Ref<Game> game;
    Ref<GameFactory> gameFactory;
    Ref<TapPainter> tapPainter;
    Ref<BrushPainter> brushPainter;
    Ref<BombPainter> bombPainter;
    Ref<PaintSplash> paintSplash;
    Ref<Engine::Particles> shimmer; ///< of a region that is rubbed
    Ref<PaintingHints> hints;
    Ref<InitializeSettings> initializeSettings;
    Ref<WaitForSelectColor> waitForSelectColor;
    // Several steps of one kind, all prepared with the same puzzle and game.
    std::vector<Ref<ColorCurrentNumber>> colorCurrentNumbers;
    Ref<TapOnBooster> tapOnBooster;
    Ref<NumbersPaintingTutorial> numbersPaintingTutorial;
    // Lists the references, but not the three members that this class owns.
    FIELDS(cameraTouchZoom, camera, labelFitter, snapshotCreator, game, gameFactory, tapPainter, brushPainter,
           bombPainter, paintSplash, shimmer, hints, initializeSettings, waitForSelectColor,
           colorCurrentNumbers, tapOnBooster, numbersPaintingTutorial)
};

} // namespace Game::DrawClub::NumbersPainting
