#pragma once

#include "engine/skeleton/Rig.h"
#include <filesystem>

namespace Bake {

/// Adds the moves that the files in `folder` describe; content/dolls/README.md tells how. What cannot be
/// understood is named and left out. The rig's other drawing orders must be those of `armOrders`.
void AddMoves(Engine::Rig& rig, const std::filesystem::path& folder);

/// Which arms are drawn in front of the head: the number of a drawing order is the sum of these.
enum ArmOver { LeftOver = 1, RightOver = 2 };
constexpr int armOrders = 4;

} // namespace Bake
