#pragma once

#include "engine/Engine.h"
#include "engine/data/Value.h"
#include <filesystem>
#include <set>

namespace Bake {

/// Something of the wardrobe that children can choose.
struct Offer {
    std::string skin, kind;         ///< in the front view; a value of ItemType
    std::vector<std::string> clubs; ///< where it is offered
    int price = 0;                  ///< in diamonds
};

/// Throws std::runtime_error when nobody would find it, since its kind or a club is unknown, or could pay it.
void CheckOffer(const Offer& offer);

/// In diamonds: 0 for what says none, below 0 for what says no whole number.
int PriceOf(const Engine::Value& thing);

/// Names what is wrong with those dolls whose clothes are written down: the masters, and the first ones of
/// each club. `skins` are those that dolls can wear.
void CheckDolls(const std::filesystem::path& content, const std::set<std::string>& skins);

/// Whether clubs give such things away and sell them. These have a picture of their own.
bool IsPrize(const std::string& kind);
std::string PrizePicture(const Offer& offer);

/// Writes to `out` what the game offers: a template for each thing, and the settings that
/// list them for each club. Out of `dolls`/masters.json and starters.json come the settings of the dolls.
/// Files that nobody needs any more go.
void WriteOffers(const std::vector<Offer>& offers, const std::filesystem::path& dolls,
                 const std::filesystem::path& out);

} // namespace Bake
