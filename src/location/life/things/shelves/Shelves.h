#pragma once

#include "location/life/things/shelves/SlotHolder.h"

namespace Location {

/// A shelf. It takes back only what lay on it at the start, and its `coll` is on only while one of those is
/// dragged.
class ShelfItemsHolderController : public SlotHolder {
protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnDragStart(Activity& item);
    void OnDragEnd(Activity& item);

    Connections links;
};

/// A cupboard. It takes whatever it has a slot for. Its `coll` is never switched on, so the collider for
/// drops must not stand there.
class CupboardController : public SlotHolder {
protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnDragStart(Activity& item);
    void OnDragEnd(Activity& item);

    Ref<ActivityTaker> forCompare; ///< the place of what was dragged last
    Connections links;
};

/// The place through which things reach a shelf. Nothing has to leave for them.
class ShelfItemsHolderTaker : public ActivityTaker {
public:
    Ref<SlotHolder> holderController;

    bool IsCanUsed(const Activity& target) override {
        return holderController->IsItemFromThatHolder(*target.object);
    }
    void SetActivity(Activity& target) override { AddActivity(target); }
    void Action(Activity& target) override { holderController->OnDrop(target); }

    FIELDS(holderController)
};

/// The same for a cupboard.
class CupboardTaker : public ActivityTaker {
public:
    Ref<SlotHolder> controller;

    bool IsCanUsed(const Activity& target) override;
    void SetActivity(Activity& target) override { AddActivity(target); }
    void Action(Activity& target) override { controller->OnDrop(target); }

    FIELDS(controller)
};

} // namespace Location
