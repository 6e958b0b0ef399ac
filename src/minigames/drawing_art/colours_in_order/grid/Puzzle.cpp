#include "minigames/drawing_art/colours_in_order/grid/Puzzle.h"

namespace ColorsInOrder {

COMPONENT(Puzzle, Component)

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

void Puzzle::OnPointerDown(Engine::PointerEvent&) {
    if (inMovement) return;
    if (canMove && !IsPicked())
        OnTapAction();
    else
        tapInVain.Raise();
}

void Puzzle::OnPointerUp(Engine::PointerEvent& event) {
    if (IsPicked() && event.over != spriteShine) draggedInVain.Raise();
}

void Puzzle::OnTapAction() {
    ShowShine(true);
    tapOn.Raise(*this);
}

} // namespace ColorsInOrder
