#pragma once

#include "location/life/things/shelves/ShelfItem.h"
#include "location/life/things/shelves/Shelves.h"

namespace Location::DrawClub {

/// A bottle of the shelf that wants to be sorted.
class ItemColorsInOrderActivity : public ShelfItem {
public:
    int OrderIndex() const { return orderIndex; }

protected:
    const ItemRules& Rules() const override;

private:
    int orderIndex = 0; ///< its rank
    FIELDS(orderIndex)
};

/// A shelf that pays, once a visit, when its bottles stand in order, from the left or from the right. A
/// bottle in a doll's hand counts for its slot.
class ColorsInOrderShelfItemsHolderController : public ShelfItemsHolderController {
protected:
    void LiningUpItems(Object& item, ItemPosition& insert, ItemPosition& free) override;

private:
    /// False while a slot is empty.
    bool CheckList() const;
    void OnOrdered();

    bool ordered = false; ///< it has paid
};

} // namespace Location::DrawClub
