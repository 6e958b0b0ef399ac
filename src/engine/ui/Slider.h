#pragma once

#include "engine/ui/Control.h"

namespace Engine {

/// A value that a finger draws along its rectangle.
class Slider : public Control, public IBeginDrag, public IDrag {
public:
    enum class Direction { Right, Left, Up, Down };

    Slider() {
        pressedScale = 1;
        pressedColor = {};
    }

    Event<float> onChanged;
    Direction direction = Direction::Right; ///< where larger values lie
    bool isWhole = false;                   ///< the value has no fraction
    Ref<Rectangle> fill;                    ///< reaches from the lower end to the value, in its own parent
    Ref<Rectangle> knob;                    ///< stands at the value, in its own parent

    float Value() const { return value; }
    void Set(float to) { Change(to, true); }
    void SetSilently(float to) { Change(to, false); }
    float Min() const { return min; }
    float Max() const { return max; }
    void SetRange(float from, float to);
    void SetMax(float to) { SetRange(min, to); }
    /// 0 at the lower end, 1 at the upper one.
    float Part() const { return max > min ? (value - min) / (max - min) : 0; }

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override {}
    void OnDrag(PointerEvent& event) override;

    FIELDS(min, max, value, direction, isWhole, fill, knob, onChanged)

protected:
    void OnHidden() override;
    void OnFieldsSet() override;

private:
    void Change(float to, bool tells);
    void Show();
    void Follow(const PointerEvent& event);

    float min = 0, max = 1, value = 0;
};

} // namespace Engine
