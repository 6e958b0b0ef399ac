#pragma once

#include "engine/Engine.h"
#include <filesystem>
#include <set>

namespace Bake {

/// Something of the wardrobe that children can choose.
struct Offer {
    std::string skin, kind;         ///< in the front view; a value of ItemType
    std::vector<std::string> clubs; ///< where it is offered
    unsigned price = 0;             ///< in diamonds
};

/// Throws std::runtime_error when nobody would find such a thing there.
void CheckOffer(const std::string& kind, const std::vector<std::string>& clubs);

/// Whether clubs give such things away and sell them. These have a picture of their own.
bool IsPrize(const std::string& kind);
std::string PrizePicture(const Offer& offer);

/// Writes to `out` what the game offers: a template for each thing, and the settings that
/// list them for each club. Out of dolls/masters.json and starters.json come the settings of the dolls.
/// Files that nobody needs any more go. Whoever in `content` wears what isn't among `skins` is named, unless
/// these are empty.
void WriteOffers(const std::vector<Offer>& offers, const std::set<std::string>& skins,
                 const std::filesystem::path& content, const std::filesystem::path& out);

} // namespace Bake
