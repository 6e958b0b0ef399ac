#pragma once

#include "minigames/drawing_art/water_colour_sort/Rules.h"

#include <deque>
#include <optional>
#include <set>

namespace Game::DrawClub::WaterColorSort {

/// The fewest pours that lead to such a filling; none when there is no way.
inline std::optional<std::vector<Move>> WayTo(bool (*isGoal)(const Filling&), const Filling& start) {
    std::set<Filling> seen{start};
    std::deque<std::pair<Filling, std::vector<Move>>> open{{start, {}}};
    for (; !open.empty(); open.pop_front()) {
        const auto& [flasks, way] = open.front();
        if (isGoal(flasks)) return way;
        for (const Move move : MovesOf(flasks)) {
            Filling next = flasks;
            Pour(next[move.from], next[move.to]);
            if (seen.insert(next).second) open.emplace_back(next, way).second.push_back(move);
        }
    }
    return {};
}

} // namespace Game::DrawClub::WaterColorSort
