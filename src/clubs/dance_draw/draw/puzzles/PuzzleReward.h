#pragma once

#include "engine/Engine.h"

namespace Location::DrawClub {

/// A puzzle is solved: its diamonds are the player's at once, and fly from there into the counter.
void PayForPuzzle(Vec3 from);

} // namespace Location::DrawClub
