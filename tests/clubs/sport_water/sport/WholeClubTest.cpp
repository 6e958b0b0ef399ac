#include "clubs/sport_water/sport/Wishes.h"

namespace Location::SportClub {
namespace {

TEST(SportClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::SPORT_CLUB, Fulfil), 30u);
}

TEST(SportClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::SPORT_CLUB); }

} // namespace
} // namespace Location::SportClub
