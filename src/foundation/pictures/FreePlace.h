#pragma once

#include "engine/Engine.h"

/// Where the middle of a new thing goes on a sheet full of others: to `wish` if nothing is there, else to
/// where it covers the least of them, as far from them all as it gets. All of it lies on the sheet, if it
/// fits.
Vec2 FindFreePlace(const Rect& sheet, Vec2 size, Vec2 wish, const std::vector<Rect>& others);
