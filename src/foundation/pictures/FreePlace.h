#pragma once

#include "engine/Engine.h"

/// Where the middle of a new thing goes on a sheet full of others: to `wish` if nothing is there, else to
/// where it covers the least of them, as far from them all as it gets. All of it lies on the sheet, if it
/// fits.
Vec2 FindFreePlace(const Rect& sheet, Vec2 size, Vec2 wish, const std::vector<Rect>& others);

/// The same for a thing that stands. Its lower edge comes to the front of the ground, as near to `wish` as
/// there is room, else to its back. It may hide a part of others; none when that would be too much.
std::optional<Vec2> FindStandingPlace(const Rect& ground, Vec2 size, float wish,
                                      const std::vector<Rect>& others);

/// Whether all others are still as good as whole when a thing is there before them.
bool HardlyHides(const Rect& thing, const std::vector<Rect>& others);
