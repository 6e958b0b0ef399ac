#pragma once

#include <optional>
#include <vector>

namespace Game::DrawClub::WaterColorSort {

/// The colour numbers in one flask, from the bottom up.
using Liquids = std::vector<int>;
/// What each flask holds, from left to right.
using Filling = std::vector<Liquids>;

constexpr int maxLiquidsCount = 4;

/// Full, and of one colour.
bool IsSorted(const Liquids& flask);
bool IsSolved(const Filling& flasks);

bool CanLift(const Liquids& flask);
/// Whether `source` may be lifted, and `target` is empty or has room and the same colour on top.
bool CanPour(const Liquids& source, const Liquids& target);
/// Moves the top colour over, as far as there is room, and tells how many liquids that were.
int Pour(Liquids& source, Liquids& target);

/// A pour from one flask into another.
struct Move {
    size_t from, to;
};
/// All that can be done now.
std::vector<Move> MovesOf(const Filling& flasks);
/// The first of the fewest pours that solve the level; `from` may say out of which flask it has to be. None
/// when nothing solves it, or when it is solved.
std::optional<Move> NextPour(const Filling& flasks, std::optional<size_t> from = {});
/// No row of pours solves it any more.
bool IsDeadEnd(const Filling& flasks);

} // namespace Game::DrawClub::WaterColorSort
