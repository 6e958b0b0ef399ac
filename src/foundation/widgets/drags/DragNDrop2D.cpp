#include "foundation/widgets/drags/DragNDrop2D.h"

#include "engine/ui/Layout.h"

namespace Additions::DragNDrop {

COMPONENT(DragNDrop2D, Component, SetInteractable, StartDrag, FinishDrag, EndDrag, MoveToTarget,
          MoveToDefault)

void DragNDrop2D::OnCreated() {
    if (!mainCamera) mainCamera = Engine::Camera::Main();
    if (needAutoGenerateStartPoint && !StartPoint) GenerateStartingPoint();
    if (needAutoGenerateTarget && !Target) GenerateTarget();
}

void DragNDrop2D::GenerateStartingPoint() {
    if (StartPoint) Engine::Destroy(StartPoint->object);
    StartPoint = MakePoint(" Start Point", object->Parent());
}

Ref<Transform> DragNDrop2D::MakePoint(const std::string& name, Object* parent) const {
    const Ref<Object> point = Object::New(object->name + name, parent);
    if (Engine::Rectangle::Of(*object)) point->Add<Engine::LayoutItem>()->isIgnored = true;
    point->transform->SetPosition(transform->Position());
    return point->transform;
}

// ---- the drag ----

void DragNDrop2D::OnPointerDown(Engine::PointerEvent& event) {
    if (isDragged) return;
    finger = event.finger;
    StartDrag();
}

void DragNDrop2D::OnPointerUp(Engine::PointerEvent& event) {
    if (finger && finger != event.finger) return;
    // A quick pull is over before the glide to the finger.
    if (isDragged && !backToStartPosition) transform->SetPosition(Goal(Movements::ToTouch));
    FinishDrag();
}

void DragNDrop2D::GiveTo(int other) {
    if (isDragged) finger = other;
}

void DragNDrop2D::StartDrag() {
    if (!interactable || (draggedItem && draggedItem->IsHeld())) return;
    if (draggedItem) draggedItem->FinishDrag();
    isDragged = true;
    OnBeginDrag.Raise(*this);
    if (isDragged) Glide(Movements::ToTouch);
}

void DragNDrop2D::FinishDrag() {
    if (!isDragged) return;
    EndDrag();
    OnFinishDrag.Raise(*this);
    if (backToStartPosition) Glide(Movements::ToDefault);
}

void DragNDrop2D::EndDrag() {
    Stop(gliding);
    finger.reset();
    isDragged = false;
    if (draggedItem == this) draggedItem = nullptr;
}

void DragNDrop2D::OnFrame() {
    if (draggedItem != this || !isDragged) return;
    transform->SetPosition(Goal(Movements::ToTouch));
    if (Target && autoMoveToTarget && CheckDistanceToTarget()) MoveToTarget();
}

bool DragNDrop2D::CheckDistanceToTarget() const {
    return Engine::Distance(Vec2(transform->Position()), Vec2(Target->Position())) <=
           distanceForAutoMoveToTarget;
}

void DragNDrop2D::MoveToTarget() {
    EndDrag();
    Glide(Movements::ToTarget);
}

void DragNDrop2D::MoveToDefault() {
    EndDrag();
    Glide(Movements::ToDefault, false);
    object->SetParent(StartPoint->object->Parent());
}

// ---- gliding ----

void DragNDrop2D::Glide(Movements where, bool smooth) {
    Start(gliding, Move(where, smooth ? movementAnimation.duration : 0));
}

Steps DragNDrop2D::Move(Movements where, float seconds) {
    const Vec3 start = transform->Position();
    for (float part = 0; part < 1;) {
        part = seconds > 0 ? part + Time::Delta() / seconds : 1;
        transform->SetPosition(Engine::Mix(start, Goal(where), movementAnimation.curve.At(part)));
        co_await NextFrame();
    }
    switch (where) {
    case Movements::ToTouch:
        draggedItem = this;
        break;
    case Movements::ToDefault:
        OnMovementToDefaultCompleted.Raise(*this);
        break;
    case Movements::ToTarget:
        OnMovementToTargetCompleted.Raise(*this);
        break;
    }
}

Vec3 DragNDrop2D::Goal(Movements where) const {
    switch (where) {
    case Movements::ToDefault:
        return StartPoint->Position();
    case Movements::ToTarget:
        return Target->Position();
    case Movements::ToTouch:
        break;
    }
    const Engine::Finger* holding = finger ? Engine::Fingers::Find(*finger) : nullptr;
    const Vec2 screen = holding ? holding->position : Engine::FirstFinger::Position();
    return {Vec2(mainCamera->ScreenToWorld(screen)) + offset, transform->Position().z};
}

} // namespace Additions::DragNDrop
