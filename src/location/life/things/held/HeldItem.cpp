#include "location/life/things/held/HeldItem.h"

#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(HeldItem, MovableActivity)

void HeldItem::OnCreated() {
    MovableActivity::OnCreated();
    onStartPosition.Add(this, &HeldItem::Arrive);
}

void HeldItem::Arrive() {
    if (!isUsedUp) Do(Rules().arrived);
}

// ---- places ----

const ItemRules::Row* HeldItem::RowOf(const ActivityTaker& place) const {
    for (const ItemRules::Row& row : Rules().rows)
        if (row.places.empty() || std::ranges::count(row.places, place.takerType)) return &row;
    return nullptr;
}

void HeldItem::Action(ActivityTaker* place) {
    if (const auto* row = place ? RowOf(*place) : nullptr) Do(row->comes, place);
}

void HeldItem::BreakAction(ActivityTaker* place) {
    if (!place) return Do(Rules().leavesNoPlace);
    if (const auto* row = RowOf(*place)) Do(row->leaves, place);
}

// ---- the drag ----

void HeldItem::OnDragStart() {
    if (isUsedUp) return;
    MovableActivity::OnDragStart();
    if (isThisObject) Do(Rules().picked);
}

void HeldItem::OnDragEnd() {
    if (!isThisObject || !IsCanMove) return;
    Do(Rules().dropped);
    MovableActivity::OnDragEnd();
}

void HeldItem::PlayStartDragSound() { LocationSounds::PlayActionSound(Rules().pickSound); }
void HeldItem::PlayEndDragSound() { LocationSounds::PlayActionSound(Rules().dropSound); }

// ---- steps ----

void HeldItem::Do(const ItemRules::Sequence& steps, ActivityTaker* place) {
    for (const ItemStep step : steps) Do(step, place);
}

void HeldItem::Do(ItemStep step, ActivityTaker* place) {
    using enum ItemStep;
    switch (step) {
    case Hang:
        return MovableActivity::Action(place);
    case Lie:
        return LieOn(*place);
    case KeepPlace:
        currentTaker = place;
        return;
    case ForgetPlace:
        currentTaker = nullptr;
        return;
    case GoHome:
        return MovableActivity::BreakAction(place);
    case LeaveAtOnce:
        return BreakAction(place);
    case Centre:
        return CenteredPosition();
    case Show:
    case Hide:
        return ShowImages(*object, step == Show);
    case ColliderOn:
    case ColliderOff:
        return EnableCollider(step == ColliderOn);
    case UseUp:
        isUsedUp = true;
        return Do({Hide, ColliderOff});
    case OrderZero:
        return ChangeSortingOrder(0);
    case OverDefault:
        return ChangeLayer("OverDefault");
    case BackOrder:
        return BackSortingOrder();
    case ItemStep::BackRotation:
        return MovableActivity::BackRotation();
    case Mask:
        return SetMaskInteraction(Engine::MaskInteraction::VisibleInside);
    case Unmask:
        return SetMaskInteraction(Engine::MaskInteraction::None);
    case SoundOnce:
        LocationSounds::PlayActivitySound(activityType);
        return;
    case LoopOn:
        return loop.PlayAlways(activityType, distanceSoundVolumeController);
    case LoopIfFaded:
        return loop.Play(activityType, distanceSoundVolumeController);
    case LoopOff:
        return loop.Stop();
    }
}

void HeldItem::LieOn(ActivityTaker& place) {
    currentTaker = &place;
    if (!place.activityPosition) return;
    object->SetParent(place.activityPosition->object);
    ResetRotation();
}

} // namespace Location
