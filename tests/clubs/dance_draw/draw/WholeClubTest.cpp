#include "clubs/dance_draw/draw/Wishes.h"

namespace Location::DrawClub {
namespace {

TEST(DrawClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::DRAW_CLUB, Fulfil), 15u);
}

TEST(DrawClub, EveryWishIsPaidWhateverComesInBetween) {
    ExpectEveryWayIsPaid(LocationType::DRAW_CLUB, Fulfil);
}

TEST(DrawClub, WhoWaitsWithoutHerToolIsShownIt) {
    for (const char* place : {"/Zones/Atelier/Easel/Place", "/Zones/Paper/Desk"}) {
        ExpectHandBringsWhatSheLacks(LocationType::DRAW_CLUB, place);
        ExpectHandLeadsToWishedPlace(LocationType::DRAW_CLUB, place);
    }
}

TEST(DrawClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::DRAW_CLUB); }

TEST(DrawClub, EachEntranceLeadsToItsGameAndTheDollComesBackToIt) {
    using enum CabinetType;
    for (const auto& [zone, game] : {std::pair{"Street", FIND_DOLL},
                                     {"Cafe", COLOR_PUZZLE},
                                     {"Paper", SCRAP_BOOKING},
                                     {"Atelier", PAINT_STUDIO},
                                     {"Mixer", COLOR_MIX},
                                     {"Workshop", DIGITAL_ART},
                                     {"Puzzles", COLOR_PUZZLE2}}) {
        SCOPED_TRACE(zone);
        ExpectEntranceLeadsThereAndBack(LocationType::DRAW_CLUB, zone, game);
        EXPECT_EQ(Log::Counted().warnings + Log::Counted().errors, 0);
    }
}

} // namespace
} // namespace Location::DrawClub
