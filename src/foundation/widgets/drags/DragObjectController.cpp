#include "foundation/widgets/drags/DragObjectController.h"

#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"

using Engine::PointerEvent;

COMPONENT(DragObjectController, Component)
COMPONENT(DropObjectController, Component)

constexpr float returnTime = 0.2f; // s

void DragObjectController::OnCreated() {
    mainCamera = Engine::Camera::Main();
    coll = Get<Engine::Collider>();
    startParent = object->Parent();
    startPosition = transform->LocalPosition();
    startScale = transform->Scale();
}

void DragObjectController::OnBeginDrag(PointerEvent& event) {
    if (!canMove) return;
    if (Instance && Engine::Fingers::Holds(Instance->finger)) return;
    if (Instance) Instance->End();
    finger = event.finger;
    canMove = false;
    Instance = this;
    coll->SetEnabled(false); // the finger shall find what lies below
    InMove = true;
    OnBeginDragAction();
    onDragBegin.Raise();
}

void DragObjectController::OnDrag(PointerEvent& event) {
    if (!InMove || event.finger != finger) return;
    transform->SetPosition(Vec2(mainCamera->ScreenToWorld(event.position)));
    OnDragAction();
}

void DragObjectController::OnFrame() {
    if (InMove) Engine::Fingers::Carry(finger);
}

void DragObjectController::OnEndDrag(PointerEvent& event) {
    if (InMove && event.finger == finger) End();
}

void DragObjectController::End() {
    LetGo();
    if (startParent == object->Parent()) return OnBackAction();
    OnStandAction();
    CompleteMoveBack();
}

void DragObjectController::LetGo() {
    Instance = nullptr;
    coll->SetEnabled(true);
    InMove = false;
    onDragEnd.Raise();
}

void DragObjectController::OnBackAction() {
    Engine::Tween::MoveLocal(transform, startPosition, returnTime)
        .Ease(Engine::Ease::Linear)
        .Then(this, [this] {
            CompleteMoveBack();
            canMove = true;
        });
}

/// Who took it may hide it. It then hears no end of its drag, and shall be ready in its place when it comes
/// back.
void DragObjectController::OnHidden() {
    if (!InMove) return;
    LetGo();
    if (startParent == object->Parent()) transform->SetLocalPosition(startPosition);
    canMove = true;
}

void DropObjectController::OnDrop(PointerEvent& event) {
    const auto& dropped = DragObjectController::Instance;
    if (dropped && dropped->object == event.dragged) OnDropAction(*dropped->object);
}

void DropObjectController::ChangeParent() {
    if (DragObjectController::Instance)
        DragObjectController::Instance->object->SetParent(object, Keep::Local);
}
