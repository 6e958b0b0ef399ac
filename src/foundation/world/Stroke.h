#pragma once

#include "engine/maths/Maths.h"

#include <ranges>

/// For what acts all along its way, as a brush does: a quick finger is far from where it was a frame ago.
class Stroke {
public:
    /// The places on the way to `point`, none farther than `step` from the one before. The last is `point`;
    /// where a stroke begins it is the only one.
    auto MoveTo(Vec2 point, float step) {
        const Vec2 from = std::exchange(last, point).value_or(point);
        const int count = std::max(int(std::ceil(Distance(from, point) / step)), 1);
        return std::views::iota(1, count + 1) | std::views::transform([=](int place) {
                   return Engine::Mix(from, point, float(place) / float(count));
               });
    }
    /// The next place begins a new one.
    void Lift() { last.reset(); }

private:
    std::optional<Vec2> last;
};
