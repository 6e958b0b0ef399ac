#pragma once

#include "location/core/ActivityTaker.h"

namespace Location {

/// A spot on a shop's shelf. It holds one shop item; a new one destroys it.
class ShopShelfTaker : public ActivityTaker {
public:
    static inline Event<Object&> onRemove; ///< the item that is about to be destroyed

    void SetActivity(Activity& target) override;
};

/// The same on a mannequin.
class ShopManequinTaker : public ActivityTaker {
public:
    static inline Event<Object&> onRemove;

    void SetActivity(Activity& target) override;
};

} // namespace Location
