#include "minigames/drawing_art/numbers_painting/SceneInitializer.h"

#include "minigames/drawing_art/numbers_painting/StaticData.h"
#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    _cameraTouchZoom->Initialize();
    const int id = StaticData::PuzzleID;
    const auto puzzle = _gameFactory->CreatePuzzle(id);
    if (!puzzle) return;
    puzzle->PaintingWriter->Construct(id, _snapshotCreator);
    _labelFitter->Initialize(puzzle);

    const auto ui = _gameFactory->CreateUI();
    ui->WinPanel->Initialize(id);
    RegisterBoosters(*puzzle, *ui->BoosterButtonsHolder);
    ui->RewardedBooster->Initialize(_game, *_game);
    _game->Initialize(puzzle);
    completeGameState.emplace(*_game, _cameraTouchZoom, ui->WinPanel, this,
                              std::vector<Ref<IGameCompletion>>{ui});
    _game->LoadProgress(); // after all who wait for the completion: a finished picture completes in here

    CreateColorButtons(*puzzle, *ui->ColorButtonsHandler);
    ui->Initialize(_camera, _game, *_game, _cameraTouchZoom, _game);
    _tapPainter->Initialize(_game);
    _tapPainter->OnOtherNumber.Add(this, [this, buttons = ui->ColorButtonsHandler](int number) {
        if (usageFlag.IsCanBeUsed) buttons->Beckon(number); // a brush or a bomb needs no colour
    });
    _paintSplash->Initialize(*puzzle);
    _hints->Initialize(_game, puzzle, ui->ColorButtonsHandler, _cameraTouchZoom);
    ui->RewardedBooster->TryToBegin();
    // Last: when a number is finished, the buttons must have chosen the next before the hand points at it.
    if (id == tutorialPuzzleID && !TutorialInfo::IsCompleted()) BeginTutorial(*puzzle, *ui);
}

void SceneInitializer::RegisterBoosters(Puzzle& puzzle, BoosterButtonsHolder& holder) {
    redirect.emplace(holder);
    redirect->SetBoosterHandlers({
        std::make_shared<LampHandler>(_cameraTouchZoom, &puzzle),
        std::make_shared<BrushHandler>(usageFlag, _brushPainter, _cameraTouchZoom, *_game),
        std::make_shared<BucketHandler>(&puzzle),
        std::make_shared<BombHandler>(usageFlag, _bombPainter, _cameraTouchZoom, *_game),
    });
    for (const Booster booster : {Booster::Lamp, Booster::Bucket, Booster::Bomb, Booster::Brush})
        holder.SetBoosterUsageCondition({booster, usageFlag, _game});
}

void SceneInitializer::CreateColorButtons(const Puzzle& puzzle, ColorButtonsHandler& handler) {
    for (int number = 0; number < puzzle.GetNumbersCount(); ++number) {
        const int parts = puzzle.GetPuzzlePartsNumber(number);
        const int painted = puzzle.GetColoredPartsNumber(number);
        if (parts == painted) continue;
        const auto button = _gameFactory->CreateColorButton(handler.Parent());
        button->Initialize({number, puzzle.GetColors(number), parts, painted});
        handler.RegisterColorButton(button);
    }
}

void SceneInitializer::BeginTutorial(Puzzle& puzzle, UI& ui) {
    _initializeSettings->Initialize(ui.BoosterButtonsHolder, ui.ColorButtonsScrollRect,
                                    ui.ColorButtonsHandler, ui.ScaleButton);
    _waitForSelectColor->Initialize(_game, ui.ColorButtonsHandler);
    for (const auto& step : _colorCurrentNumbers) step->Initialize(&puzzle, _game);
    _tapOnBooster->Initialize(ui.BoosterButtonsHolder);
    _numbersPaintingTutorial->Begin();
}

} // namespace Game::DrawClub::NumbersPainting
