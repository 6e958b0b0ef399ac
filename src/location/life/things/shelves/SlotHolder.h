#pragma once

#include "location/core/ActivityTaker.h"

namespace Location {

/// One slot of a shelf.
class ItemPosition : public Component {
public:
    Ref<Object> Item; ///< whose home it is, also while a doll holds it; may be none

    FIELDS(Item)
};

/// Furniture with a row of slots, which stays tidy: what is dropped on it takes the nearest slot. Its things
/// are `IItemShelfControl`s.
class SlotHolder : public Component {
public:
    /// Something was put on the furniture's place.
    void OnDrop(Activity& item);
    /// Sends it to the slot that is its home, or else to the first free one. False when there is neither.
    bool TakeBack(Object& item);

    /// The first empty slot; none when all are full.
    Ref<ItemPosition> FindFreePosition() const;
    /// The number of its slot; -1 when it has none.
    int FindFreePosition(const Object& item) const;
    Ref<ItemPosition> TryToFindOldPosition(const Object& item) const;
    /// Empties every slot that holds it.
    void FreePosition(const Object& item);
    /// Empties the first slot that holds something, and gives that; none when all are empty.
    Ref<Object> FreePosition();
    /// In x and y; of equally near ones the first. None without slots.
    Ref<ItemPosition> GetNearestPos(const Transform& target) const;

    /// It lay here at the start.
    bool IsItemFromThatHolder(const Object& item) const;
    bool IsNeedActivityType(const Activity& item) const;
    /// All of `coll`.
    void EnableCollider(bool enable);

    FIELDS(takerComponent, itemsHolder, posesHolder, coll)

protected:
    void OnStarted() override { CollectSlots(); }
    /// Finds the slots and their things, and switches `coll` off.
    void CollectSlots();
    /// Puts `item` into `insert`. `free` is its own slot, or else the first empty one. Here, what lay in
    /// `insert` goes there.
    virtual void LiningUpItems(Object& item, ItemPosition& insert, ItemPosition& free);

    Ref<ActivityTaker> takerComponent;
    std::vector<Ref<ItemPosition>> listItemsPoses;

private:
    Ref<ItemPosition> HomeFor(const Object& item) const;
    bool IsHeldElsewhere(const Object& item) const;

    Ref<Object> itemsHolder;                 ///< the parent of what lies here
    Ref<Object> posesHolder;                 ///< the parent of the slots
    std::vector<Ref<Engine::Collider>> coll; ///< for drops
    std::vector<Ref<Object>> listItems;
};

} // namespace Location
