#pragma once

#include "engine/device/Preferences.h"

namespace Engine {

constexpr auto diamondsKey = "ResourceCount-Diamonds"; // a new player's store has 100 under it

/// How many are saved.
inline int Diamonds() { return Preferences::GetInt(diamondsKey); }

} // namespace Engine
