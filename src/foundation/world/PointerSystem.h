#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "foundation/world/Stroke.h"

// Another way than the engine's to hear of fingers: every object under one hears of it, not only the
// front-most, and a finger that slides on from one to the next enters and leaves them while it is down. Piano
// keys need that.
namespace Game::Scripts::PointerSystem {

class IPointerDown {
public:
    virtual ~IPointerDown() = default;
    virtual void OnPointerDown() = 0;
};
/// Only for objects that are under the finger when it is lifted.
class IPointerUp {
public:
    virtual ~IPointerUp() = default;
    virtual void OnPointerUp() = 0;
};
class IPointerEnter {
public:
    virtual ~IPointerEnter() = default;
    virtual void OnPointerEnter() = 0;
};
class IPointerExit {
public:
    virtual ~IPointerExit() = default;
    virtual void OnPointerExit() = 0;
};

/// Tells all objects of a scene that have a collider under a finger. One is enough for a scene.
///
/// Every finger plays. Those on one object act as one: it is pressed or entered by the first and let go by
/// the last, unless its `PointerEventForwarder` wants each. One that only lies there while others play keeps
/// what it holds and does nothing more, and nothing is silent because of it. One that only wobbles stays on
/// what it came to.
class PointerSystem : public Component {
public:
    /// Whose moment is being told, or was told last.
    static const Engine::Finger& Telling() { return telling; }

    bool CastOverUI = false;           ///< also where the UI lies before them
    bool OnlyFrontMost = false;        ///< where they overlap, as black keys lie on white ones
    Ref<Engine::Camera> RaycastCamera; ///< none: the main one
    /// For what sounds when touched: a lifted finger is nowhere, and one that comes down presses without
    /// entering. So each touch is told once, and nothing is entered where the last one ended.
    bool OnlyWhileDown = false;
    /// For what is thinner than a quick finger moves in a frame: its way is looked at every so many units,
    /// and all that it crosses is entered and left in turn. If not said, only where it is now.
    float SweepStep = std::numeric_limits<float>::infinity();
    /// For strings, which lie close together: a finger that has once slid enters all that it crosses, however
    /// short its ways are.
    bool Strums = false;

    void OnFrame() override;
    FIELDS(CastOverUI, OnlyFrontMost, RaycastCamera, OnlyWhileDown, SweepStep, Strums)

private:
    struct Pointer {
        int finger = 0;
        std::vector<Ref<Object>> entered;
        Vec2 came; ///< where the finger came to them, in pixels
        Stroke stroke;
    };

    Pointer& PointerOf(const Engine::Finger& finger);
    void Follow(Pointer& pointer, const Engine::Finger& finger);
    void Lift(Pointer& pointer);
    void EnterAndExit(Pointer& pointer, const std::vector<Ref<Object>>& hits, bool mayEnter = true);
    std::vector<Ref<Object>> GetRaycastHits(Vec2 point) const;
    template <class Listener>
    void Tell(const Pointer& pointer, const Ref<Object>& object, void (Listener::*moment)()) const;
    /// Whether another finger holds it, so that it hears nothing of this one.
    bool IsHeldBeside(const Pointer& pointer, Object& object) const;

    static inline Engine::Finger telling;
    std::vector<Pointer> pointers;
};

/// Lets scene files, and others, hear of the pointer on its object.
class PointerEventForwarder : public Component,
                              public IPointerUp,
                              public IPointerDown,
                              public IPointerEnter,
                              public IPointerExit {
public:
    Event<> OnPointerUpEvent, OnPointerDownEvent, OnPointerEnterEvent, OnPointerExitEvent;
    /// For what is struck, as a drum: its object hears of each finger, also while another one is on it.
    bool EachFinger = false;

    void OnPointerUp() override { OnPointerUpEvent.Raise(); }
    void OnPointerDown() override { OnPointerDownEvent.Raise(); }
    void OnPointerEnter() override { OnPointerEnterEvent.Raise(); }
    void OnPointerExit() override { OnPointerExitEvent.Raise(); }
    FIELDS(OnPointerUpEvent, OnPointerDownEvent, OnPointerEnterEvent, OnPointerExitEvent, EachFinger)
};

} // namespace Game::Scripts::PointerSystem

namespace Game::Scripts::Utils {

class PointerUtils {
public:
    /// Whether the pointer is over the UI, so that it means nothing for the world behind.
    static bool IsPointerOverUIObject();
};

inline bool IsPointerOverUIObjectRaycast() { return PointerUtils::IsPointerOverUIObject(); }
/// Whether any finger is; false while none is down.
bool IsPointerOverUI();

} // namespace Game::Scripts::Utils
