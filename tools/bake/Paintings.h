#pragma once

#include "Pictures.h"

namespace Bake {

/// The paint-by-numbers drawings in `content`/paintings. Writes each one's description and template below
/// `out`, and returns their pictures. content/paintings/README.md tells more.
std::vector<PictureItem> Paintings(const std::filesystem::path& content, const Kit& kit,
                                   const std::filesystem::path& out, const Cache& cache = Cache());

} // namespace Bake
