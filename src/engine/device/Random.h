#pragma once

#include "engine/maths/Maths.h"

#include <cstdint>
#include <string>

/// The game's one source of chance, for the main thread. The same seed gives the same sequence on every
/// device; without a seed every start differs.
namespace Engine::Random {

void Seed(std::uint64_t seed);

/// Both ends can come up.
float Float(float min, float max);
/// From `min` up to, but never, `below`: the index of a list is Int(0, size). Equal bounds give `min`.
int Int(int min, int below);
/// Both ends can come up.
int IntIncluding(int min, int max);

/// A point in the disc of radius 1 around zero, everywhere equally likely.
Vec2 InDisc();

/// A version-4 UUID in lower case, such as "0f8fad5b-d9cb-469f-a165-70867728950e".
std::string Uuid();

} // namespace Engine::Random
