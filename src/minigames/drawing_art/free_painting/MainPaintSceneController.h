#pragma once

#include "foundation/widgets/ConfirmButton.h"
#include "minigames/drawing_art/free_painting/canvas/PaintController.h"
#include "minigames/drawing_art/free_painting/canvas/PaperSize.h"

namespace FreePainting {

/// Begins and ends the game: the picture may be called finished once a stroke ends with three things on it,
/// but not while all has been undone.
class MainPaintSceneController : public Component {
public:
    void PaintButtonFinish() { paintController->SetEnableDisablePainter(false); }
    /// Pays and opens the end panel, once in a visit.
    void CompleteScene();

    FIELDS(paintController, confirmButton, paper, onOffered)

protected:
    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override;

private:
    void OfferToFinish(Vec2);
    void OfferAgain();

    Ref<PaintController> paintController;
    Ref<Game::Scripts::Components::ConfirmButton> confirmButton;
    Ref<PaperSize> paper;
    Event<> onOffered; ///< once: the picture may be called finished
    bool isOffered = false;
    bool isEmpty = false; ///< all has been undone
    bool isCompleted = false;
};

} // namespace FreePainting
