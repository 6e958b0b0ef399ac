/*
 * Names the component classes of the painting game in six groups and offers one function that
 * registers them all. Each `COMPONENT_LIST` makes a function with the name of its first argument,
 * and the function at the end calls these in turn. A new class goes into one of the groups.
 */
#include "engine/objects/Class.h"

namespace Game::DrawClub::NumbersPainting {
COMPONENT_LIST(RegisterScenes, Game, GameFactory, SceneInitializer, PictureButton,
               SelectPictureSceneInitializer, WholePictures, CameraTouchZoom, CameraBoundsFitter, LabelFitter,
               HandFitter)
COMPONENT_LIST(RegisterTools, TapPainter, PaintSplash, BrushPainter, BombPainter, AnimationController,
               BoosterButton, BoosterButtonsHolder, RewardedBooster)
COMPONENT_LIST(RegisterControls, UI, ColorButton, SelectedButtonState, ColorButtonsHandler, ScaleButton,
               WinPanel)
COMPONENT_LIST(RegisterLessons, SelectPictureTutorial, NumbersPaintingTutorial, TutorialStep,
               InitializeSettings, EnableDisablePainter, WaitForSelectColor, ColorCurrentNumber, TapOnBooster,
               PaintingHints)
COMPONENT_LIST(RegisterPicture, Puzzle, PuzzlePart, SublayerPart, PaintingWriter, SnapshotCreator)
COMPONENT_LIST(RegisterSource, DeParser, PuzzleHandler, PicturesData, PictureGuidListener)
} // namespace Game::DrawClub::NumbersPainting

// Stands outside the namespace, so the caller needs only this one name. A new group has to be
// called here too; its list alone runs nothing.
void RegisterMinigamesDrawingArtNumbersPainting() {
    Game::DrawClub::NumbersPainting::RegisterScenes();
    Game::DrawClub::NumbersPainting::RegisterTools();
    Game::DrawClub::NumbersPainting::RegisterControls();
    Game::DrawClub::NumbersPainting::RegisterLessons();
    Game::DrawClub::NumbersPainting::RegisterPicture();
    Game::DrawClub::NumbersPainting::RegisterSource();
}
