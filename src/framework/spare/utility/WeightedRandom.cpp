#include "framework/spare/utility/WeightedRandom.h"

#include <numeric>

namespace KOZ {

std::vector<float> WeightedRandom::CalcLookups(const std::vector<float>& weights) {
    std::vector<float> lookups(weights.size());
    std::partial_sum(weights.begin(), weights.end(), lookups.begin());
    const float whole = lookups.empty() ? 0 : lookups.back();
    if (!(whole > 0)) return {};
    for (float& sum : lookups) sum /= whole;
    return lookups;
}

int WeightedRandom::PrecalculatedRandomW(const std::vector<float>& lookups) {
    return lookups.empty() ? -1 : BinarySearch(Random::Float(0, 1), lookups);
}

int WeightedRandom::BinarySearch(float needle, const std::vector<float>& lookups) {
    if (lookups.empty()) return 0;
    return int(std::lower_bound(lookups.begin(), lookups.end() - 1, needle) - lookups.begin());
}

} // namespace KOZ
