#include "foundation/widgets/drags/DragHandler.h"

#include "engine/input/Fingers.h"

namespace FirstFinger = Engine::FirstFinger;

namespace DragDropInScroll {

COMPONENT(DragHandler, Component, Enable, BreakTimer)
COMPONENT(DragHandlerController, Component, OnSucceededClick, OnUnlock)

void DragHandler::OnCreated() {
    image = Get<Engine::Image>();
    canvasGroup = Get<Engine::Group>();
    startParent = object->Parent();
    startScale = transform->Scale();
    if (!canvas) canvas = Engine::Rectangle::Of(*object)->GetCanvas();
    if (!scrollRect) scrollRect = GetAbove<Engine::ScrollView>(true);
}

// ---- held, lifted, let go ----

void DragHandler::OnBeginDrag() {
    isHolding = true;
    image->isClipped = false;
    Start(holding, Hold());
}

Steps DragHandler::Hold() {
    for (float left = holdTime; left > 0; left -= Time::Delta()) {
        if (scrollRect->Velocity().x >= maxScrollVelocityInDrag) isHolding = false;
        if (!isHolding) co_return;
        co_await NextFrame();
    }
    if (isHolding) Lift();
}

void DragHandler::Lift() {
    scrollRect->Stop();
    scrollRect->SetEnabled(false);
    itemBeingDragged = object;
    startPos = transform->LocalPosition();
    startParent = object->Parent();
    canDrag = true;
    canvasGroup->SetBlocksRays(false); // the finger shall find what lies below
    object->SetParent(canvas->object);
}

void DragHandler::OnDrag() {
    if (!canDrag) return;
    const Engine::Rectangle& area = *Engine::Rectangle::Of(*canvas->object);
    transform->SetPosition(canvas->transform->ToWorld(area.ScreenToLocal(FirstFinger::Position())));
}

void DragHandler::OnEndDrag() {
    isHolding = false;
    if (!canDrag) return;
    image->isClipped = true;
    itemBeingDragged = nullptr;
    canDrag = false;
    if (object->Parent() == startParent.Get()) return;
    canvasGroup->SetBlocksRays(true);
    object->SetParent(startParent.Get());
    transform->SetLocalPosition(startPos);
}

void DragHandler::Reset() {
    isHolding = canDrag = false;
    scrollRect->SetEnabled(true);
    image->isClipped = true;
}

// ---- the fingers ----

void DragHandlerController::OnFrame() {
    if (!activated) return;
    const bool isAlone = Engine::Fingers::Acting().size() <= 1;
    if (FirstFinger::IsPressed() && isAlone && isEntered) {
        startOnItem = true;
        draggedItem->OnBeginDrag();
    }
    if (!startOnItem) return;
    if (FirstFinger::IsHeld() && isAlone) draggedItem->OnDrag();
    if (FirstFinger::IsReleased()) {
        startOnItem = false;
        draggedItem->OnEndDrag();
        draggedItem->Reset();
    }
}

} // namespace DragDropInScroll
