#include "minigames/drawing_art/colours_in_order/grid/Puzzle.h"

#include "engine/draw/Camera.h"

namespace ColorsInOrder {

COMPONENT(Puzzle, Component)

constexpr float tapReach = 0.6f; // of its side, from its middle: a tap may slip a little over the rim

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
    pressedAt = transform->Position();
    if (canMove && !IsPicked())
        OnTapAction();
    else
        tapInVain.Raise();
}

void Puzzle::OnPointerUp(Engine::PointerEvent& event) {
    const Vec2 way = Engine::Camera::Main()->ScreenToWorld(event.position) - pressedAt;
    if (IsPicked() && std::max(std::abs(way.x), std::abs(way.y)) > tapReach * transform->Scale().x)
        letGoElsewhere.Raise(*this);
}

void Puzzle::OnTapAction() {
    ShowShine(true);
    tapOn.Raise(*this);
}

} // namespace ColorsInOrder
