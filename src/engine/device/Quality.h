#pragma once

#include <functional>
#include <string>
#include <vector>

/// How much the game may ask of the device for its looks. Levels go from 0, the fastest, to the most
/// beautiful.
namespace Engine::Quality {

/// At least two.
const std::vector<std::string>& Names();
int Current();

/// Held within the levels there are. Without `costlyChanges`, what would stop the picture for a moment (such
/// as other texture sizes) waits until a later call allows it.
void Set(int level, bool costlyChanges = true);

/// Told after each `Set`; the drawing has one place here.
void OnSet(std::function<void(int level, bool costlyChanges)> apply);

} // namespace Engine::Quality
