#pragma once

#include "Pictures.h"

namespace Bake {

constexpr const char* dollSkeleton = "doll"; ///< the name by which the game loads it

/// The dolls of `content`/dolls. Writes their skeleton to `out`, with all that is known of them and of what
/// they can wear, and returns the pictures that it needs: each part once for every colour that it is worn in.
std::vector<PictureItem> Dolls(const std::filesystem::path& content, const std::filesystem::path& out);

} // namespace Bake
