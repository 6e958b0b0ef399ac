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
    staticSign->SetActive(on);
    freeSign->SetActive(!on);
}

void Puzzle::OnPointerDown(Engine::PointerEvent&) {
    if (!isStatic && canMove && !inMovement) OnTapAction();
}

void Puzzle::OnTapAction() {
    ShowShine(true);
    tapOn.Raise(*this);
}

} // namespace ColorsInOrder
