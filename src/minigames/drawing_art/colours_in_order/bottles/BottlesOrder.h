#pragma once

#include "minigames/drawing_art/colours_in_order/bottles/BottleController.h"

namespace ColorsInOrder {

/// The bottles of a shelf, slot by slot.
using Bottles = std::vector<Ref<Transform>>;

class BottlesOrderChecker {
public:
    /// Whether their numbers rise all the way, or fall.
    static bool CheckList(const Bottles& bottles);
    /// Whether the bottle in this slot has the colour that is painted below it.
    static bool IsInItsPlace(const Bottles& bottles, size_t slot) {
        return bottles[slot]->Get<BottleController>()->Index() == int(slot) + 1;
    }
};

class BottlesImagesOrdersSorter {
public:
    /// Each is drawn over those before it.
    static void SortList(const Bottles& bottles);
};

} // namespace ColorsInOrder
