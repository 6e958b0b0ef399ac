#include "clubs/dance_draw/draw/AShelvedItem.h"

namespace Location::DrawClub {

COMPONENT(AShelvedItem, ShelfItem)

void AShelvedItem::BackOnStart() {
    object->SetParent(startParent.Get());
    if (!shelfItemsHolderController || !shelfItemsHolderController->TakeBack(*object)) ResetPos();
}

void AShelvedItem::LeaveForShelf() {
    currentTaker = nullptr;
    object->SetParent(startParent.Get());
    ResetRotation();
    BackLayer();
    if (shelfItemsHolderController && !isThisObject) BackOnStart();
}

} // namespace Location::DrawClub
