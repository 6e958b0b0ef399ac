#pragma once

#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottleController.h"

namespace ColorsInOrder {

/// Lets a bottle be dragged, one at a time. Unless its shelf takes it, it glides back.
class BottleMovementController : public Component,
                                 public Engine::IBeginDrag,
                                 public Engine::IDrag,
                                 public Engine::IEndDrag {
public:
    /// The one that is being dragged.
    static inline Ref<BottleMovementController> BottleItem;

    Event<> startDrag, endDrag;

    bool IsHeldBy(const Engine::PointerEvent& event) const {
        return BottleItem.Get() == this && finger == event.finger;
    }
    void MoveOnTargetPos(const Transform& slot);
    void EnableCollider(bool on) { coll->SetEnabled(on); }
    void EnableMovement(bool on) { canMove = on; }
    /// Its shelf is done: it is never taken again.
    void SetFinish() { finish = true; }

    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;
    void OnFrame() override;

protected:
    void OnCreated() override;

private:
    void LetGo();
    void GlideTo(Vec3 place, float seconds);

    Vec3 offset; ///< from the finger, to the right and down
    Ref<Engine::Collider> coll;
    FIELDS(offset, coll)

    Ref<BottleController> bottleController;
    Ref<Object> startParent;
    Vec3 startPosition;
    Engine::Tween glide;
    int finger = 0;
    bool canMove = true, finish = false;
};

} // namespace ColorsInOrder
