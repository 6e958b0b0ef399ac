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
    void RegisterBoosters(Puzzle& puzzle, BoosterButtonsHolder& holder);
    void CreateColorButtons(const Puzzle& puzzle, ColorButtonsHandler& handler);
    void BeginTutorial(Puzzle& puzzle, UI& ui);

    BoosterUsageFlag usageFlag;
    std::optional<BoostersHandlerRedirect> redirect;
    std::optional<CompleteGameState> completeGameState;

    Ref<CameraTouchZoom> _cameraTouchZoom;
    Ref<Engine::Camera> _camera;
    Ref<LabelFitter> _labelFitter;
    Ref<SnapshotCreator> _snapshotCreator;
    Ref<Game> _game;
    Ref<GameFactory> _gameFactory;
    Ref<TapPainter> _tapPainter;
    Ref<BrushPainter> _brushPainter;
    Ref<BombPainter> _bombPainter;
    Ref<PaintSplash> _paintSplash;
    Ref<PaintingHints> _hints;
    Ref<InitializeSettings> _initializeSettings;
    Ref<WaitForSelectColor> _waitForSelectColor;
    std::vector<Ref<ColorCurrentNumber>> _colorCurrentNumbers;
    Ref<TapOnBooster> _tapOnBooster;
    Ref<NumbersPaintingTutorial> _numbersPaintingTutorial;
    FIELDS(_cameraTouchZoom, _camera, _labelFitter, _snapshotCreator, _game, _gameFactory, _tapPainter,
           _brushPainter, _bombPainter, _paintSplash, _hints, _initializeSettings, _waitForSelectColor,
           _colorCurrentNumbers, _tapOnBooster, _numbersPaintingTutorial)
};

} // namespace Game::DrawClub::NumbersPainting
