#include "location/life/things/shelves/Shelves.h"

#include "location/core/MovableActivity.h"

namespace Location {

COMPONENT(ShelfItemsHolderController, SlotHolder)
COMPONENT(CupboardController, SlotHolder)
COMPONENT(ShelfItemsHolderTaker, ActivityTaker)
COMPONENT(CupboardTaker, ActivityTaker)

/// Most things leave their place when they are picked up, and so have none during a drag.
static Ref<ActivityTaker> PlaceOf(const Activity& item) { return item.Get<MovableActivity>()->currentTaker; }

// ---- a shelf ----

void ShelfItemsHolderController::OnShown() {
    MovableActivity::startDrag.Add(&links, [this](Activity& item) { OnDragStart(item); });
    MovableActivity::endDrag.Add(&links, [this](Activity& item) { OnDragEnd(item); });
}

void ShelfItemsHolderController::OnDragStart(Activity& item) {
    if (IsItemFromThatHolder(*item.object) && IsNeedActivityType(item)) EnableCollider(true);
}

/// The places under the finger are known by now, so the drop still finds the shelf.
void ShelfItemsHolderController::OnDragEnd(Activity& item) {
    if (!IsItemFromThatHolder(*item.object)) return;
    if (IsNeedActivityType(item)) EnableCollider(false);
    if (PlaceOf(item)) FreePosition(*item.object);
}

// ---- a cupboard ----

void CupboardController::OnShown() {
    MovableActivity::startDrag.Add(&links, [this](Activity& item) { OnDragStart(item); });
    MovableActivity::endDrag.Add(&links, [this](Activity& item) { OnDragEnd(item); });
}

void CupboardController::OnDragStart(Activity& item) {
    if (const auto place = PlaceOf(item)) forCompare = place;
}

void CupboardController::OnDragEnd(Activity& item) {
    const auto place = PlaceOf(item);
    if (forCompare != takerComponent || !place || place == takerComponent) return;
    FreePosition(*item.object);
    forCompare = nullptr;
}

bool CupboardTaker::IsCanUsed(const Activity& target) {
    return controller->FindFreePosition() || controller->TryToFindOldPosition(*target.object);
}

} // namespace Location
