#include "minigames/drawing_art/colours_in_order/grid/Puzzle.h"

#include "engine/draw/Camera.h"

namespace ColorsInOrder {

/// In the world, since the finger came down.
static Vec3 WayOf(const Engine::PointerEvent& event) {
    const Engine::Camera& camera = *Engine::Camera::Main();
    return camera.ScreenToPlane(event.position) - camera.ScreenToPlane(event.pressPosition);
}

COMPONENT(Puzzle, Component)

constexpr int draggedOrder = 3;      // over all that lies, and over the shine that it has left
constexpr float settleTime = 0.4f;   // s, as a swap takes: so a dragged tile stays where it is let go
constexpr float shortestDrag = 0.5f; // of a cell; less is a tap that slipped

void Puzzle::Initialize(int number, int row, Color color) {
    index = number;
    line = row;
    startOrder = group->Order();
    spriteRenderer->SetEnabled(true);
    Recoloring(color);
}

void Puzzle::SetStatic(bool on) {
    isStatic = on;
    ShowSigns();
}

void Puzzle::SetHome(bool on) {
    isHome = on;
    ShowSigns();
}

void Puzzle::ShowSigns() {
    staticSign->SetActive(isStatic);
    freeSign->SetActive(!isStatic && !isHome);
    homeSign->SetActive(!isStatic && isHome);
}

void Puzzle::ShowShine(bool on) {
    spriteShine->SetActive(on);
    if (!on) Settle();
}

void Puzzle::OnPointerDown(Engine::PointerEvent&) {
    if (inMovement) return;
    if (canMove && !IsPicked())
        OnTapAction();
    else
        tapInVain.Raise();
}

/// Only what is seen of it follows the finger; the tile itself keeps its cell.
void Puzzle::OnDrag(Engine::PointerEvent& event) {
    if (!IsPicked()) return;
    settling.Kill();
    group->SetOrder(startOrder + draggedOrder);
    group->transform->SetPosition(transform->Position() + WayOf(event));
}

void Puzzle::OnEndDrag(Engine::PointerEvent& event) {
    if (!IsPicked()) return; // it is being swapped
    Settle();
    if (IsDraggedAway(event)) droppedAside.Raise(*this);
}

void Puzzle::Settle() {
    if (group->transform->LocalPosition() != Vec3())
        settling = Engine::Tween::MoveLocal(group->transform, {}, settleTime).Then(this, &Puzzle::BackOrder);
}

/// It comes before the end of the drag.
void Puzzle::OnDrop(Engine::PointerEvent& event) {
    const auto dragged = event.dragged->Get<Puzzle>();
    if (dragged && dragged->IsPicked() && IsDraggedAway(event)) OnPointerDown(event);
}

bool Puzzle::IsDraggedAway(const Engine::PointerEvent& event) const {
    return WayOf(event).Length() > shortestDrag * transform->Scale().x;
}

void Puzzle::OnTapAction() {
    ShowShine(true);
    tapOn.Raise(*this);
}

} // namespace ColorsInOrder
