#pragma once

#include <vector>

namespace Engine {

/// A number that changes over time, given by keys with a slope on either side. Before the first and after the
/// last key it keeps their values.
class Curve {
public:
    struct Key {
        float time = 0, value = 0, in = 0, out = 0;
        bool operator==(const Key&) const = default;
    };

    /// From 0 to 1 within one second, slow at both ends: 3t² − 2t³.
    Curve() : keys{{0, 0, 0, 0}, {1, 1, 0, 0}} {}
    explicit Curve(std::vector<Key> keys);
    static Curve Linear(float fromTime, float fromValue, float toTime, float toValue);
    /// Works the slopes out from the neighbours.
    static Curve Smooth(std::vector<Key> keys);

    float At(float time) const;
    /// The last key's time.
    float End() const { return keys.empty() ? 0 : keys.back().time; }
    const std::vector<Key>& Keys() const { return keys; }
    bool operator==(const Curve&) const = default;

private:
    std::vector<Key> keys; ///< in the order of their times
};

} // namespace Engine
