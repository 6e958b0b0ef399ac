#include "location/life/things/shelves/SlotHolder.h"

#include "location/life/things/shelves/ShelfItem.h"

namespace Location {

COMPONENT(ItemPosition, Component)
COMPONENT(SlotHolder, Component, EnableCollider)

void SlotHolder::CollectSlots() {
    EnableCollider(false);
    if (posesHolder) listItemsPoses = posesHolder->GetAllBelow<ItemPosition>();
    listItems.clear();
    for (const auto& slot : listItemsPoses) listItems.push_back(slot->Item);
}

void SlotHolder::EnableCollider(bool enable) {
    for (const auto& collider : coll)
        if (collider) collider->SetEnabled(enable);
}

// ---- who lies where ----

Ref<ItemPosition> SlotHolder::FindFreePosition() const {
    for (const auto& slot : listItemsPoses)
        if (!slot->Item) return slot;
    return nullptr;
}

int SlotHolder::FindFreePosition(const Object& item) const {
    for (size_t index = 0; index < listItemsPoses.size(); ++index)
        if (listItemsPoses[index]->Item.Get() == &item) return int(index);
    return -1;
}

Ref<ItemPosition> SlotHolder::TryToFindOldPosition(const Object& item) const {
    const int index = FindFreePosition(item);
    return index < 0 ? nullptr : listItemsPoses[size_t(index)];
}

Ref<ItemPosition> SlotHolder::HomeFor(const Object& item) const {
    const auto own = TryToFindOldPosition(item);
    return own ? own : FindFreePosition();
}

void SlotHolder::FreePosition(const Object& item) {
    while (const auto slot = TryToFindOldPosition(item)) slot->Item = nullptr;
}

Ref<Object> SlotHolder::FreePosition() {
    for (const auto& slot : listItemsPoses)
        if (slot->Item) return std::exchange(slot->Item, nullptr);
    return nullptr;
}

Ref<ItemPosition> SlotHolder::GetNearestPos(const Transform& target) const {
    const auto distance = [&](const Ref<ItemPosition>& slot) {
        return Distance(Vec2(slot->transform->Position()), Vec2(target.Position()));
    };
    const auto nearest = std::ranges::min_element(listItemsPoses, {}, distance);
    return nearest == listItemsPoses.end() ? nullptr : *nearest;
}

bool SlotHolder::IsItemFromThatHolder(const Object& item) const {
    return std::ranges::any_of(listItems, [&](const Ref<Object>& own) { return own.Get() == &item; });
}

bool SlotHolder::IsNeedActivityType(const Activity& item) const {
    return std::ranges::count(takerComponent->activitiesTypes, item.activityType) > 0;
}

bool SlotHolder::IsHeldElsewhere(const Object& item) const {
    const auto thing = item.Get<MovableActivity>();
    return thing && thing->currentTaker && thing->currentTaker != takerComponent;
}

// ---- lining up ----

static void SendTo(ItemPosition& slot, Object& item) {
    const auto control = item.Get<IItemShelfControl>();
    if (!control) return Log::Warning(Text(item.Describe(), " is no thing for a slot"));
    control->MoveOnTargetPos(*slot.transform, 0);
    control->SetStartPosition(slot.transform->Position());
    control->SetRotation(slot.transform->LocalAngles());
}

bool SlotHolder::TakeBack(Object& item) {
    const auto slot = HomeFor(item);
    if (!slot) return false;
    slot->Item = &item;
    SendTo(*slot, item);
    return true;
}

void SlotHolder::OnDrop(Activity& item) {
    const auto insert = GetNearestPos(*item.transform);
    item.object->SetParent(itemsHolder.Get());
    if (const auto free = HomeFor(*item.object)) LiningUpItems(*item.object, *insert, *free);
}

void SlotHolder::LiningUpItems(Object& item, ItemPosition& insert, ItemPosition& free) {
    const Ref<Object> other = insert.Item;
    if (const auto control = other ? other->Get<IItemShelfControl>() : nullptr;
        control && other.Get() != &item) {
        if (IsHeldElsewhere(*other))
            control->SetStartPosition(free.transform->Position()); // it stays in her hand
        else if (control->IsEnabled())
            SendTo(free, *other);
        else { // it is still on its way there, and keeps the slot
            const auto dropped = item.Get<IItemShelfControl>();
            if (dropped && free.Item.Get() == &item)
                dropped->ResetPos();
            else
                TakeBack(item);
            return;
        }
    }
    SendTo(insert, item);
    free.Item = other;
    insert.Item = &item;
}

} // namespace Location
