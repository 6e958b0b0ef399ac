#pragma once

#include <vector>

namespace KOZ {

/// Draws an index; each is as likely as its weight says.
///
///     int prize = WeightedRandom::RandomW({6, 3, 1});
class WeightedRandom {
public:
    /// -1 when nothing has a weight.
    static int RandomW(const std::vector<float>& weights) {
        return PrecalculatedRandomW(CalcLookups(weights));
    }

    /// For many draws: the running sums of the weights, as parts of the whole. 1, 1, 2 give 0.25, 0.5, 1.
    /// Empty when nothing has a weight.
    static std::vector<float> CalcLookups(const std::vector<float>& weights);
    static int PrecalculatedRandomW(const std::vector<float>& lookups);
    /// The first that reaches the needle, else the last.
    static int BinarySearch(float needle, const std::vector<float>& lookups);
};

} // namespace KOZ
