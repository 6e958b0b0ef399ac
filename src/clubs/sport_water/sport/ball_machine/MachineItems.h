#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::SportClub {

/// A badminton racquet or a bat. In a doll's hand it is seen as her prop.
class BaseBallRaquetActivity : public HeldItem {
    const ItemRules& Rules() const override;
};

/// In the machine the balls are not seen, but a finger can take them out.
class BadmintonBallActivity : public HeldItem {
    const ItemRules& Rules() const override;
};

class BaseballBallActivity : public HeldItem {
    const ItemRules& Rules() const override;
};

} // namespace Location::SportClub
