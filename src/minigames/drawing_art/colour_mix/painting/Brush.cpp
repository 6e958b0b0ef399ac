#include "minigames/drawing_art/colour_mix/painting/Brush.h"

#include "framework/audio/AudioController.h"

namespace ColorMix {

COMPONENT(BrushMover, DragObjectController)
COMPONENT(BrushColorController, Component)

constexpr auto handlingSound = "SFX_take_item";

void BrushMover::OnBeginDragAction() {
    DragObjectController::OnBeginDragAction();
    KOZ::AudioController::PlaySound(handlingSound);
}

void BrushMover::CompleteMoveBack() {
    DragObjectController::CompleteMoveBack();
    KOZ::AudioController::PlaySound(handlingSound);
    stopDrag.Raise();
}

} // namespace ColorMix
