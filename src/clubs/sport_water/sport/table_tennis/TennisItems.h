#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::SportClub {

/// In a doll's hand it is seen as her prop.
class TennisRacquetActivity : public HeldItem {
    const ItemRules& Rules() const override;
};

/// A ball that dolls hold for a moment.
class TennisBallActivity : public HeldItem {
    const ItemRules& Rules() const override;
};

} // namespace Location::SportClub
