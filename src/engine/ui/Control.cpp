#include "engine/ui/Control.h"

#include "engine/input/Fingers.h"

namespace Engine {

COMPONENT(Control, Veil, SetInteractable)
COMPONENT(Button, Control, Click)

constexpr float hopTime = 0.28f; // s, after the finger has gone
constexpr float hopSize = 0.07f; // of its size, at the highest

bool Control::IsInteractable() const { return IsShown() && IsAllowed(); }

bool Control::IsAllowed() const {
    const Rectangle* rectangle = Rectangle::Of(*object);
    return interactable && (!rectangle || Veils(*rectangle).AllowUse());
}

Color Control::Shade() const { return !IsAllowed() ? disabledColor : isPressed ? pressedColor : Color(); }

float Control::Swelling() const {
    if (isPressed || pressedScale == 1) return pressedScale;
    const float part = float(Time::Real() - releasedAt) / hopTime;
    if (part >= 1 || part < 0) return 1;
    const float rest = 1 - part; // swings out from the pressed size, over its own size, back to rest
    return 1 + (pressedScale - 1) * rest * rest * rest + hopSize * std::sin(part * pi) * rest;
}

void Control::OnPointerDown(PointerEvent& event) {
    const Finger* holder = Fingers::Find(finger);
    const bool isThumb = holder && holder->isResting && !holder->hasMoved;
    if ((isPressed && !isThumb) || !IsInteractable()) return;
    isPressed = true;
    finger = event.finger;
}

void Control::OnPointerUp(PointerEvent& event) {
    if (IsHeldBy(event)) SetPressed(false);
}

void Control::SetPressed(bool to) {
    if (isPressed && !to) releasedAt = Time::Real();
    isPressed = to;
}

void Control::OnHidden() {
    isPressed = false;
    Veil::OnHidden();
}

void Button::OnPointerClick(PointerEvent& event) {
    if (IsInteractable()) onClick.Raise();
}

} // namespace Engine
