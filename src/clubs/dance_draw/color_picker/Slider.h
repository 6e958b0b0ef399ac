#pragma once

#include "engine/physics/Collider.h"
#include "location/core/camera/CameraHold.h"

namespace Location::DrawClub::ColorPicker {

/// Something that is dragged; a `ControlManager` tells it of the finger.
class BaseControl : public Component {
public:
    bool Pressed = false;
    Vec2 PressPosition;
    Vec2 Offset; ///< for heirs

    virtual void Select(Vec2 pressPosition);
    virtual void Reset();
    virtual void Submit() = 0;
    virtual void Refresh() = 0;
};

/// Its child "Knob" slides along the picture of its child "Background". It needs a collider and the tag
/// "Slider".
class Slider : public BaseControl {
public:
    Event<> OnSubmit; ///< each frame while it is pressed, and once afterwards

    float MinValue = 0, MaxValue = 1;
    float NormalizedValue = 0.5f; ///< 0 at the left end, 1 at the right
    float Value = 0;              ///< that, times the length of the range
    float Size = 0;               ///< the bar's width in pixels
    float MaxExtent = 0;          ///< half of it in the world
    float Min = 0, Max = 0;       ///< its ends in the world

    /// So far from the middle, in the world, but within the bar.
    void SetKnobPosition(float position);
    void Submit() override { OnSubmit.Raise(); }
    /// Measures the bar, and puts the knob in its middle.
    void Refresh() override;

    FIELDS(MinValue, MaxValue)

protected:
    void OnCreated() override;
    void OnFrame() override;

private:
    Ref<Object> background, knob;
    bool previousPressed = false;
};

/// Hands the first finger to the slider on which it comes down, and holds the camera until it leaves.
class ControlManager {
public:
    static inline Event<> startDrag, endDrag;

    std::vector<Ref<Slider>> Controls; ///< all of the scene
    Ref<BaseControl> SelectedControl;

    ControlManager() { GetControls(); }
    void GetControls();
    /// None unless its object has the tag "Slider".
    static Ref<BaseControl> CheckCollider(const Engine::Collider& collider);
    /// Once a frame.
    void Update();

private:
    void Release();

    CameraHold hold;
};

} // namespace Location::DrawClub::ColorPicker
