#include "minigames/drawing_art/water_colour_sort/Rules.h"

#include <algorithm>
#include <set>

namespace Game::DrawClub::WaterColorSort {

namespace {

/// Stretches of one colour. No pour makes them more; a solved level has one for each colour.
int CountStripes(const Filling& flasks) {
    int stripes = 0;
    for (const Liquids& flask : flasks)
        for (size_t i = 0; i < flask.size(); ++i)
            if (i == 0 || flask[i] != flask[i - 1]) ++stripes;
    return stripes;
}

} // namespace

bool IsSorted(const Liquids& flask) {
    return !flask.empty() && std::ranges::count(flask, flask.front()) == maxLiquidsCount;
}

bool IsSolved(const Filling& flasks) {
    return std::ranges::all_of(flasks, [](const Liquids& flask) { return flask.empty() || IsSorted(flask); });
}

bool CanLift(const Liquids& flask) { return !flask.empty() && !IsSorted(flask); }

bool CanPour(const Liquids& source, const Liquids& target) {
    if (!CanLift(source)) return false;
    return target.empty() || (std::ssize(target) < maxLiquidsCount && target.back() == source.back());
}

int Pour(Liquids& source, Liquids& target) {
    const int color = source.back();
    int count = 0;
    while (!source.empty() && source.back() == color && std::ssize(target) < maxLiquidsCount) {
        source.pop_back();
        target.push_back(color);
        ++count;
    }
    return count;
}

std::vector<Filling> AfterOnePour(const Filling& flasks) {
    std::vector<Filling> all;
    for (size_t from = 0; from < flasks.size(); ++from)
        for (size_t to = 0; to < flasks.size(); ++to) {
            if (from == to || !CanPour(flasks[from], flasks[to])) continue;
            Filling& next = all.emplace_back(flasks);
            Pour(next[from], next[to]);
        }
    return all;
}

bool IsDeadEnd(const Filling& flasks) {
    if (IsSolved(flasks)) return false;
    // It goes on as long as some row of pours joins two stripes.
    const int stripes = CountStripes(flasks);
    std::set<Filling> seen{flasks};
    std::vector<Filling> open{flasks};
    while (!open.empty()) {
        const std::vector<Filling> following = AfterOnePour(open.back());
        open.pop_back();
        for (const Filling& next : following) {
            if (CountStripes(next) < stripes) return false;
            if (seen.insert(next).second) open.push_back(next);
        }
    }
    return true;
}

} // namespace Game::DrawClub::WaterColorSort
