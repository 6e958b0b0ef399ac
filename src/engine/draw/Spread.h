#pragma once

#include "engine/Engine.h"

namespace Engine {

/// The value at a part (0 to 1) of the way through evenly spread ones; `otherwise` without any.
template <class T> T Spread(const std::vector<T>& values, float part, T otherwise) {
    if (values.empty()) return otherwise;
    const float place =
        (part > 0 ? std::min(part, 1.f) : 0) * float(values.size() - 1); // 0 for "not a number"
    const size_t index = std::min(size_t(place), values.size() - 1);
    return Mix(values[index], values[std::min(index + 1, values.size() - 1)], place - float(index));
}

} // namespace Engine
