#pragma once

#include "engine/draw/Camera.h"

#include <ranges>

namespace Additions::Extensions {

class Vector2Extensions {
public:
    static float GetMaxValue(Vec2 vector) { return std::max(vector.x, vector.y); }
    static float GetMaxValue(Vec3 vector) { return std::max({vector.x, vector.y, vector.z}); }
};

/// Where the transforms of a list are at the moment at which the result is read.
class ListExtensions {
public:
    template <std::ranges::viewable_range List> static auto Positions(List&& list) {
        return std::views::transform(std::forward<List>(list), [](const auto& it) { return it->Position(); });
    }
    template <std::ranges::viewable_range List> static auto LocalPositions(List&& list) {
        return std::views::transform(std::forward<List>(list),
                                     [](const auto& it) { return it->LocalPosition(); });
    }
};

} // namespace Additions::Extensions

namespace Game::Scripts::Extensions {

class VectorExtensions {
public:
    /// The point that `to` shows where `from` shows `position`.
    static Vec3 ConvertWorldCoordinates(Vec3 position, const Engine::Camera& from, const Engine::Camera& to) {
        return to.ScreenToWorld(from.WorldToScreen(position));
    }

    /// The middle of the box around them all, not their mean. Zero when there are none.
    template <std::ranges::forward_range List> static Vec3 GetCenter(List&& positions) {
        if (std::ranges::empty(positions)) return {};
        Vec3 low = *std::ranges::begin(positions), high = low;
        for (const Vec3 at : positions) {
            low = {std::min(low.x, at.x), std::min(low.y, at.y), std::min(low.z, at.z)};
            high = {std::max(high.x, at.x), std::max(high.y, at.y), std::max(high.z, at.z)};
        }
        return (low + high) / 2;
    }
};

} // namespace Game::Scripts::Extensions
