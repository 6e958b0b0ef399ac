#pragma once

#include "framework/utility/ChanceUtils.h"

namespace KOZ::Utility {

/// A list that hands out all it holds in a shuffled order, and then again in the same one. It shuffles anew
/// when it has grown or shrunk by more than one.
template <class T> class RandomList : public std::vector<T> {
public:
    using std::vector<T>::vector;

    int index = 0; ///< of the one that was handed out last

    /// An empty list gives T's default.
    T Get() {
        const int count = int(this->size());
        if (count == 0) return T();
        if (std::abs(lastShuffled - count) > 1) {
            ChanceUtils::ShuffleThis(*this);
            lastShuffled = count;
            index = 0;
        }
        index = (index + 1) % count;
        return (*this)[size_t(index)];
    }
    /// With the next `Get`.
    void ForceShuffle() { lastShuffled = never; }

private:
    static constexpr int never = -3; ///< far enough from every count
    int lastShuffled = never;        ///< how many it held then
};

} // namespace KOZ::Utility
