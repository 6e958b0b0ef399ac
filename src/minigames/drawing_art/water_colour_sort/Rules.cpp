/*
 * Decides what may be lifted and poured, carries out a pour, and searches for the way to a solved
 * level. The search works on copies of the filling, so a caller's flasks change only through Pour.
 * NextPour builds on MovesOf and Pour, and IsDeadEnd is answered by the same search.
 */
#include "minigames/drawing_art/water_colour_sort/Rules.h"

#include <algorithm>
#include <deque>
#include <set>

namespace Game::DrawClub::WaterColorSort {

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
    // Stops at another colour or at a full target: from {1, 2, 2} into {3, 3, 2} one liquid goes
    // over, and {1, 2} stays behind.
    while (!source.empty() && source.back() == color && std::ssize(target) < maxLiquidsCount) {
        source.pop_back();
        target.push_back(color);
        ++count;
    }
    return count;
}

std::vector<Move> MovesOf(const Filling& flasks) {
    std::vector<Move> moves;
    for (size_t from = 0; from < flasks.size(); ++from)
        for (size_t to = 0; to < flasks.size(); ++to)
            if (from != to && CanPour(flasks[from], flasks[to])) moves.push_back({from, to});
    return moves;
}

std::optional<Move> NextPour(const Filling& flasks, std::optional<size_t> from) {
    struct Reached {
        Filling flasks;
        std::optional<Move> first; ///< of the pours that led there
    };
    // Breadth first: shorter rows of pours leave the queue before longer ones, so the first solved
    // filling found took the fewest.
    std::deque<Reached> open{{flasks, {}}};
    std::set<Filling> seen;
    for (; !open.empty(); open.pop_front()) {
        // These references outlast the push_back below, which doesn't move a deque's elements.
        const auto& [now, first] = open.front();
        if (IsSolved(now)) return first;
        Filling sorted = now; // which flask stands where makes no difference
        std::ranges::sort(sorted);
        // Without this, pouring back and forth would keep the queue from ever running empty.
        if (!seen.insert(std::move(sorted)).second) continue;
        for (const Move move : MovesOf(now)) {
            // Binds only the opening pour; later ones may come out of any flask.
            if (!first && from && move.from != from) continue;
            Filling next = now;
            Pour(next[move.from], next[move.to]);
            open.push_back({std::move(next), first ? first : move});
        }
    }
    return {};
}

// NextPour also gives none for a solved level, hence the first test.
bool IsDeadEnd(const Filling& flasks) { return !IsSolved(flasks) && !NextPour(flasks); }

} // namespace Game::DrawClub::WaterColorSort
