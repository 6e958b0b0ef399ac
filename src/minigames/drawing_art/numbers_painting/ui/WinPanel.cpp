/*
 * Asks before a finished picture is wiped, and on consent deletes its data and loads the painting
 * scene again. `Initialize` must have set the puzzle's number, which picks both the picture shown
 * and the data deleted.
 */
#include "minigames/drawing_art/numbers_painting/ui/WinPanel.h"

#include "engine/device/Preferences.h"
#include "framework/scenes/SceneLoader.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(WinPanel, Component, AskToReload)

void WinPanel::AskToReload() {
    if (!question->IsFree()) return;
    picture->SetSprite(PictureDataService::GetSprite(puzzleID));
    question->Ask("paint_anew", {this, &WinPanel::OnReloadPress});
}

void WinPanel::OnReloadPress() {
    // A further press during loading must not delete or switch again.
    if (KOZ::SceneLoader::IsLoadingLevel()) return;
    PictureDataService::DeleteData(puzzleID);
    // Written out before the scene changes.
    Engine::Preferences::Flush();
    KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::NumbersPainting);
}

} // namespace Game::DrawClub::NumbersPainting
