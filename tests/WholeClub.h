#pragma once

#include "RealClub.h"
#include "location/core/ActivityTaker.h"

// What must hold in every club as a whole.

namespace Location {

/// A club, and a doll beside the thing or place that she wishes for. Nobody else wishes.
class Wishing : public ClubWithoutWishes {
public:
    Wishing(LocationType club, const std::string& path);

    /// A new doll, so far from the goal, towards the middle of its zone.
    PersonageController& BringIntoZone(float distance);
    /// She wishes for it, as she does from the start.
    void Wish();
    /// She gets the thing, or is put on the place.
    void Grant();

    Object& goal;
    const std::string zone; ///< its path, with the last slash
    PersonageController& ana;
    WishType wish = WishType::NONE;
};

/// For each thing and place that dolls wish for by themselves, in a new club: it is in the zone that it
/// names, and the wish is paid after `fulfil`. Gives how many there are.
size_t ExpectEveryWishIsPaid(LocationType club, const std::function<void(Wishing&)>& fulfil);

/// Dolls, balls, diamonds and treasures appear clear of what stands in the zones, and of each other. Nothing
/// hides a ball's price.
void ExpectPointsOnFreeFloor(LocationType club);

/// A doll who is put on that zone's entrance goes into that game, and afterwards stands there again, in view.
void ExpectEntranceLeadsThereAndBack(LocationType club, const std::string& zone, CabinetType game);

/// A doll who waits at a place without the thing that is used there: the hand brings it to her, and she
/// begins.
void ExpectHandBringsWhatSheLacks(LocationType club, const std::string& place);

} // namespace Location
