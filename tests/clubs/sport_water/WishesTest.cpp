#include "WholeClub.h"
#include "WishingHour.h"

#include "clubs/sport_water/sport/Wishes.h"
#include "clubs/sport_water/water/Wishes.h"

namespace Location {
namespace {

const Afternoon afternoons[] = {
    {LocationType::SPORT_CLUB, 3, SportClub::Fulfil},
    {LocationType::SPORT_CLUB, 8, SportClub::Fulfil},
    {LocationType::SPORT_CLUB, 3, SportClub::Fulfil, Care::HandsThings},
    {LocationType::WATER_CLUB, 3, WaterClub::Fulfil},
    {LocationType::WATER_CLUB, 8, WaterClub::Fulfil},
};

class Wishes : public testing::TestWithParam<Afternoon> {};

TEST_P(Wishes, NeverRunDry) { ExpectWishesNeverRunDry(GetParam()); }

INSTANTIATE_TEST_SUITE_P(Of, Wishes, testing::ValuesIn(afternoons),
                         [](const auto& row) { return NameOf(row.param); });

// Not with the club's other tests, which take longest of all.
TEST(SportClub, EveryWishIsPaidWhateverComesInBetween) {
    ExpectEveryWayIsPaid(LocationType::SPORT_CLUB, SportClub::Fulfil);
}

TEST(DollAlone, WishesOnAndOn) {
    for (const int seed : {1, 2, 3}) ExpectADollAloneWishesOn(LocationType::WATER_CLUB, seed);
}

} // namespace
} // namespace Location
