#include "minigames/drawing_art/colour_mix/painting/Brush.h"

#include "framework/audio/AudioController.h"

namespace ColorMix {

COMPONENT(BrushMover, DragObjectController)
COMPONENT(BrushColorController, Component)

constexpr auto handlingSound = "SFX_take_item";
constexpr float flightTime = 0.3f; // s, each way

void BrushMover::OnBeginDragAction() {
    DragObjectController::OnBeginDragAction();
    flight.Kill();
    isSent = false;
    KOZ::AudioController::PlaySound(handlingSound);
}

void BrushMover::CompleteMoveBack() {
    DragObjectController::CompleteMoveBack();
    KOZ::AudioController::PlaySound(handlingSound);
    stopDrag.Raise();
}

void BrushMover::DipInto(const Transform& jar) {
    if (!canMove || flight) return;
    isSent = true;
    KOZ::AudioController::PlaySound(handlingSound);
    flight = Engine::Tween::Move(transform, jar.Position(), flightTime).Then(this, &BrushMover::FlyBack);
}

void BrushMover::FlyBack() {
    isSent = false;
    flight = Engine::Tween::MoveLocal(transform, startPosition, flightTime)
                 .Then(this, &BrushMover::CompleteMoveBack);
}

} // namespace ColorMix
