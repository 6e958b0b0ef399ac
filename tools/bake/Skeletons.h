#pragma once

#include "Pictures.h"

namespace Bake {

/// The figures in `content`/skeletons, whose README tells how they are written. Writes their skeletons to
/// `out`, removes those that are gone, and returns the pictures that they need.
std::vector<PictureItem> Skeletons(const std::filesystem::path& content, const Kit& kit,
                                   const std::filesystem::path& out);

} // namespace Bake
