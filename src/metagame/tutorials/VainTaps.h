#pragma once

#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// For a hint in a club: taps on floor and walls don't count, and while its hand is there, no tap on anything
/// in the club does. Whoever was shown how to pull a doll taps her first.
void IgnoreVainTaps(IdleHint& hint);

} // namespace Game::Tutorial
