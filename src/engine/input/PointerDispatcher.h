#pragma once

#include "engine/input/PointerHits.h"
#include "engine/input/PointerTrigger.h"

namespace Engine {

struct Finger;

/// Tells the things on the screen what fingers and the mouse do to them, see Pointer.h. The first touch makes
/// one if the game has none; while it is disabled, nothing can be clicked or dragged.
///
/// In one frame and for each finger: exit and enter, down, begin of the drag, drag, wheel, up, click, drop,
/// end of the drag. Of one object's components, a `Control` hears of a click after all others.
class PointerDispatcher : public Component {
public:
    /// What took the latest press, unless code puts something else here.
    Ref<Object> selected;

    /// The one that works; none while it is off.
    static Ref<PointerDispatcher> Current();
    /// Makes one unless one works.
    static Ref<PointerDispatcher> Ensure();

    /// What a finger (`Fingers::mouse` for the mouse) does; none when it is not on the screen.
    const PointerEvent* Find(int finger) const;
    /// The same of the current one, if there is any.
    static const PointerEvent* EventOf(int finger);
    /// Whether a UI element takes what a finger does there. False without a working dispatcher.
    static bool IsOverUi(Vec2 screen);
    static bool IsFingerOverUi(int finger);
    /// For a thing that comes to be where a finger already lies: from now on it is as if that had pressed it.
    void Press(int finger, Object& thing);

    /// For the frame loop.
    static void FollowAll();

protected:
    void OnCreated() override;
    void OnHidden() override;
    void OnDestroyed() override;

private:
    struct Pointer {
        PointerEvent event;
        Ref<Object> hovered;   ///< was told that the pointer entered
        Ref<Object> holder;    ///< took the press and must hear of the release
        Ref<Object> clickable; ///< gets the click, if the release finds it where it must
        Ref<Object> draggable; ///< gets the drag once the finger has moved far enough
        bool isDragging = false;
    };

    void Follow();
    void Follow(int id, Vec2 position, const Finger* finger);
    void Look(Pointer& pointer);
    void Press(Pointer& pointer);
    void Drag(Pointer& pointer);
    void Release(Pointer& pointer);
    void Drop(PointerEvent& event);
    void TellUp(Pointer& pointer);
    void LetGo(Pointer& pointer);
    void Leave(Pointer& pointer);

    std::map<int, Pointer> pointers; ///< by finger
};

} // namespace Engine
