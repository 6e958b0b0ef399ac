#pragma once

#include "engine/Engine.h"
#include <filesystem>

namespace Bake {

/// Puts the game's two font files into `out`, where it looks for them, and lets drawings write with them:
/// call it before the first one is drawn. `package` is the font's folder. Returns how the texts of drawings
/// look, as CSS that changes with each release of the font. Throws std::runtime_error.
std::string BakeLetters(const std::filesystem::path& package, const std::filesystem::path& out);

} // namespace Bake
