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

/// Who has what it is played with only has to be carried to the game that she wishes for. Who waits at one
/// gets what she lacks there, also somebody to play with who is in the picture.
std::vector<Errand> AtGames();
/// Somebody in the picture lacks only that.
bool IsPartnerAwaited();
std::vector<Errand> ForWishes();
/// Who can be led there, wherever she is. If all in the club wait at games or ride the river, these are they:
/// else they would stay there for good.
std::vector<Errand> Into(const Location::EntryPointController& entrance, const std::string& line);
/// Only the player's own dolls who are free.
std::vector<Errand> Invited(const EntranceInvitation& invitation);

} // namespace Errands
} // namespace Game::Tutorial
