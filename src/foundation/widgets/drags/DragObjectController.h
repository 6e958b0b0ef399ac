#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"

/// A thing of the world that is dragged by a finger. Let go over a `DropObjectController`, it is that one's
/// to do with as it likes; if it isn't taken, it flies back. One is dragged at a time; it flies back, too,
/// when the finger below it has only lain there and another one takes something. It needs a collider and a
/// camera with a PointerRaycaster.
class DragObjectController : public Component,
                             public Engine::IBeginDrag,
                             public Engine::IDrag,
                             public Engine::IEndDrag {
public:
    static inline Event<> onDragBegin, onDragEnd;     ///< of any of them
    static inline Ref<DragObjectController> Instance; ///< the one that is being dragged; none

    bool canMove = true; ///< false from its drag on until it has come to rest
    bool InMove = false; ///< follows the finger

    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;
    void OnFrame() override;

protected:
    void OnCreated() override;
    void OnHidden() override;

    // ---- for those who derive; call the base's ----

    virtual void OnBeginDragAction() {}
    virtual void OnDragAction() {}
    virtual void OnStandAction() { canMove = true; } ///< it has been taken
    virtual void OnBackAction();                     ///< it has not
    virtual void CompleteMoveBack() {}               ///< it has come to rest, wherever that is

    Ref<Engine::Camera> mainCamera;
    Ref<Engine::Collider> coll;
    Ref<Object> startParent;
    Vec3 startPosition, startScale; ///< in its parent

private:
    void LetGo();
    void End();

    int finger = 0; ///< that drags it
};

/// Where dragged things are dropped.
class DropObjectController : public Component, public Engine::IDrop {
public:
    void OnDrop(Engine::PointerEvent& event) override;

protected:
    /// Before the drag ends. `ChangeParent` keeps the thing here.
    virtual void OnDropAction(Object& droppedObject) {}
    void ChangeParent();
};
