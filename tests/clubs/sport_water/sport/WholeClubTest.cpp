#include "clubs/sport_water/sport/Wishes.h"

#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::SportClub {
namespace {

TEST(SportClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::SPORT_CLUB, Fulfil), 30u);
}

TEST(SportClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::SPORT_CLUB); }

/// Who comes to the lane with a ball only, and not the one there who has nothing; or who lacks a racquet.
TEST(SportClub, WhoWaitsWithoutHerThingIsShownIt) {
    for (const auto& [place, thing, ready] :
         {std::tuple{"/Zones/Bowling/Lane", ActivityType::BOWLING_BALL, 1},
          {"/Zones/Tennis/TableTennis", ActivityType::TENNIS_RACQUET, 2}}) {
        SCOPED_TRACE(place);
        RealClub club(LocationType::SPORT_CLUB);
        World::Find<PersonsWishesController>()->StopGenerate();
        const auto& game = club.Get<AGamePlace>(place);
        Wisher her(club, club.Bring(place), *game.object);
        her.Give(thing);
        her.Put(club.Bring(place), place);
        her.Put(her.ana, place);
        club.LookAt(game.transform->Position());
        ExpectHandLeadsTo(club, [&] { return game.GetPreparedPlayersCount() == ready; }, "variduv_38");
    }
}

} // namespace
} // namespace Location::SportClub
