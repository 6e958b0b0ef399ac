#pragma once

#include "engine/Engine.h"

namespace Engine {

/// What is still free on a pile of square sheets from which boxes are cut, and given back.
class FreeRoom {
public:
    struct Box {
        int sheet, x, y, width, height;
    };

    explicit FreeRoom(int side) : side(side) {}

    /// From the free piece that it fills best, so that small boxes leave the large pieces whole. A new sheet
    /// is begun only while there are fewer than `mostSheets`.
    std::optional<Box> Take(int width, int height, int mostSheets);
    void GiveBack(Box box);
    /// Up to the last one from which something is taken.
    int SheetCount() const { return int(taken.size()); }

private:
    int side;
    std::vector<Box> pieces;
    std::vector<int> taken; ///< boxes, of each sheet
};

} // namespace Engine
