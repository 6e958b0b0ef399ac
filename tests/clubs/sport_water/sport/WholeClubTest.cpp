#include "clubs/sport_water/sport/Wishes.h"

#include "location/core/Places.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/IdleHint.h"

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

/// At the ball machine that is a ball for the machine, or the racquet for the ball that is in it.
TEST(SportClub, WhoWaitsAtTheBallMachineIsShownWhatHerCloudShows) {
    struct Case {
        const char *racquet, *loaded;
    };
    for (const auto& [racquet, loaded] : {Case{"PinkRacquet", nullptr},
                                          {"Bat", nullptr},
                                          {"BlueRacquet", "Baseball"},
                                          {"Bat", "Shuttlecock"},
                                          {nullptr, "Baseball"},
                                          {nullptr, "Shuttlecock"}}) {
        SCOPED_TRACE(Text(racquet ? racquet : "nothing", ", ", loaded ? loaded : "nothing"));
        RealClub club(LocationType::SPORT_CLUB);
        World::Find<PersonsWishesController>()->StopGenerate();
        const std::string zone = "/Zones/Tennis/";
        const auto& game = club.Get<AGamePlace>(zone + "Batting");
        const float x = game.transform->Position().x;
        if (loaded) ASSERT_TRUE(club.Carry(zone + "Rack/" + loaded, zone + "BallMachine"));
        if (!racquet)
            ASSERT_TRUE(club.Carry(zone + "Rack/BlueRacquet", club.Bring(x + 9))); // wakes the place
        auto& ana = club.Bring(x + 4);
        if (racquet) ASSERT_TRUE(club.Carry(zone + "Rack/" + racquet, ana));
        ASSERT_TRUE(club.Carry(ana, game));
        club.LookAt(game.transform->Position());
        ExpectHandLeadsTo(club, [&] { return game.IsPlayed(); }, racquet ? "" : "variduv_38");
    }
}

TEST(SportClub, WhoIsReadyOnTheLaneIsShownItsButton) {
    RealClub club(LocationType::SPORT_CLUB);
    World::Find<PersonsWishesController>()->StopGenerate();
    const auto& lane = club.Get<AGamePlace>("/Zones/Bowling/Lane");
    auto& ana = club.Bring(lane, Character(0));
    ASSERT_TRUE(club.Carry("/Zones/Bowling/Rack/Balls/Pink", ana) && club.Carry(ana, lane));
    club.LookAt(lane.transform->Position());
    const auto& hint = club.Get<::Game::Tutorial::IdleHint>("/Club/UI/WhatNext/ToPlay");
    ASSERT_TRUE(club.RunUntil([&] { return bool(hint.Shown().point); }));
    EXPECT_FALSE(hint.Shown().to);
    club.Tap(*hint.Shown().point->object);
    EXPECT_TRUE(lane.IsPlayed());
    club.Run(5);
    EXPECT_FALSE(hint.Shown().point);
}

TEST(SportClub, BenchesAndTheCloudSeatAsManyAsTheyShowAndAllGetUpByThemselves) {
    for (const auto& [place, seats, move] : {std::tuple{"/Zones/Bowling/Bench", 1u, "sit_chair"},
                                             {"/Zones/Hoops/Bench", 2u, "sit_chair"},
                                             {"/Zones/Trampoline/Tower", 1u, "sit_on_pillow"}}) {
        SCOPED_TRACE(place);
        ClubWithoutWishes club(LocationType::SPORT_CLUB);
        std::vector<PersonageController*> dolls;
        for (size_t i = 0; i < seats; ++i) dolls.push_back(&club.Bring(place));
        const auto chairs = club[place].GetAllBelow<ChairTaker>();
        ASSERT_EQ(chairs.size(), seats);
        for (size_t i = 0; i < seats; ++i) ASSERT_TRUE(club.Carry(*dolls[i], chairs[i]));
        for (const auto* doll : dolls) EXPECT_TRUE(club.MoveOf(*doll).starts_with(move));
        for (const auto* doll : dolls) {
            EXPECT_TRUE(club.RunUntil([&] { return !doll->IsOnTaker(); }, 8));
            EXPECT_TRUE(club.RunUntil([&] { return doll->movementController->isMoving; }, 5));
        }
    }
}

/// The finger holds her by the middle. On the cloud she may also be let go from above.
TEST(SportClub, WhoIsLetGoOverASeatSitsDownRightThere) {
    for (const auto& [seat, above] : {std::pair{"/Zones/Hoops/Bench/Left", 1.5f},
                                      {"/Zones/Hoops/Bench/Right", 1.5f},
                                      {"/Zones/Trampoline/Tower/Cloud", 2.7f}}) {
        SCOPED_TRACE(seat);
        ClubWithoutWishes club(LocationType::SPORT_CLUB);
        auto& ana = club.Bring(seat);
        const auto& chair = club.Get<ChairTaker>(seat);
        club.CarryTo(ana, Vec2(chair.activityPosition->Position()) + Vec2{0, above});
        EXPECT_EQ(ana.activityComponent->currentTaker.Get(), &chair);
    }
}

} // namespace
} // namespace Location::SportClub
