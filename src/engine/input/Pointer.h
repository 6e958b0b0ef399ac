#pragma once

#include "engine/Engine.h"

namespace Engine {

class Camera;

/// What a finger does to the things that can be touched. One finger has one event from press to release; a
/// mouse that only hovers has one as well. Points are pixels of the screen with y up.
struct PointerEvent {
    int finger = 0; ///< as in `Fingers`
    Vec2 position;
    Vec2 delta; ///< since the last frame
    Vec2 pressPosition;
    float wheel = 0; ///< notches, up is positive

    Ref<Object> over;    ///< the front-most thing under it; none outside all
    Ref<Object> pressed; ///< what took the press
    Ref<Object> dragged; ///< what hears of the drag. A handler that passes the drag on calls the other's
                         ///< `OnBeginDrag` and puts its object here
    Ref<Camera> camera;  ///< through which `over` is seen; none for canvases over all cameras

    /// Cleared by the press's or the drag's handler: its release is then no click.
    bool mayClick = true;
};

// A component hears of the pointer by having one of these as a base. What happens on an object is told to the
// nearest one, from there upwards, that has the interface.

class IPointerEnter {
public:
    virtual ~IPointerEnter() = default;
    virtual void OnPointerEnter(PointerEvent& event) = 0;
};
class IPointerExit {
public:
    virtual ~IPointerExit() = default;
    virtual void OnPointerExit(PointerEvent& event) = 0;
};
class IPointerDown {
public:
    virtual ~IPointerDown() = default;
    virtual void OnPointerDown(PointerEvent& event) = 0;
};
/// Told to whoever got the press, wherever the finger is now.
class IPointerUp {
public:
    virtual ~IPointerUp() = default;
    virtual void OnPointerUp(PointerEvent& event) = 0;
};
/// Pressed and released on the same thing. In a list that follows a finger which slides a little, it is
/// enough to have pressed it.
class IPointerClick {
public:
    virtual ~IPointerClick() = default;
    virtual void OnPointerClick(PointerEvent& event) = 0;
};
class IBeginDrag {
public:
    virtual ~IBeginDrag() = default;
    virtual void OnBeginDrag(PointerEvent& event) = 0;
};
class IDrag {
public:
    virtual ~IDrag() = default;
    virtual void OnDrag(PointerEvent& event) = 0;
};
class IEndDrag {
public:
    virtual ~IEndDrag() = default;
    virtual void OnEndDrag(PointerEvent& event) = 0;
};
/// Told to what lies under a dragged thing that is let go, before the dragged one hears of its drag's end.
class IDrop {
public:
    virtual ~IDrop() = default;
    virtual void OnDrop(PointerEvent& event) = 0;
};
class IScroll {
public:
    virtual ~IScroll() = default;
    virtual void OnScroll(PointerEvent& event) = 0;
};

} // namespace Engine
