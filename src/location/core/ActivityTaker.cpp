#include "location/core/ActivityTaker.h"

#include "location/core/doll/PersonageController.h"

namespace Location {

COMPONENT(ActivityTaker, Component)

void ActivityTaker::OnCreated() {
    if (activityPosition) currentActivityPositions.push_back(activityPosition);
}

bool ActivityTaker::IsSeat() const {
    using enum ::TakerType;
    constexpr ::TakerType seats[] = {CHAIR, ARMCHAIR, PILLOW, LONGUE, SOFA, RECEPTION_CHAIR};
    return std::ranges::count(seats, takerType);
}

// ---- what is here ----

std::vector<Ref<Activity>> ActivityTaker::HeldActivities() const {
    std::vector<Ref<Activity>> held;
    for (const auto& position : currentActivityPositions)
        if (position)
            for (const Object* child : position->object->Children())
                if (auto activity = child->Get<Activity>()) held.push_back(activity);
    return held;
}

std::vector<Ref<Activity>> ActivityTaker::TryToFindActivities(ActivityType kind) const {
    auto held = HeldActivities();
    std::erase_if(held, [=](const auto& activity) { return activity->activityType != kind; });
    return held;
}

Ref<Activity> ActivityTaker::TryToFindActivity() const {
    const auto held = HeldActivities();
    return held.empty() ? nullptr : held.front();
}

Ref<Activity> ActivityTaker::TryToFindActivity(ActivityType kind) const {
    const auto held = TryToFindActivities(kind);
    return held.empty() ? nullptr : held.front();
}

// ---- coming ----

bool ActivityTaker::IsCanBeStanded(const Activity& target) const {
    return Takes(target.activityType) &&
           !(isOccuped && std::ranges::count(activitiesNotReplacable, target.activityType));
}

bool ActivityTaker::MakeRoomFor(Activity& target) {
    const ActivityType kind = target.activityType;
    const bool staysForGood = std::ranges::count(activitiesNotReplacable, kind) > 0;
    if (staysForGood && isOccuped) return false;
    PostItemStandedEvent(kind);
    SetActivityPosition(kind);
    if (std::ranges::count(activitiesReplacableForOnlyThatType, kind)) {
        if (auto old = TryToFindActivity(kind)) Release(*old);
    } else if (staysForGood)
        isOccuped = true;
    else
        ResetAllActivitiesWithoutTyped();
    return true;
}

void ActivityTaker::SetActivity(Activity& target) {
    if (!MakeRoomFor(target)) return;
    target.Action(this);
    Action(target);
    if (auto doll = target.Get<PersonageController>(); doll && !doll->isStartActivity) BreakAction(&target);
}

void ActivityTaker::AddActivity(Activity& target) {
    SetActivityPosition(target.activityType);
    target.Action(this);
    Action(target);
}

// ---- going ----

void ActivityTaker::BreakAction(Activity* target) {
    if (target && std::ranges::count(activitiesNotReplacable, target->activityType)) isOccuped = false;
}

void ActivityTaker::Release(Activity& held) {
    BreakAction(&held);
    held.BreakAction(this);
}

void ActivityTaker::ResetActivity(Activity& target) {
    if (auto held = TryToFindActivity(target.activityType)) Release(*held);
}

void ActivityTaker::ResetAllActivities() {
    for (const auto& held : HeldActivities())
        if (held) Release(*held);
}

void ActivityTaker::ResetAllActivitiesWithoutTyped(const Kinds& kept) {
    for (const auto& held : HeldActivities())
        if (held && !std::ranges::count(activitiesReplacableForOnlyThatType, held->activityType) &&
            !std::ranges::count(kept, held->activityType))
            Release(*held);
}

} // namespace Location
