#pragma once

#include "engine/draw/Sorted.h"
#include "engine/tween/Tween.h"
#include "location/core/Activity.h"
#include "location/core/LocationController.h"

namespace Location {

/// A thing that is dragged by a finger and dropped on a place, or flies back to where it came from. It needs
/// a collider and a SortingGroup.
///
/// Heirs call the base's operation and add their own. What a doll holds is told of its touch only once the
/// finger pulls, as she comes along herself: a tap takes nothing from her.
class MovableActivity : public Activity {
public:
    using Needs = Engine::Companions<Engine::SortingGroup>;

    static inline Event<Activity&> startDrag; ///< any of them is picked up
    static inline Event<Activity&> endDrag;   ///< any of them is let go; it looks for a place afterwards
    static bool IsAnyHeld();                  ///< by a finger
    static Ref<MovableActivity> Carried();    ///< what a finger pulls along by now; may be none
    Event<> onStartDrag;                      ///< this one is picked up
    Event<> onStartPosition; ///< it has arrived where `MoveOnPosition` or `MoveOnLocalPosition` sent it

    int indexDarg = 0;            ///< of several under a finger the highest is picked up
    Vec2 hopStretch{-0.1f, 0.3f}; ///< of its size; its foot stays, so that it can be taken while it hops
    bool IsCanMove = true;        ///< false: it can't be dragged
    bool isThisObject = false;    ///< it is being dragged
    Ref<ActivityTaker> currentTaker;
    Ref<ActivityTaker> startTaker; ///< the place to which it goes back
    Vec3 startPosition;            ///< its home in the world

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    // ---- told of its own touches ----

    virtual void OnDragStart();
    virtual void OnDrag();
    virtual void OnDragEnd();

    // ---- how far it can be dragged: through the whole club, unless it has bounds of its own ----

    Area DragArea() const { return ownArea.value_or(LocationController::ActivityArea()); }
    void SetDragArea(Area area) { ownArea = area; }
    void ChangeXmaxForTutorial(float x);
    /// The club's again.
    void InitilizeLimitPositions() { ownArea.reset(); }

    // ---- moves, 0.02 s for each unit of the way ----

    void MoveOnPosition(Vec3 position);
    void MoveOnLocalPosition(Vec3 position);
    /// Shifts it so that its grip, not its middle, is where it hangs.
    void CenteredPosition();
    /// Home, after it was dropped on nothing.
    virtual void BackOnStart();
    /// Draws the eye to it, unless somebody holds it. It keeps its size, also when it is taken meanwhile.
    virtual void Hop();

    // ---- how it is drawn; the way back leads to how it was at first ----

    void ChangeLayer(const std::string& layer) { sortingGroup->SetLayer(layer); }
    void UpLayerForDrag() { ChangeLayer("Pick"); }
    void BackLayer() { ChangeLayer(backLayer); }
    void ChangeSortingOrder(int order) { sortingGroup->SetOrder(order); }
    void BackSortingOrder() { ChangeSortingOrder(startOrder); }
    void SetRotation(Vec3 angles) { transform->SetLocalAngles(angles); }
    void ResetRotation() { SetRotation({}); }
    void BackRotation() { transform->SetAngles(startRotation); }

    void ChangeHitPriority(int index) { indexDarg = index; }
    void BackHitPriority() { indexDarg = startDragIndex; }

    /// Leaves its place, if it has one.
    void TryToBreakTaker();
    /// For a thing that is a place itself: what it holds leaves it.
    void TryToBreakActivity();

    FIELDS(indexDarg, hopStretch, posCenter, IsCanMove)

protected:
    void OnCreated() override;
    void OnStarted() override { Initialize(); }
    /// Remembers where it is as its home.
    virtual void Initialize();

    void PostEventStartDrag();
    void PostEventEndDrag() { endDrag.Raise(*this); }
    /// Puts it on the best place under the finger, or sends it home.
    void TryToSetTaker();
    /// Follows the finger, within the club.
    virtual void ClampPosition();
    virtual void PlayStartDragSound();
    virtual void PlayEndDragSound();

    Ref<Transform> posCenter; ///< its grip; may be none
    Ref<Engine::SortingGroup> sortingGroup;
    Ref<Object> startParent;
    Vec3 startRotation;
    int startOrder = 0;
    int startDragIndex = 0;

private:
    static void TellStart();
    static void TellDrag();

    std::optional<Area> ownArea;
    std::string backLayer = "Default";
    Vec3 takenAt; ///< from a doll's hand; it comes after the finger from there
    double takenTime = std::numeric_limits<double>::lowest();
    Engine::Tween hopping;
};

} // namespace Location
