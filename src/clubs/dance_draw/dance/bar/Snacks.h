#pragma once

#include "location/life/things/held/Items.h"

namespace Location::RurerEdar {

/// A fruit for a doll or the blender; its `id` is its picture in the jug. Eaten, mixed or thrown away, it is
/// back at home a moment later.
class FruitActivity : public FoodActivity {
protected:
    const ItemRules& Rules() const override;
};

/// A tub of popcorn. In a doll's hands it is seen as her prop: black for `id` 0, else red.
class PopcornActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::RurerEdar
