#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::WaterClub {

/// An ice cream. A doll eats it as her prop of the same `id`; a new one is seen when it is back at its stand.
class IceCreamActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::WaterClub
