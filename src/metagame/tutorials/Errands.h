#pragma once

#include "location/core/doll/PersonageController.h"
#include "location/core/entrances/EntryPointController.h"

namespace Game::Tutorial {

/// What there is to do in a club for a finger: something is to be carried to a place.
struct Errand {
    Ref<Location::Activity> carried;
    Ref<Location::ActivityTaker> place;
    std::string line;                            ///< comes with the hand
    std::function<bool()> isOver;                ///< that can't be done any more
    Ref<Location::PersonageController> who = {}; ///< whom the hand leads, or who gets something, unless her
                                                 ///< place keeps her: she shall stay where she is
};

/// The best first in each list. Whether a finger can do them now, a `HandWay` tells.
namespace Errands {

/// Who has what it is played with only has to be carried to the game that she wishes for. Who waits at one
/// gets what she lacks there.
std::vector<Errand> AtGames();
/// Wishes that can be seen.
std::vector<Errand> ForWishes();
/// Who is in view could be led there.
std::vector<Errand> Into(const Location::EntryPointController& entrance, const std::string& line,
                         bool isForAll = true);

/// She stands or walks about, or stands with something that she lets go when she is carried.
bool CanBeLed(const Location::PersonageController& doll);

} // namespace Errands
} // namespace Game::Tutorial
