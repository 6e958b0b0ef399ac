#pragma once

#include "engine/ui/Control.h"

namespace Engine {

struct Finger;

/// A knob that a finger pushes away from the middle of its rectangle, and that springs back when let go. A
/// thumb that has waited for it there takes it as soon as it moves.
class Joystick : public Control, public IBeginDrag, public IDrag {
public:
    Joystick() {
        pressedScale = 1;
        pressedColor = {};
    }

    Ref<Transform> knob;   ///< a child
    float reach = 70;      ///< units of the canvas from the middle to a full push
    float deadZone = 0.1f; ///< a lesser part of a full push counts as none

    /// x to the right, y up, at most 1 long; zero while nobody holds it.
    Vec2 Direction() const { return IsInteractable() && push.Length() > deadZone ? push : Vec2{}; }
    /// As a finger would, until the next push. A finger that holds it has the last word.
    void Push(Vec2 to);

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override {}
    void OnDrag(PointerEvent& event) override;
    void OnFrame() override;

    FIELDS(knob, reach, deadZone)

protected:
    void OnHidden() override;

private:
    /// Whether it came down where the joystick is now, on whatever was there before.
    bool IsAwaitedBy(const Finger& finger) const;

    Vec2 push;
    std::map<int, Vec2> waiting; ///< fingers, and where they lay when they could first have taken it
};

} // namespace Engine
