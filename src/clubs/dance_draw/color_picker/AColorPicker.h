#pragma once

#include "engine/physics/Collider.h"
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

/// The colliders on which the first finger came down in this frame; none when it has got a thing of the club
/// or is on the UI.
std::vector<Ref<Engine::Collider>> CollidersUnderPress();

} // namespace Location::DrawClub::ColorPicker
