#include "clubs/sport_water/water/Wishes.h"

namespace Location::WaterClub {
namespace {

TEST(WaterClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::WATER_CLUB, Fulfil), 30u);
}

TEST(WaterClub, EveryWishIsPaidWhateverComesInBetween) {
    ExpectEveryWayIsPaid(LocationType::WATER_CLUB, Fulfil);
}

TEST(WaterClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::WATER_CLUB); }

/// Lower down she would go into the panel.
TEST(WaterClub, EachSeatTakesADollWhoIsLetGoAtItsFoot) {
    RealClub club(LocationType::WATER_CLUB);
    int seats = 0;
    for (const auto& place : World::FindAll<ActivityTaker>()) {
        if (place->takerType != TakerType::LONGUE && place->takerType != TakerType::PILLOW) continue;
        const Ref doll(&club.Bring(place));
        club.CarryTo(doll, place->transform->Position());
        EXPECT_TRUE(doll && doll->IsOnTaker()) << place->object->name << place->transform->Position().x;
        ++seats;
    }
    EXPECT_GE(seats, 6);
}

} // namespace
} // namespace Location::WaterClub
