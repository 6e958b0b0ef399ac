#pragma once

#include "engine/physics/Collider.h"
#include "location/core/TouchChecker.h"
#include "location/core/camera/CameraHold.h"

namespace Location::DrawClub::ColorPicker {

/// Something on which a finger chooses a colour.
class AColorPicker : public Component {
public:
    static inline Event<> startDrag, endDrag; ///< of any palette or ring

    Color GetColor() const { return color; }

protected:
    /// From the one to the other the camera stands still.
    void PostEventStartDrag();
    void PostEventEndDrag();

    Color color;

private:
    CameraHold hold;
};

/// Stands beside the collider of a picker or slider, so that the club gives it the finger, and nothing else.
class PickerArea : public Component, public ITapHitPriority {
public:
    /// The collider of the area on which a finger came down in this frame; may be none.
    static Ref<Engine::Collider> JustPressed();

    /// Whatever stands before it comes first.
    int HitIndexTap() const override { return 0; }
};

} // namespace Location::DrawClub::ColorPicker
