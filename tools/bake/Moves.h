#pragma once

#include "Rigging.h"

namespace Bake {

/// Adds the moves that the files describe; content/dolls/README.md tells how. What cannot be
/// understood is named and left out. A rig with several drawing orders must have those of `armOrders`.
/// Unless it `hasAllSkins`, moves may show pictures that none has.
void AddMoves(Engine::Rig& rig, const std::vector<std::filesystem::path>& files, Facing facing,
              bool hasAllSkins);

/// Which arms are drawn in front of the head: the number of a drawing order is the sum of these.
enum ArmOver { LeftOver = 1, RightOver = 2 };
constexpr int armOrders = 4;

} // namespace Bake
