#pragma once

#include "RealClub.h"
#include "location/core/ActivityTaker.h"

// What must hold in every club as a whole.

namespace Location {

/// A doll of a club, and the thing or place that she wishes for. What is refused throws.
class Wisher {
public:
    Wisher(RealClub& club, PersonageController& ana, Object& goal);
    virtual ~Wisher() = default;

    /// She gets the thing, or is put on the place.
    void Grant();
    /// The nearest thing of that kind that nobody holds. Who has one keeps it.
    void Give(ActivityType kind, PersonageController& doll);
    void Give(ActivityType kind) { Give(kind, ana); }
    virtual void Hand(const Activity& thing, PersonageController& doll);
    virtual void Put(PersonageController& doll, RealClub::Sought place);
    /// Somebody else, to play with her.
    virtual PersonageController& Partner();

    RealClub& club;
    PersonageController& ana;
    Object& goal;
    const std::string zone; ///< its path, with the last slash
    const WishType wish;
};

/// How a finger fulfils each wish of a club.
using Recipes = std::function<void(Wisher&)>;

/// A club with one doll, who wishes for that. Nobody else wishes.
class Wishing : public ClubWithoutWishes, public Wisher {
public:
    Wishing(LocationType club, const std::string& path);
    /// As she does from the start.
    void Wish();
};

/// For each thing and place that dolls wish for by themselves, in a new club: it is in the zone that it
/// names, and the wish is paid after `fulfil`. Gives how many there are.
size_t ExpectEveryWishIsPaid(LocationType club, const Recipes& fulfil);

/// The same wishes, on each way that they can go: her thing is taken away and given back, or swapped for the
/// other one; she has held a ball; while a finger carries what she wishes for, or her, she crosses a border,
/// a talk ends, or the player leaves the game for a moment. Each pays once; then she walks on and wishes
/// again within five minutes. Plays one way of each wish; FOURCLUBS_WAYS=/ plays them all, and
/// FOURCLUBS_WAYS=/Zones/River all of the wishes there.
void ExpectEveryWayIsPaid(LocationType club, const Recipes& fulfil);

/// Dolls, balls, diamonds and treasures appear clear of what stands in the zones, and of each other. Nothing
/// hides a ball's price.
void ExpectPointsOnFreeFloor(LocationType club);

/// A doll who is put on that zone's entrance goes into that game, and afterwards stands there again, in view.
void ExpectEntranceLeadsThereAndBack(LocationType club, const std::string& zone, CabinetType game);

/// Who does only what the hand of a club shows her gets there in so many moves. The last one has that line.
void ExpectHandLeadsTo(RealClub& club, const std::function<bool()>& isReached, std::string_view line,
                       int moves = 1);

/// A doll who waits at a place without the thing that is used there: the hand brings it to her, and she
/// begins. So it does if other dolls hold all there are, also out of view.
void ExpectHandBringsWhatSheLacks(LocationType club, const std::string& place);

/// A doll who has got the thing of the place that she wishes for: the hand leads her there, and she begins;
/// also where the screen shows too little for both.
void ExpectHandLeadsToWishedPlace(LocationType club, const std::string& place);

} // namespace Location
