#pragma once

#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// For a hint in a club: taps on floor, walls, dolls and what has nothing to do now don't count, and while
/// its hand is there, no tap on anything in the club does. Whoever wants something of a doll taps her first.
void IgnoreVainTaps(IdleHint& hint);

/// For a hint at a list of things to wear: only who looks through it puts the hand off. Whether anything has
/// come of a touch of a thing, its owner knows, who then calls `Restart`.
void IgnoreVainTries(IdleHint& hint);

/// For a hint in a game: touches of nothing don't count, nor those of onlookers, who only laugh. Not where
/// the game follows fingers by itself, but for a `PointerSystem`: to this, all that it takes is nothing.
void IgnoreTouchesOfNothing(IdleHint& hint);

} // namespace Game::Tutorial
