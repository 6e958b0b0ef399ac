#include "clubs/dance_draw/draw/puzzles/BoxController.h"

#include "engine/input/Fingers.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub::Pyatnashki {

COMPONENT(BoxController, Component)

constexpr int gapNumber = 9;
constexpr float slideTime = 0.2f; // s

void BoxController::Initialize(int i, int j, int number, Color color, SwapAction onPress) {
    index = number;
    if (!IsEmpty()) text->SetText(std::to_string(index));
    UpdatePos(i, j);
    spriteRenderer->SetEnabled(true);
    spriteRenderer->color = color;
    swapAction = std::move(onPress);
}

bool BoxController::IsEmpty() const { return index == gapNumber; }

void BoxController::UpdatePos(int i, int j) {
    x = i;
    y = j;
    slideFrom = LocalPos();
    elapsed = 0;
    isSliding = true;
}

void BoxController::Move() {
    transform->SetLocalPosition(Engine::Mix(slideFrom, Vec2{float(x), float(y)}, elapsed / slideTime));
    isSliding = elapsed < slideTime;
    elapsed += Engine::Time::Delta();
}

void BoxController::OnPointerPressed() { wasPressed = Engine::FirstFinger::IsPressed(); }

/// Only by now is it known whether the finger has got a doll who stands before the puzzle.
void BoxController::OnFrame() {
    if (std::exchange(wasPressed, false) && swapAction && !TouchChecker::touchedObject) swapAction(x, y);
    if (isSliding) Move();
}

} // namespace Location::DrawClub::Pyatnashki
