#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// The doll as a place: her hands, head, waist and feet take things: of all kinds, unless
/// `activitiesTypes` names some.
class PersonageTaker : public ActivityTaker {
public:
    static inline Event<ActivityType, PersonageController&> onSetActivity, onBreakActivity;
    /// The same once more, for those who have to hear it after all the others.
    static inline Event<ActivityType, PersonageController&> onSetActivityPosition, onBreakActivityPosition;

    Ref<PersonageController> personageController;

    /// Also notes that her wish comes true, if this is what she wished for.
    bool IsCanUsed(const Activity& target) override;
    void SetActivity(Activity& target) override;
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;
    /// Whether that place lets her take it. Seats and courts have rules for that; elsewhere nothing is
    /// refused.
    bool IsTakenOn(const ActivityTaker& place, ActivityType kind) const;
    /// It stays on whatever else she takes, as shoes do.
    bool IsWorn(ActivityType kind) const {
        return std::ranges::count(activitiesReplacableForOnlyThatType, kind) > 0;
    }
    /// What she stands there with, and has no time for wishes; may be none.
    Ref<Activity> Burden() const;
    /// Its own steps, and whatever tween moves her.
    void KillAllMovements();

    FIELDS(handLf, handRt, middle, up, down)

protected:
    void OnCreated() override;
    bool Takes(ActivityType kind) const override;
    void SetActivityPosition(ActivityType kind) override;

private:
    Ref<Transform> handLf, handRt, middle, up, down;
};

/// The doll's eyes while she walks: a line ahead, on which she finds a place that she may use, or a doll to
/// talk to.
class PersonageActivitiesRaycaster : public Component {
public:
    Event<ActivityTaker&> activityRaycasted;
    Event<PersonageController&> personageRaycasted;

    Ref<PersonageController> personageController;

    /// `direction`: 1 to the right, -1 to the left.
    void Checking(int direction);

    FIELDS(lengthActivitiesRay, x_ActivitiesRayPosStart, y_ActivitiesRayPosStart, LayerMask)

private:
    bool IsPartner(const PersonageController& other, int direction) const;
    bool IsWanted(ActivityTaker& place, int direction) const;

    float lengthActivitiesRay = 6;
    float x_ActivitiesRayPosStart = 1, y_ActivitiesRayPosStart = 1; ///< where the line begins, from her feet
    Engine::LayerMask LayerMask;
};

} // namespace Location
