#include "RealClub.h"
#include "clubs/sport_water/sport/football/FootballFieldController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {
namespace {

struct Sport {
    const char *place, *ball;
    float wishTime; ///< s
};
constexpr Sport football{"/Zones/Football/Field", "/Zones/Football/Rack/Orange", 8};
constexpr Sport rugby{"/Zones/Football/Rugby", "/Zones/Football/Pen/Left", 7};

/// One of the two games, and two dolls beside it.
struct Stadium : RealClub {
    explicit Stadium(const Sport& sport)
        : RealClub(LocationType::SPORT_CLUB), game(Get<AGamePlace>(sport.place)),
          ball(Get<MovableActivity>(sport.ball)), flying(Get<Transform>(std::string(sport.place) + "/Ball")),
          ana(Bring(game.transform->Position().x - 6)), ben(Bring(game.transform->Position().x + 6)) {}

    /// Ana gets the ball, and both are put on the place.
    bool Begin() { return Carry(ball, ana) && Carry(ana, game) && Carry(ben, game) && game.IsPlayed(); }
    bool AreAllFree() const {
        const auto isFree = [](const auto& doll) {
            return !doll->IsOnTaker() && !doll->takerComponent->IsHasActivities();
        };
        return std::ranges::all_of(Dolls(), isFree) && game.Players().empty();
    }
    void Wish(PersonageController& doll) const { doll.wishController->SetWishedTaker(*game.takerComponent); }
    static bool AreStepsHeard() { return bool(LocationSounds::GetActionSound(ActionsTypes::RUN)); }

    AGamePlace& game;
    MovableActivity& ball;
    Transform& flying; ///< the ball of the game
    PersonageController &ana, &ben;
};

TEST(Stadium, GamesSleepUntilADollHasTheirBall) {
    for (const Sport& sport : {football, rugby}) {
        SCOPED_TRACE(sport.place);
        Stadium club(sport);
        const Object& hint = *club.Get<Transform>(std::string(sport.place) + "/Left/Hint").object;
        EXPECT_FALSE(club.Carry(club.ben, club.game));
        ASSERT_TRUE(club.Carry(club.ball, club.ana));
        EXPECT_TRUE(hint.IsShown());
        club.CarryTo(club.ball, {club.game.transform->Position().x, 2});
        EXPECT_FALSE(hint.IsShown());
    }
}

TEST(Stadium, ADollTakenOffEndsTheGameAndItCanBePlayedAgain) {
    for (const Sport& sport : {football, rugby}) {
        Stadium club(sport);
        for (const float after : {0.f, 1.2f, 2.9f, 6.f}) {
            SCOPED_TRACE(sport.place + std::to_string(after));
            ASSERT_TRUE(club.Begin());
            club.Run(after);
            club.CarryTo(club.ben, {club.game.transform->Position().x + 6, -3});
            EXPECT_TRUE(club.AreAllFree());
            EXPECT_FALSE(club.AreStepsHeard());
            EXPECT_FALSE(club.flying.object->IsShown());
            EXPECT_TRUE(club.ball.object->IsShown());
            club.Run(1);
        }
    }
}

TEST(Stadium, BothWishesPayOnce) {
    for (const Sport& sport : {football, rugby}) {
        SCOPED_TRACE(sport.place);
        Stadium club(sport);
        const int before = club.Diamonds();
        club.Wish(club.ana);
        club.Wish(club.ben);
        ASSERT_TRUE(club.Begin());
        club.Run(sport.wishTime - 1.5);
        EXPECT_EQ(club.Diamonds(), before);
        club.Run(2);
        EXPECT_FALSE(club.game.IsPlayed());
        EXPECT_TRUE(club.RunUntil([&] { return club.AreAllFree(); }, 7));
        EXPECT_EQ(club.Diamonds(), before + 2 * PersonageController::wishReward);
    }
}

TEST(Stadium, AWishThatWasBrokenOffDoesNotEndALaterGame) {
    for (const Sport& sport : {football, rugby}) {
        SCOPED_TRACE(sport.place);
        Stadium club(sport);
        const int before = club.Diamonds();
        club.Wish(club.ben);
        ASSERT_TRUE(club.Begin());
        club.CarryTo(club.ben, {club.game.transform->Position().x + 6, -3});
        club.Run(1);
        ASSERT_TRUE(club.Begin());
        club.ben.wishedIndicatorCompleted.Raise(club.ben);
        club.Run(1);
        EXPECT_TRUE(club.game.IsPlayed());
        EXPECT_EQ(club.Diamonds(), before);
    }
}

TEST(Football, IsPlayedWithTheDollsBallUntilItIsInTheGoal) {
    Stadium club(football);
    ASSERT_TRUE(club.Begin());
    const auto& seen = *club.flying.object->Children().front()->Get<Engine::SpriteRenderer>();
    EXPECT_EQ(seen.sprite, club.ball.Get<FootBallController>()->spriteRenderer->sprite);
    EXPECT_FALSE(club.ball.object->IsShown());
    EXPECT_FALSE(club.Carry("/Zones/Football/Rack/Whistle", club.ben)) << "players take nothing";
    EXPECT_TRUE(club.RunUntil([&] { return club.AreStepsHeard(); }, 3));

    const auto& goal = club.Get<GatesController>("/Zones/Football/GoalLeft");
    ASSERT_TRUE(club.RunUntil([&] { return goal.particleEffect->IsPlaying(); }, 7));
    EXPECT_LT(seen.transform->Position().x, goal.transform->Position().x);
    EXPECT_TRUE(goal.IsInPositionRange(*seen.transform));

    EXPECT_TRUE(club.RunUntil([&] { return club.AreAllFree(); }, 2.1));
    club.Run(1);
    EXPECT_LT(Distance(club.ball.transform->Position(), club.ball.startPosition), 0.01);
}

TEST(Stadium, TwoWithoutABallAskForOneInRugbyAndInFootballTakeTheFieldsOwn) {
    for (const Sport& sport : {football, rugby}) {
        SCOPED_TRACE(sport.place);
        Stadium club(sport);
        auto& cleo = club.Bring(club.game.transform->Position().x + 9);
        ASSERT_TRUE(club.Carry(club.ball, cleo) && club.Carry(club.ana, club.game) &&
                    club.Carry(club.ben, club.game));
        ASSERT_EQ(club.game.GetPlayersCount(), 2);
        if (club.ball.activityType == ActivityType::FOOT_BALL) {
            EXPECT_TRUE(club.flying.object->Children().front()->Get<Engine::SpriteRenderer>()->IsVisible());
            EXPECT_TRUE(club.RunUntil([&] { return club.game.Players().empty(); }, 12));
            EXPECT_EQ(club.ball.currentTaker, cleo.takerComponent);
            continue;
        }
        club.Run(10);
        const auto first = club.game.Players()[0], second = club.game.Players()[1];
        EXPECT_TRUE(first->IsWishCloudShowed());
        ASSERT_TRUE(club.Carry(club.ball, *second));

        ASSERT_TRUE(club.RunUntil([&] { return club.flying.object->IsShown(); }, 2));
        EXPECT_EQ(club.flying.Get<Engine::Animator>()->Current(), "Play1") << "who has the ball throws first";
        EXPECT_FALSE(first->IsWishCloudShowed());
    }
}

TEST(Football, FallsAsleepWhenItsLastPlayerIsReset) {
    Stadium club(football);
    ASSERT_TRUE(club.Carry(club.ball, club.ana) && club.Carry(club.ana, club.game));
    club.game.Get<FootballFieldController>()->ResetTargetPlayer(club.ana);
    EXPECT_TRUE(club.game.Players().empty());
    EXPECT_FALSE(club.Carry(club.ben, club.game));
}

TEST(Rugby, ASecondBallIsNotSeenUntilTheGameIsOver) {
    Stadium club(rugby);
    const Object& second = club["/Zones/Football/Pen/Right"];
    ASSERT_TRUE(club.Begin() && club.Carry("/Zones/Football/Pen/Right", club.ben));
    EXPECT_FALSE(second.IsShown());
    EXPECT_TRUE(club.RunUntil([&] { return club.AreAllFree(); }));
    EXPECT_TRUE(second.IsShown());
}

TEST(Rugby, HasSixThrowsToAndFroAndThenARest) {
    Stadium club(rugby);
    ASSERT_TRUE(club.Begin());
    std::string from;
    while (club.RunUntil([&] { return club.flying.object->IsShown(); }, 1.5)) {
        from += club.flying.Get<Engine::Animator>()->Current().back();
        club.Run(0.6);
    }
    EXPECT_EQ(from, club.game.SlotOf(club.ana)->index == 0 ? "010101" : "101010");
    EXPECT_FALSE(club.game.IsPlayed());
    club.Run(4);
    EXPECT_TRUE(club.ana.IsOnTaker() && club.ben.IsOnTaker());
    EXPECT_TRUE(club.RunUntil([&] { return club.AreAllFree(); }, 2));
}

TEST(Rugby, ALooseBallEndsUpOnItsGround) {
    Stadium club(rugby);
    const Vec2 pen = club.Get<Transform>("/Zones/Football/Pen").Position();
    for (const auto& [dropped, liesAt] :
         {std::pair{Vec2{-3.5f, 7}, -3.5f}, {{-14, 6}, 0.f}, {{3, -2.5f}, 0.f}}) {
        club.CarryTo(club.ball, pen + dropped);
        club.Run(4);
        EXPECT_NEAR(club.ball.transform->LocalPosition().x, liesAt, 1.5);
        EXPECT_NEAR(club.ball.transform->LocalPosition().y, 0.45, 0.3);
    }
}

TEST(Rugby, ACarriedBallLeavesTheOtherOneAlone) {
    Stadium club(rugby);
    const Transform& other = club.Get<Transform>("/Zones/Football/Pen/Right");
    const Vec2 at = other.Position();
    ASSERT_TRUE(club.Begin());
    club.Run(1);
    EXPECT_LT(Distance(Vec2(other.Position()), at), 0.1);
}

TEST(Stadium, TheWhistleIsBlownAndGoesBackToItsHook) {
    RealClub club(LocationType::SPORT_CLUB);
    auto& whistle = club.Get<MovableActivity>("/Zones/Football/Rack/Whistle");
    auto& ana = club.Bring(whistle);
    ASSERT_TRUE(club.Carry(whistle, ana));
    EXPECT_TRUE(club.RunUntil([&] { return !ana.isStartActivity; }, 4));
    club.Run(1);
    EXPECT_LT(Distance(whistle.transform->Position(), whistle.startPosition), 0.01);
}

} // namespace
} // namespace Location::SportClub
