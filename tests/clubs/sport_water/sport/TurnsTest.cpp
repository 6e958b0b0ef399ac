#include "RealClub.h"
#include "location/core/MovableActivity.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {
namespace {

/// A place for a game, and two things that it is played with.
struct Game {
    const char *place, *mine, *yours;
};
const Game games[] = {
    {"/Zones/Bowling/Lane", "/Zones/Bowling/Rack/Balls/Pink", "/Zones/Bowling/Rack/Balls/Yellow"},
    {"/Zones/Football/Field", "/Zones/Football/Rack/White", "/Zones/Football/Rack/Orange"},
    {"/Zones/Football/Rugby", "/Zones/Football/Pen/Left", "/Zones/Football/Pen/Right"},
    {"/Zones/Tennis/Batting", "/Zones/Tennis/Rack/PinkRacquet", "/Zones/Tennis/Rack/BlueRacquet"},
    {"/Zones/Tennis/TableTennis", "/Zones/Tennis/Paddles/RedPaddle", "/Zones/Tennis/Paddles/BluePaddle"},
    {"/Zones/Hoops/HalfPipe", "/Zones/Hoops/Kiosk/Skateboard", "/Zones/Hoops/Scooter"},
};

/// Two dolls beside a game place. Both are masters, who bowl without shoes.
struct Turns : ClubWithoutWishes {
    explicit Turns(const Game& game)
        : ClubWithoutWishes(LocationType::SPORT_CLUB), middle((*this)[game.place].transform->Position()) {}

    void TakeAway(Sought thing) { CarryTo(thing, middle + Vec2{9, -4}); }

    const Vec2 middle;
    PersonageController &ana = Bring(middle.x - 8, Character(0)), &ben = Bring(middle.x + 8, Character(1));
};

TEST(Turns, WhoGotHerThingWhileAnotherOnePlayedIsNext) {
    for (const Game& game : games) {
        SCOPED_TRACE(game.place);
        Turns club(game);
        EXPECT_TRUE(club.Carry(game.mine, club.ana));
        EXPECT_TRUE(club.Carry(club.ana, game.place));
        EXPECT_TRUE(club.Carry(game.yours, club.ben));
        club.TakeAway(club.ana);
        EXPECT_TRUE(club.Carry(club.ben, game.place));
    }
}

TEST(Turns, WhoStillHasHerThingMayPlayWhenAnotherOneGivesHersBack) {
    for (const Game& game : games)
        for (const bool wasFirst : {true, false}) {
            SCOPED_TRACE(Text(game.place, wasFirst ? ", the first" : ", the second"));
            Turns club(game);
            auto& mine = club.Get<MovableActivity>(game.mine);
            if (wasFirst) EXPECT_TRUE(club.Carry(mine, club.ana));
            EXPECT_TRUE(club.Carry(game.yours, club.ben));
            if (!wasFirst) EXPECT_TRUE(club.Carry(mine, club.ana));
            mine.TryToBreakTaker();
            EXPECT_TRUE(club.Carry(club.ben, game.place));
        }
}

TEST(Turns, WhoComesWithoutHerThingIsShownIt) {
    constexpr auto line = "/Zones/Hoops/Basketball/Line", ball = "/Zones/Hoops/Basketball/Pen/Ball";
    std::vector<Game> all(std::begin(games), std::end(games));
    all.push_back({line, ball, ball});
    for (const Game& game : all) {
        SCOPED_TRACE(game.place);
        Turns club(game);
        club.Run(2); // until the balls lie still
        const Transform &mine = *club[game.mine].transform, &yours = *club[game.yours].transform;
        const auto top = [](const Transform& thing) { return thing.Position().y + thing.Scale().y; };
        const float myTop = top(mine), yourTop = top(yours);
        const auto hop = [&] {
            bool mineHops = false, yoursHops = false;
            return club.RunUntil(
                [&] {
                    mineHops |= top(mine) > myTop + 0.2f;
                    yoursHops |= top(yours) > yourTop + 0.2f;
                    return mineHops && yoursHops;
                },
                0.6);
        };
        club.ana.wishController->SetWishedTaker(*club[game.place].Get<ActivityTaker>());
        EXPECT_FALSE(club.Carry(club.ana, game.place));
        EXPECT_TRUE(hop());
        club.Run(4);
        EXPECT_NEAR(top(mine), myTop, 0.05f);
        EXPECT_EQ(mine.Scale(), Vec3(1, 1, 1));
        EXPECT_TRUE(club.Carry(game.mine, club.ben));
        EXPECT_TRUE(club.Carry(club.ben, game.place));
    }
}

} // namespace
} // namespace Location::SportClub
