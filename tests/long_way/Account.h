#pragma once

#include "foundation/Kinds.h"

#include <map>

namespace LongWay {

/// All that a player has: a number for each thing, and no row for what she has not.
using Account = std::map<std::string, int>;
/// The id of the doll that she has made in each club.
using OwnDolls = std::map<LocationType, int>;

namespace Row {
inline const std::string diamonds = "diamonds", posters = "posters", videos = "videos";
inline std::string Dolls(LocationType club) { return "dolls of " + Engine::EnumName(club); }
/// Only what was bought.
inline std::string Wears(LocationType club, const std::string& skin) {
    return Text("her doll of ", Engine::EnumName(club), " wears ", skin);
}
inline std::string Bought(const std::string& thing) { return "bought " + thing; }
inline std::string OnShelf(const std::string& skin) { return "on a shelf: " + skin; }
inline std::string Picture(int id) { return Text("finished picture ", id); }
inline std::string Score(const std::string& list) { return "score in " + list; }
} // namespace Row

constexpr int firstDiamonds = 100;
constexpr LocationType allClubs[] = {LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                     LocationType::DANCE_CLUB, LocationType::DRAW_CLUB};

/// A master or something to wear.
struct Ware {
    std::string name; ///< hers, or its skin
    int price = 0;
    bool isBought = false;
};
/// All that has a price in one of the clubs, each once.
std::vector<Ware> Wares();

/// What the store says. It needs a running game.
Account SavedAccount(const OwnDolls& ownDolls);

} // namespace LongWay
