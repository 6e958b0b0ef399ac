#include "minigames/drawing_art/free_painting/MainPaintSceneController.h"

#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace FreePainting {

COMPONENT(MainPaintSceneController, Component, PaintButtonFinish, CompleteScene)

constexpr int itemsToFinish = 3, itemsOfRichPicture = 20; // strokes and stickers, undone ones too
constexpr int plainReward = 10, richReward = 30;          // diamonds

void MainPaintSceneController::OnShown() {
    TouchHolder::OnSEnded.Add(this, &MainPaintSceneController::OfferToFinish);
    paintController->onChanged.Add(this, &MainPaintSceneController::OfferAgain);
}

void MainPaintSceneController::OnHidden() {
    TouchHolder::OnSEnded.Remove(this, &MainPaintSceneController::OfferToFinish);
    if (paintController) paintController->onChanged.Remove(this, &MainPaintSceneController::OfferAgain);
}

void MainPaintSceneController::OnStarted() {
    paintController->SetEnableDisablePainter(true);
    AudioController::Play(KOZ::Audio::SoundNames{"variduv_62", "variduv_63"})
        .LikeVoice()
        .SetIntervals({0.5f, 0.8f})
        .Start();
}

void MainPaintSceneController::OfferToFinish(Vec2) {
    if (isCompleted || paintController->IsEmpty() || paintController->GetDrawedCount() < itemsToFinish)
        return;
    confirmButton->Show();
    if (!std::exchange(isOffered, true)) onOffered.Raise();
}

/// An empty paper is no picture to be proud of; one of stickers alone is.
void MainPaintSceneController::OfferAgain() {
    if (!isOffered && paintController->countStickers > 0) OfferToFinish({});
    const bool wasEmpty = std::exchange(isEmpty, paintController->IsEmpty());
    if (!isOffered || isCompleted || isEmpty == wasEmpty) return;
    isEmpty ? confirmButton->Hide() : confirmButton->Show();
}

void MainPaintSceneController::CompleteScene() {
    if (std::exchange(isCompleted, true)) return;
    confirmButton->Hide();
    const int reward = paintController->GetDrawedCount() >= itemsOfRichPicture ? richReward : plainReward;
    PayReward(reward);
    const auto picture = paper->TakePicture();
    paper->Admire();
    WinPanelFactory::CreateWinPanel(FreePaintingWinPanel, Scenes::DrawClubLocation, reward)
        ->ShowWork(picture);
}

} // namespace FreePainting
