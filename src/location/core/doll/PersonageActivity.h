#pragma once

#include "engine/tween/Tween.h"
#include "location/core/MovableActivity.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// The doll as a thing that is dragged and put on places. A finger takes her once it pulls; one that only
/// presses or taps her leaves her to what she does. States of places bring her onto them with the
/// operations below: at once, or on foot at 0.3 s for each unit of the way.
class PersonageActivity : public MovableActivity {
public:
    static inline Event<TakerType, PersonageController&> onSetOnTaker, onBreakTaker;
    static inline Event<PersonageController&> onStartDrag,
        onEndDrag;                               ///< not told when she goes back into the panel
    Event<PersonageController&> onStandPosition; ///< `StartStandRoutine` has brought her there

    Ref<PersonageController> personageController;
    bool isOnExceptionTaker = false; ///< on her place she takes nothing into her hands

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDrag() override;
    void OnDragEnd() override;
    /// A finger came down on her, or on what she holds.
    void WatchFinger();
    /// Call it in each frame in which it stays. It notes whether she strolls
    /// off or enjoys her wish meanwhile, and tells whether the finger pulls by now.
    bool WatchPull();
    /// Whether that is a place at all. If she wishes for it, this notes that her wish comes true.
    bool IsCanBeSet(const Object* taker);

    // ---- onto her place and off it ----

    /// At once. Without a point where the place wants her. A place that lacks its `activityPosition`, or for
    /// the way off its `nearPosition`, moves nobody.
    void GoStand(std::optional<Vec3> point = {});
    void GoSit(TakerType chair = TakerType::CHAIR);
    void GoEndStand(Callback<> then = {}, std::optional<Vec3> point = {});
    /// On foot.
    void StartStandRoutine(std::optional<Vec3> point = {});
    void StartSitRoutine(TakerType chair = TakerType::CHAIR);
    bool IsOnWayToSeat() const { return bool(sittingDown); }
    void EndStandRoutine(ActivityTaker& place, Callback<> then = {});
    void EndSitRoutine(ActivityTaker& place, Callback<> then = {});
    /// She stands on no place any more, wherever she is.
    void ResetParent();

    // ---- for the doll ----

    void Initialize() override;
    void FreeTaker();
    void ResetTaker();
    void KillAllMovements();
    /// Her old idle, and a walk in 2 to 4 s unless she is busy.
    void AfterMoveFromTaker();

protected:
    void OnStarted() override {} // the doll initializes it, each time she comes into the club
    void OnFrame() override;
    void ClampPosition() override;
    void PlayStartDragSound() override;
    void PlayEndDragSound() override;

private:
    float InView() const;
    bool IsStrolling() const;
    void PickUp();
    void OnTapped();
    void MoveFromTaker();
    bool TryToPutOnPlace(Vec2 letGoAt);
    bool IsPlayingExceptionForMovingActivity() const;
    bool IsBusy() const;
    bool ShowsWish() const;
    void ShowDragDirection();

    Steps StandOnFoot(std::optional<Vec3> point);
    Steps SitOnFoot(TakerType chair);
    Steps LeaveOnFoot(Ref<ActivityTaker> place, Callback<> then);
    Steps WantIt();
    void Settle(Vec3 point, PersonagePosition position, TakerType chair);
    /// One leg of a way; gives how long it takes.
    float Go(Vec3 to);

    Engine::Tween leg; ///< of a way on foot
    Running sittingDown, wanting;
    CabinetType takenFrom = CabinetType::NONE;
    std::optional<float> touchedAt; ///< where she was in the view then; none once she has strolled away
    bool isStroked = false;         ///< by that finger, while she enjoyed her wish
    float pulledTo = 0, pull = 0;   ///< where the finger was a frame ago, and how fast it goes to the right
};

} // namespace Location
