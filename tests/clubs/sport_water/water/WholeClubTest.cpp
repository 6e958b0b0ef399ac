#include "clubs/sport_water/water/Wishes.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location::WaterClub {
namespace {

TEST(WaterClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    EXPECT_GT(ExpectEveryWishIsPaid(LocationType::WATER_CLUB, Fulfil), 30u);
}

TEST(WaterClub, EveryWishIsPaidWhateverComesInBetween) {
    ExpectEveryWayIsPaid(LocationType::WATER_CLUB, Fulfil);
}

TEST(WaterClub, DollsAndRewardsAppearOnFreeFloor) { ExpectPointsOnFreeFloor(LocationType::WATER_CLUB); }

/// Rides refuse her without one. She doesn't walk off with it before the hand comes back, and leads her to
/// the very slide that she has wished for.
TEST(WaterClub, WhoWishesForARideGetsALifeBuoyFirstFromWhoFollowsTheHand) {
    for (const std::string ride :
         {"River/Stream", "Slides/Lilac/Hill", "Slides/Centre/Hill", "Slides/Yellow/Hill"}) {
        SCOPED_TRACE(ride);
        RealClub club(LocationType::WATER_CLUB);
        World::Find<PersonsWishesController>()->StopGenerate();
        auto& place = club.Get<ActivityTaker>("/Zones/" + ride);
        auto &bea = club.Bring(place), &ana = club.Bring(place.transform->Position().x + 2);
        for (auto* doll : {&ana, &bea}) doll->KillAllMovements(); // they stay in view until the hand comes
        club.LookAt(place.transform->Position());
        ana.wishController->SetWishedTaker(place);
        const int before = club.Diamonds();
        ExpectHandLeadsTo(club, [&] { return ana.isNeedLifeBuoy; }, "variduv_38");
        const double given = club.Played();
        ExpectHandLeadsTo(club, [&] { return club.Diamonds() > before; }, "idle_bring");
        EXPECT_LT(club.Played() - given, 3);
        EXPECT_EQ(ana.activityComponent->currentTaker.Get(), &place);
    }
}

/// There she floats for good, and nobody would be left whom it could lead to a game.
TEST(WaterClub, TheHandLeadsNobodyToTheRiverWhoIsAloneInView) {
    RealClub club(LocationType::WATER_CLUB);
    World::Find<PersonsWishesController>()->StopGenerate();
    auto& river = club.Get<ActivityTaker>("/Zones/River/Stream");
    auto& ana = club.Bring(river.transform->Position().x + 2);
    ana.wishController->SetWishedTaker(river);
    ExpectHandLeadsTo(club, [&] { return ana.IsOnTaker(); }, "lesson_play");
}

/// Each on a court of her own they would wait for good. And who follows the hand gets to other games, too: it
/// doesn't bring them the ball again as soon as they have played.
TEST(WaterClub, TheHandLeadsWhoHasABallToWhoWaitsWithHersForOneGame) {
    RealClub club(LocationType::WATER_CLUB);
    World::Find<PersonsWishesController>()->StopGenerate();
    const auto bringTo = [&](const std::string& spot, const char* ball) -> PersonageController& {
        auto& doll = club.Bring(club["/Zones/Courts/Spots/" + spot].transform->Position().x);
        EXPECT_TRUE(club.Carry(Text("/Zones/Courts/", ball), doll)); // now there is a court for her
        return doll;
    };
    auto &bea = bringTo("Left", "PinkBall"), &ana = bringTo("Right", "BlueBall");
    const Ref<AGamePlace> court = club["/Zones/Courts/Spots/Right"].GetBelow<AGamePlace>();
    ASSERT_TRUE(club.Carry(ana, court));
    bea.wishController->SetWishedTaker(*court->takerComponent);
    club.LookAt(court->transform->Position());
    ExpectHandLeadsTo(club, [&] { return court->IsPlayed(); }, "idle_bring");

    const auto& hint = club.Get<Game::Tutorial::IdleHint>("/Club/UI/WhatNext/ToPlay");
    EXPECT_TRUE(club.RunUntil([&] {
        EXPECT_NE(hint.Shown().line, "variduv_38");
        return !ana.IsOnTaker() && !bea.IsOnTaker();
    }));
}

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
