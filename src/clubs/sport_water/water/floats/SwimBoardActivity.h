#pragma once

#include "location/life/things/held/HeldItem.h"

namespace Location::WaterClub {

/// A board to stand and paddle on, or to surf. A doll carries it, and rides the lazy river on it.
class SwimBoardActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::WaterClub
