#pragma once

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

/// Every filling that one pour leads to.
std::vector<Filling> AfterOnePour(const Filling& flasks);
/// Unsolved, and nothing can be poured any more, or only to and fro.
bool IsDeadEnd(const Filling& flasks);

} // namespace Game::DrawClub::WaterColorSort
