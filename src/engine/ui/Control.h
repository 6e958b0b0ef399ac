#pragma once

#include "engine/input/Pointer.h"
#include "engine/ui/Veil.h"

namespace Engine {

/// Base of what answers to fingers. It shows a touch in the same frame: it shrinks a little and gets darker,
/// and hops when it is let go. It works on objects of the world with a collider too, without that look.
class Control : public Veil, public IPointerDown, public IPointerUp {
public:
    bool interactable = true;
    float pressedScale = 0.93f;
    Color pressedColor{0.9f, 0.84f, 0.97f, 1};
    Color disabledColor{1, 1, 1, 0.5f}; ///< also while a group around it switches it off

    void SetInteractable(bool to) { interactable = to; }
    /// Shown, and neither it nor a group around it is switched to "not interactable".
    bool IsInteractable() const;
    bool IsPressed() const { return isPressed; }
    /// For one that any finger holds who is on it, also who has slid there.
    void SetPressed(bool to);

    Color Shade() const override;
    float Swelling() const override;

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;

    FIELDS(interactable, pressedScale, pressedColor, disabledColor)

protected:
    void OnHidden() override;
    /// The finger that holds it; others are ignored meanwhile, but take it from one that has only lain there.
    bool IsHeldBy(const PointerEvent& event) const { return isPressed && event.finger == finger; }

private:
    bool IsAllowed() const;
    bool isPressed = false;
    int finger = 0;
    double releasedAt = -10; ///< in real time
};

/// Does something when it is tapped.
class Button : public Control, public IPointerClick {
public:
    Event<> onClick;

    /// As if it were tapped, whatever its state.
    void Click() { onClick.Raise(); }
    void OnPointerClick(PointerEvent& event) override;

    FIELDS(onClick)
};

} // namespace Engine
