#include "clubs/dance_draw/draw/Wishes.h"
#include "location/core/doll/PersonageTaker.h"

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

TEST(DrawClub, ADollLeavesThingsToTheTableBasketOrShelfBehindHerButNotToTheShredder) {
    const std::string cat = "/Zones/Paper/Basket/Inside/Cat";
    for (const auto& [thing, at, isHers] :
         {std::tuple{"/Zones/Atelier/Cabinet/Things/Duck", "/Zones/Atelier/StillLife/Table/Right", false},
          {cat.c_str(), "/Zones/Paper/Basket", false},
          {cat.c_str(), "/Zones/Paper/Shredder", true},
          {"/Zones/Puzzles/Dresser/Shelf/Things/Red", "/Zones/Puzzles/Dresser/Shelf", false}}) {
        SCOPED_TRACE(at);
        ClubWithoutWishes club(LocationType::DRAW_CLUB);
        const Vec2 place = club[at].transform->Position();
        auto& ana = club.Bring(place.x + 4);
        club.Press(club.InView(thing));
        ana.KillAllMovements();
        ana.transform->SetPosition({place.x, -3.2f});
        club.Move(Vec2(Engine::Camera::Main()->WorldToScreen(place + Vec2{0, 0.8f})));
        club.Release();
        EXPECT_EQ(ana.takerComponent->IsHasActivities(), isHers);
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
