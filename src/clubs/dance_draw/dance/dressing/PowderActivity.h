#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::RurerEdar {

/// A box of powder. While a doll dabs her cheeks it is seen as her prop.
class PowderActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::RurerEdar
