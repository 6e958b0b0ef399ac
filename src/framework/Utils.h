#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Small things that everybody needs.
class Utils {
public:
    // ---- chance ----

    /// Shuffles a copy and gives it, or the list itself when `createCopy` is false.
    template <class List> static List Shuffle(List& list, bool createCopy = true) {
        if (createCopy) {
            List copy = list;
            ShuffleThis(copy);
            return copy;
        }
        ShuffleThis(list);
        return list;
    }
    template <class List> static List Shuffle(const List& list) {
        List copy = list;
        ShuffleThis(copy);
        return copy;
    }
    template <class List> static void ShuffleThis(List& list) {
        if (std::size(list) < 2) return;
        for (int last = int(std::size(list)); last >= 1; --last)
            std::swap(list[size_t(last - 1)], list[size_t(Random::Int(0, last))]);
    }
};

} // namespace KOZ
