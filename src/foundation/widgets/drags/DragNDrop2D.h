#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/input/Pointer.h"

namespace Additions::DragNDrop {

/// A thing that comes to the finger that presses it, follows it, snaps to its target when it gets near, and
/// otherwise goes home when it is let go. Without a target of its own its home is the target as well.
class DragNDrop2D : public Component,
                    public Engine::IPointerDown,
                    public Engine::IPointerUp,
                    public Engine::IPointerClick {
public:
    struct MovementAnimation {
        Curve curve;
        float duration = 0.5f; // s
        FIELDS(curve, duration)
    };

    using Told = Event<DragNDrop2D&>;
    Told OnBeginDrag; ///< who is told may end it at once
    Told OnFinishDrag, OnClick;
    Told OnMovementToTargetCompleted, OnMovementToDefaultCompleted;

    Ref<Transform> StartPoint, Target;

    bool IsDragged() const { return isDragged; }
    bool Interactable() const { return interactable; }
    void SetInteractable(bool to) { interactable = to; }

    /// As if a finger pressed it, and let it go.
    void StartDrag();
    void FinishDrag();
    /// From now on it follows that finger.
    void GiveTo(int finger);
    /// Ends the drag without a word.
    void EndDrag();
    void MoveToTarget();
    /// At once.
    void MoveToDefault();
    /// It stays where its glide has brought it.
    void StopMovementCoroutine() { Stop(gliding); }
    /// Near enough to snap.
    bool CheckDistanceToTarget() const;

    /// Where it stands now is its home, or its target, from here on. The former home is destroyed.
    void GenerateStartingPoint();
    void GenerateTarget() { Target = MakePoint(" Target", nullptr); }

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnPointerClick(Engine::PointerEvent& event) override { OnClick.Raise(*this); }
    void OnFrame() override;

    FIELDS(interactable, backToStartPosition, autoMoveToTarget, distanceForAutoMoveToTarget, offset,
           needAutoGenerateStartPoint, needAutoGenerateTarget, StartPoint, Target, movementAnimation,
           mainCamera, OnBeginDrag, OnFinishDrag, OnClick, OnMovementToTargetCompleted,
           OnMovementToDefaultCompleted)

protected:
    void OnCreated() override;
    void OnHidden() override { EndDrag(); }

private:
    enum class Movements { ToTouch, ToDefault, ToTarget };
    bool IsHeld() const { return !finger || Engine::Fingers::Holds(*finger); }
    void Glide(Movements where, bool smooth = true);
    Steps Move(Movements where, float seconds);
    Vec3 Goal(Movements where) const;
    Ref<Transform> MakePoint(const std::string& name, Object* parent) const;

    static inline Ref<DragNDrop2D> draggedItem; ///< follows the finger; only one does

    bool interactable = true;
    bool backToStartPosition = true;
    bool autoMoveToTarget = true;
    float distanceForAutoMoveToTarget = 2.5f;
    Vec2 offset; ///< from the finger
    bool needAutoGenerateStartPoint = true,
         needAutoGenerateTarget = true; ///< where it stands when it is created
    MovementAnimation movementAnimation;
    Ref<Engine::Camera> mainCamera; ///< none: the main one
    Running gliding;
    std::optional<int> finger; ///< that pressed it; none when code began the drag
    bool isDragged = false;
};

} // namespace Additions::DragNDrop
