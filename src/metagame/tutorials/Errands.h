#pragma once

#include "metagame/tutorials/EntranceInvitation.h"

namespace Game::Tutorial {

/// What there is to do in a club for a finger: something is to be carried to a place, or a button tapped.
struct Errand {
    Ref<Location::Activity> carried;
    Ref<Location::ActivityTaker> place;
    std::string line;                       ///< comes with the hand
    std::function<bool()> isOver;           ///< that can't be done any more
    Ref<Location::PersonageController> who; ///< is carried, or is given something, or waits
    Ref<Transform> button = {};             ///< then nothing is carried
};

/// The best first in each list. Whether a finger can do them now, a `HandWay` tells.
namespace Errands {

/// What a game needs before it can begin: who has its thing and wishes for it, and for who waits there a
/// thing, somebody to play with who is in the picture, or a tap on its button.
std::vector<Errand> AtGames();
/// A game near the picture only needs time: it is played, or somebody could come to who waits there.
bool IsGameOn();
std::vector<Errand> ForWishes();
/// Who can be led there, wherever she is. If all in the club wait at games or ride the river, these are they:
/// else they would stay there for good.
std::vector<Errand> Leading(Location::ActivityTaker& place, const std::string& line);
/// Only the player's own dolls who are free.
std::vector<Errand> Invited(const EntranceInvitation& invitation);

} // namespace Errands
} // namespace Game::Tutorial
