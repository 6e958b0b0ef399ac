#include "engine/maths/Curve.h"

#include <algorithm>

namespace Engine {

Curve::Curve(std::vector<Key> given) : keys(std::move(given)) {
    std::sort(keys.begin(), keys.end(), [](const Key& a, const Key& b) { return a.time < b.time; });
}

Curve Curve::Linear(float fromTime, float fromValue, float toTime, float toValue) {
    float slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
    return Curve({{fromTime, fromValue, slope, slope}, {toTime, toValue, slope, slope}});
}

Curve Curve::Smooth(std::vector<Key> given) {
    Curve curve(std::move(given));
    auto& keys = curve.keys;
    for (size_t i = 1; i + 1 < keys.size(); ++i) {
        float time = keys[i + 1].time - keys[i - 1].time;
        keys[i].in = keys[i].out = time > 0 ? (keys[i + 1].value - keys[i - 1].value) / time : 0;
    }
    return curve;
}

float Curve::At(float time) const {
    if (keys.empty()) return 0;
    if (!(time > keys.front().time)) return keys.front().value;
    if (time >= keys.back().time) return keys.back().value;
    auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                 [](float t, const Key& key) { return t < key.time; });
    const Key &a = next[-1], &b = *next;
    float length = b.time - a.time, t = (time - a.time) / length, t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * a.out * length +
           (3 * t2 - 2 * t3) * b.value + (t3 - t2) * b.in * length;
}

} // namespace Engine
