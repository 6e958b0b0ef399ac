#pragma once

#include "engine/data/Value.h"

namespace Engine {

/// All texts that stand in a value, at any depth, without its members' names.
std::vector<std::string> TextsIn(const Value& value);

} // namespace Engine
