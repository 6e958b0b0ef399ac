#pragma once

#include "engine/Engine.h"

namespace Engine {

class Camera;

/// A thing under a point of the screen: a UI element, or an object of the world with a 2D collider.
struct PointerHit {
    Ref<Object> object;
    Ref<Camera> camera; ///< through which it is seen; none for canvases over all cameras
    bool isUi;
};

/// Stands on a camera and lets the pointer reach what the camera shows of the world, not only the UI: objects
/// with 2D colliders then hear of enter, click, drag, drop and so on, see Pointer.h.
class PointerRaycaster : public Component {
public:
    LayerMask reaches;
    FIELDS(reaches)
};

enum class Reach {
    Raycasters, ///< the UI, and the world through cameras with a PointerRaycaster
    All,        ///< everything with a collider that some camera shows
};

/// What is under a point of the screen, in the order of drawing: the front-most first.
std::vector<PointerHit> HitsAt(Vec2 screen, Reach reach);

} // namespace Engine
