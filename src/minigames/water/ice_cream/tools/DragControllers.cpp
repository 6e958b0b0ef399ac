/*
 * Adds pictures, sounds, hints and colliders to the shared dragging of tray parts, bottles and the
 * finished ice cream. Taking a tray part or a bottle hides its hint, which returns only while
 * `needHint` is set.
 */
#include "minigames/water/ice_cream/tools/DragControllers.h"

#include "engine/physics/Colliders.h"
#include "foundation/sounds/PlayEffect.h"

namespace IceCream {

COMPONENT(TrayDragController, DragObjectController)
COMPONENT(BottleDragController, DragObjectController)
COMPONENT(IceCreamDragController, DragObjectController)

void TrayDragController::OnBeginDragAction() {
    PlayEffect(takeSound.c_str());
    partController->EnableImage();
    gamePartController->DisableHint();
}

void TrayDragController::OnBackAction() {
    DragObjectController::OnBackAction();
    partController->DisableImage();
}

void TrayDragController::CompleteMoveBack() {
    if (gamePartController->needHint) gamePartController->EnableHint();
}

void BottleDragController::OnCreated() {
    DragObjectController::OnCreated();
    coll = Get<Engine::BoxCollider>();
}

void BottleDragController::OnBeginDragAction() {
    PlayEffect("SFX_take_syrup");
    coll->SetEnabled(true); // the stand must feel it come
    bottleController->RotateForPouring();
    gamePartController->DisableHint();
    bottleSprite->SetOrder(dragOrder);
}

void BottleDragController::OnBackAction() {
    // Off while the bottle turns upright; `FlyBack` switches it on again.
    coll->SetEnabled(false);
    bottleController->BackRotation();
    if (gamePartController->needHint) gamePartController->EnableHint();
    // The base class starts the way home only after the turn: with a rotation time of 0.3, that is
    // 0.3 s after this call.
    CallAfter(bottleController->RotationSpeed(), &BottleDragController::FlyBack);
}

void BottleDragController::FlyBack() {
    DragObjectController::OnBackAction();
    coll->SetEnabled(true);
    PlayEffect("SFX_put_syrup");
}

} // namespace IceCream
