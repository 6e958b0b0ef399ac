#pragma once

#include "location/life/things/shelves/ShelfItem.h"
#include "location/life/things/shelves/Shelves.h"

namespace Location::DrawClub {

/// A thing that is taken from a shelf to a table, and finds its way back into a slot.
class AShelvedItem : public ShelfItem {
public:
    void BackOnStart() override;

protected:
    /// It is off the table. Unless a finger took it, it flies to its shelf, if it has one.
    void LeaveForShelf();

    Ref<ShelfItemsHolderController> shelfItemsHolderController; ///< may be none
    FIELDS(shelfItemsHolderController)
};

} // namespace Location::DrawClub
