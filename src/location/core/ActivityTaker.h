#pragma once

#include "foundation/Kinds.h"
#include "location/core/Activity.h"

namespace Location {

/// A place for things or dolls: a chair, a shelf, a pool; also a doll, whose hands take things. It says what
/// it takes; heirs add what happens then.
///
/// When something comes, its own `Action` runs before the place's; when it goes, the place's `BreakAction`
/// comes first.
class ActivityTaker : public Component {
public:
    using Kinds = std::vector<ActivityType>;

    static inline Event<ActivityType> itemStand; ///< something of that kind is being put on some place

    ::TakerType takerType = ::TakerType::NONE;       ///< chooses what dolls do there, and the place's sounds
    ::CabinetType cabinetType = ::CabinetType::NONE; ///< the zone where it stands
    ::WishType wishType = ::WishType::NONE;          ///< that it fulfils
    int id = 0;                                      ///< by which saved records name it
    /// Of several under a finger the highest that can takes what is dropped. Dolls have 50: a shelf with less
    /// loses things to whoever stands before it.
    int indexDrop = 0;

    Kinds activitiesTypes;         ///< what it takes
    Kinds activitiesNotReplacable; ///< one of these at a time, and it stays until it is taken away
    Kinds activitiesReplacableForOnlyThatType; ///< these leave only for another one of their kind

    Ref<Transform> activityPosition; ///< where things hang and dolls sit
    Ref<Transform> nearPosition;     ///< where a doll stands before and after
    bool toRightRotation = false;    ///< a doll looks to the right there
    bool forAvatarUsed = false;      ///< dolls wish for it, and go there by themselves
    bool isOccuped = false;          ///< by one of `activitiesNotReplacable`

    /// Whether its kind fits and there is room. Only then the place is offered to what a finger drops.
    bool IsCanBeStanded(const Activity& target) const;
    /// Something to sit on.
    bool IsSeat() const;
    /// Dolls bring one of these here, as a ball to a court.
    virtual bool IsUsedWith(ActivityType kind) const { return false; }
    /// The place's own rules on top of that.
    /// Ask only for what is put here then: a doll notes that what she wished for has come.
    virtual bool IsCanUsed(const Activity& target) { return true; }
    /// A finger has let it go here, and no place under that finger would have it.
    virtual void OnRefused(const Activity& target) {}

    /// Puts it here. What is here already leaves, unless its kind stays. A doll for whom nothing begins here
    /// leaves at once.
    virtual void SetActivity(Activity& target);
    virtual void Action(Activity& target) {}
    /// Something left; none: whatever it was.
    virtual void BreakAction(Activity* target);
    void BreakActionForAllActivities() { isOccuped = false; }

    /// What stands here leaves, each with both `BreakAction`s.
    void Release(Activity& held);
    /// What is of the same kind as this leaves.
    virtual void ResetActivity(Activity& target);
    void ResetAllActivities();
    /// All leave but those that go only for their own kind, and those of `kept`.
    void ResetAllActivitiesWithoutTyped(const Kinds& kept = {});

    /// All that stands here, in order.
    std::vector<Ref<Activity>> HeldActivities() const;
    std::vector<Ref<Activity>> TryToFindActivities(ActivityType kind) const;
    /// The first; none when there is nothing.
    Ref<Activity> TryToFindActivity() const;
    Ref<Activity> TryToFindActivity(ActivityType kind) const;
    bool IsHasActivities() const { return bool(TryToFindActivity()); }

    FIELDS(takerType, cabinetType, wishType, id, indexDrop, activitiesTypes, activitiesNotReplacable,
           activitiesReplacableForOnlyThatType, activityPosition, nearPosition, toRightRotation,
           forAvatarUsed)

protected:
    void OnCreated() override;
    virtual bool Takes(ActivityType kind) const { return std::ranges::count(activitiesTypes, kind); }
    /// Before something is put here: chooses `activityPosition` by its kind.
    virtual void SetActivityPosition(ActivityType kind) {}
    static void PostItemStandedEvent(ActivityType kind) { itemStand.Raise(kind); }
    /// A `SetActivity` for places with room for all: nothing has to leave.
    void AddActivity(Activity& target);
    /// Makes room by the rules of the three lists; false when there is none.
    bool MakeRoomFor(Activity& target);

    /// What hangs directly on one of these is held.
    std::vector<Ref<Transform>> currentActivityPositions;
};

} // namespace Location
