/*
 * Builds the painting scene in one pass through `OnStarted`: first the picture and the UI, then
 * those who wait for the completion, then the saved progress, and after it whatever depends on how
 * much is painted. The lambdas here join the painters, colour buttons, boosters and hints, which
 * needn't know each other. The order of the steps matters, because loading can complete the
 * picture at once.
 */
#include "minigames/drawing_art/numbers_painting/SceneInitializer.h"

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/StaticData.h"
#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    cameraTouchZoom->Initialize();
    const int id = StaticData::PuzzleID;
    const auto puzzle = gameFactory->CreatePuzzle(id);
    // Without a picture the rest is skipped: there is no UI, and `game` keeps an empty puzzle.
    if (!puzzle) return;
    puzzle->PaintingWriter->Construct(id, snapshotCreator);
    labelFitter->Initialize(puzzle);
    cameraTouchZoom->KeepLineInView(puzzle);

    const auto ui = gameFactory->CreateUI();
    // Has to be ready before the progress is loaded, since a finished picture activates this panel
    // from inside that call.
    ui->WinPanel->Initialize(id);
    RegisterBoosters(*puzzle, *ui->BoosterButtonsHolder);
    ui->RewardedBooster->Initialize(game, *game);
    game->Initialize(puzzle);
    // Subscribes to the game in its constructor, so it must exist before `LoadProgress`, or the
    // completion of a finished picture would pass unheard. The `ui` is the one completion it
    // informs.
    completeGameState.emplace(*game, cameraTouchZoom, ui->WinPanel, this, snapshotCreator,
                              std::vector<Ref<IGameCompletion>>{ui});
    game->LoadProgress(); // after all who wait for the completion: a finished picture completes in here

    // Comes after loading, because the buttons take their painted counts from the puzzle and
    // finished numbers get none.
    CreateColorButtons(*puzzle, *ui->ColorButtonsHandler);
    ui->Initialize(camera, game, *game, cameraTouchZoom, game);
    tapPainter->Initialize(game);
    // Answers a touch on a region of another number by pointing to that number's button. It
    // returns true only if that button can be chosen; otherwise the hint concerns her own number.
    const auto beckon = [this, buttons = ui->ColorButtonsHandler](int number) {
        if (!usageFlag.IsCanBeUsed) return false; // a brush or a bomb needs no colour
        const bool canChoose = buttons->Beckon(number);
        canChoose ? hints->Miss(number) : hints->MissOwn();
        return canChoose;
    };
    // The sound is played only when there is a button to choose, so it stays silent while a brush
    // or a bomb is out.
    tapPainter->OnOtherNumber.Add(this, [beckon](int number) {
        if (beckon(number)) KOZ::AudioController::PlaySound(AudioMaterials::OTHER_COLOR_NUMBER);
    });
    ui->ColorButtonsHandler->OnRefused.Add(hints.Get(), &PaintingHints::MissOwn);
    tapPainter->OnRubbed.Add(this, [this](Vec2 at) {
        if (!usageFlag.IsCanBeUsed) return;
        shimmer->transform->SetPosition(at);
        // Keeps the shimmer equally large on the screen: with a view of 2 out of 8 it is scaled to
        // 0.25.
        shimmer->transform->SetScale(cameraTouchZoom->VisiblePart());
        shimmer->Play();
    });
    // With no number chosen, a refused booster points to the first colour; with one, to the
    // regions of her own. While a brush or a bomb is out, neither branch does anything.
    ui->BoosterButtonsHolder->OnRefused.Add(this, [this, beckon, buttons = ui->ColorButtonsHandler](Booster) {
        if (game->ID() == noNumber)
            beckon(buttons->FirstNumber());
        else if (usageFlag.IsCanBeUsed)
            hints->PointOutOwn();
    });
    paintSplash->Initialize(*puzzle);
    hints->Initialize(game, puzzle, ui->ColorButtonsHandler, ui->ScaleButton->Face());
    ui->RewardedBooster->TryToBegin();
    // Last: when a number is finished, the buttons must have chosen the next before the hand points at it.
    if (id == tutorialPuzzleID && !TutorialInfo::IsCompleted()) BeginTutorial(*puzzle, *ui);
}

// Gives each of the four boosters a handler, which does the work, and a condition, which its
// button asks before it spends one. All the conditions share `usageFlag`, so one running booster
// blocks the others.
void SceneInitializer::RegisterBoosters(Puzzle& puzzle, BoosterButtonsHolder& holder) {
    redirect.emplace(holder);
    redirect->SetBoosterHandlers({
        std::make_shared<LampHandler>(cameraTouchZoom, &puzzle),
        std::make_shared<BrushHandler>(usageFlag, brushPainter, cameraTouchZoom, *game),
        std::make_shared<BucketHandler>(&puzzle),
        std::make_shared<BombHandler>(usageFlag, bombPainter, cameraTouchZoom, *game),
    });
    for (const Booster booster : {Booster::Lamp, Booster::Bucket, Booster::Bomb, Booster::Brush})
        holder.SetBoosterUsageCondition({booster, usageFlag, game, cameraTouchZoom, &puzzle});
}

void SceneInitializer::CreateColorButtons(const Puzzle& puzzle, ColorButtonsHandler& handler) {
    for (int number = 0; number < puzzle.GetNumbersCount(); ++number) {
        const int parts = puzzle.GetPuzzlePartsNumber(number);
        const int painted = puzzle.GetColoredPartsNumber(number);
        // With 5 of 5 regions painted there is no button, nor for a number without regions, where
        // 0 equals 0. Numbers keep their own index, so the buttons may have gaps.
        if (parts == painted) continue;
        const auto button = gameFactory->CreateColorButton(handler.Parent());
        button->Initialize({number, puzzle.GetColors(number), parts, painted});
        handler.RegisterColorButton(button);
    }
}

// Hands the steps what they work on before `Begin` starts the lesson; the steps get their UI parts
// only here, since the UI is made at run time.
void SceneInitializer::BeginTutorial(Puzzle& puzzle, UI& ui) {
    initializeSettings->Initialize(ui.BoosterButtonsHolder, ui.ColorButtonsScrollRect, ui.ColorButtonsHandler,
                                   ui.ScaleButton);
    waitForSelectColor->Initialize(game, ui.ColorButtonsHandler);
    for (const auto& step : colorCurrentNumbers) step->Initialize(&puzzle, game);
    tapOnBooster->Initialize(ui.BoosterButtonsHolder);
    numbersPaintingTutorial->Begin();
}

} // namespace Game::DrawClub::NumbersPainting
