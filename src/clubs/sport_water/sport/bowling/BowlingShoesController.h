#pragma once

#include "location/life/things/outfits/OutfitVariant.h"

namespace Location::SportClub {

/// What a pair of bowling shoes is as a part of an outfit.
class BowlingShoesController : public Component {
public:
    const OutfitVariant& GetOutfitVariant() const { return variant; }

    FIELDS(variant)

private:
    OutfitVariant variant;
};

} // namespace Location::SportClub
