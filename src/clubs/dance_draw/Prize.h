#pragma once

#include "engine/Engine.h"

namespace Location {

/// Something in the club is won or solved: its diamonds are the player's at once, and fly from there into the
/// counter.
void PayPrize(Vec3 from);
/// The same while the club is left, when nothing can fly any more.
void PayPrizeUnseen();

} // namespace Location
