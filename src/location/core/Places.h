#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/SurfaceSortOrder.h"

namespace Location {

/// A seat.
class ChairTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
};

/// Before a mirror. All that happens there is the doll's own doing.
class MirrorTaker : public ActivityTaker {};

/// A place for any number of things, such as a carpet. They stay where they are dropped, if their own
/// `Action` leaves them there as that of drinks does.
class SurfaceTaker : public ActivityTaker {
public:
    void SetActivity(Activity& target) override { AddActivity(target); }
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

protected:
    Ref<SurfaceSortOrder> sortController; ///< may be none
    FIELDS(sortController)
};

/// The same within a rectangle: a table, a wall for stickers, a pool. What is dropped beside it is moved onto
/// its edge, and what is dropped on something, to the side, so that a finger finds both.
class FreeTableTaker : public SurfaceTaker {
public:
    void SetActivity(Activity& target) override;
    /// Counted from `activityPosition`.
    Vec3 RandomPointInBounds() const;

private:
    void PutBesideOthers(const Activity& target);

    /// How far from `activityPosition`; the lower ones are negative.
    float MINx = 0, MAXx = 0, MINy = 0, MAXy = 0;
    bool mayCover = false; ///< what is dropped on something stays there
    FIELDS(MINx, MAXx, MINy, MAXy, mayCover)
};

/// Puts a thing on its place when the scene starts. Heirs say when.
class AStartTakerInializator : public Component {
public:
    void SetOnTaker();

protected:
    Ref<Activity> activityComponent;
    Ref<ActivityTaker> targetTakerComponent;
    bool isOnTakerFromStart = false;
    FIELDS(activityComponent, targetTakerComponent, isOnTakerFromStart)
};

/// Changes between two states at each tap on its collider.
class ClickItem : public Component {
protected:
    void OnStarted() override { Tell(); }
    void OnPointerPressed() override { isOn = !isOn, Tell(); }

private:
    void Tell() { (isOn ? onState : offState).Raise(); }

    bool isOn = false;
    Event<> onState, offState;
    FIELDS(isOn, onState, offState)
};

} // namespace Location
