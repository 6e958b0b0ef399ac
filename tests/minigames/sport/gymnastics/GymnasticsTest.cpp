#include "Arena.h"
#include "EndPanel.h"
#include "RealClub.h"

#include <set>

using namespace ::SportClub::Gymnastics;
using Engine::Hand;
using Engine::Spot;

static bool HearsAMiss() {
    return std::ranges::any_of(std::array{8, 9, 10, 11}, [](int number) {
        return KOZ::AudioController::IsSoundPlaying(Text("ex_dissatisfied_", number), KOZ::StreamGroup::FX);
    });
}

/// With the first apparatus in her hands.
class GymnasticsExercise : public testing::Test {
protected:
    GymnasticsExercise() { game.HandOver(hand); }
    Arena game;
    Hand hand{game};
};

TEST(Gymnastics, FiveDifferentStepsPayOnceAndLeadBackToTheClub) {
    Arena game;
    std::vector<GymnasticType> given;
    auto& spawner = game.Get<GymnasticsItemSpawner>("/Routine");
    spawner.ItemInDollPosition.Add(&spawner, [&](GymnasticType type) { given.push_back(type); });
    game.Run(1);
    EXPECT_TRUE(game.SeesHand());
    game.PlayRoutine(Hand(game));

    EXPECT_EQ(given.size(), 5u);
    EXPECT_EQ(std::set(given.begin(), given.end()).size(), 5u);
    for (auto key : {"GymnasticsItemTutorial", "GymnasticsTapTutorial", "GymnasticsSwipeTutorial"})
        EXPECT_TRUE(Engine::Preferences::Has(key)) << key;
    game.Get<UISlider>("/Board/Bar").Check();
    game.Run(1);
    EXPECT_EQ(game.ElementCount(), 0);
    EXPECT_EQ(game.Diamonds(), 30);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(game.Diamonds(), 60);
}

TEST(Gymnastics, AnApparatusDroppedBesideHerGlidesHomeAndCanBeCaughtOnTheWay) {
    Arena game;
    Object& item = *game.Offered()->object;
    game.Run(1);
    const Spot home = item, aside{200, 300};
    for (const Spot drop : {aside, Spot{-500, 300}}) {
        game.Drag(home, drop);
        game.Run(1.1);
        EXPECT_LT(Distance(Spot(item).screen, home.screen), 1);
    }
    EXPECT_EQ(game.ElementCount(), 0);

    game.Drag(home, aside);
    game.Press(item);
    game.Move({300, 500});
    game.Run(1.1);
    EXPECT_LT(Distance(Spot(item).screen, Vec2{300, 500}), 1);
    game.Move("/Gymnast/Middle");
    game.Release();
    EXPECT_EQ(game.ElementCount(), 1);
}

TEST_F(GymnasticsExercise, WhoDoesNothingIsWaitedForWhileTheExerciseRepeats) {
    auto& doll = *game["/Gymnast"].Get<Engine::SkeletonPlayer>();
    const std::string first = doll.Playing();
    EXPECT_TRUE(game.RunUntil([&] { return doll.Playing() != first; }));
    EXPECT_TRUE(game.RunUntil([&] { return doll.Playing() == first; }));
    EXPECT_TRUE(game.RunUntil(HearsAMiss));
    EXPECT_TRUE(game.RunUntil([&] { return game.ElementCount() == 1; }));
    EXPECT_EQ(game.Bar(), 0);
}

TEST_F(GymnasticsExercise, ATapThatComesTooEarlyIsOneMiss) {
    Object& tap = *game.Await<ClickItem>().object;
    game.Frame();
    game.Tap(tap);
    EXPECT_FALSE(tap.IsActive());
    game.Run(1.5);
    EXPECT_EQ(game.Bar(), 0);
    EXPECT_EQ(game.ElementCount(), 1);
}

TEST_F(GymnasticsExercise, ASwipeKeepsItsProgressAndItsHeartsCountOnce) {
    Object& swipe = *game.Await<DragItem>().object;
    const auto& handle = *swipe.GetBelow<StartDragPoint>();
    const Spot start = swipe, goal = *swipe.Find("Goal"), middle = (start.screen + goal.screen) * 0.5f;
    game.Drag(middle, goal);
    EXPECT_EQ(handle.Progress(), 0);
    game.Drag(start, middle);
    game.Run(0.3);
    EXPECT_NEAR(handle.Progress(), 0.5f, 0.05f);
    game.Drag(middle, goal);
    game.Run(0.3);
    EXPECT_GE(std::ranges::count_if(game["/Hearts"].Children(), &Object::IsActive), 2);
    game.Run(1.2);
    EXPECT_NEAR(game.Bar(), 0.025f, 0.001f);
}

TEST_F(GymnasticsExercise, TheEndOfAStepMissesItsTapAndLetsHerRest) {
    ClickItem& tap = game.Await<ClickItem>();
    int misses = 0;
    tap.FailClick.Add(&tap, [&](Vec3) { ++misses; });
    game.Run(1);
    game.Get<Engine::Slider>("/Board/Bar").Set(0.185f);
    game.Run(1);
    EXPECT_EQ(misses, 1);
    EXPECT_EQ(game.ElementCount(), 0);
    EXPECT_TRUE(game.Offered());
    EXPECT_EQ(game["/Gymnast"].Get<Engine::SkeletonPlayer>()->Playing(), "idle_1");
}

TEST_F(GymnasticsExercise, TheHandLeavesWithTheSwipeItShows) {
    game.Await<DragItem>();
    game.Run(0.5);
    EXPECT_TRUE(game.SeesHand());
    game.Get<Engine::Slider>("/Board/Bar").Set(0.185f);
    game.Run(1);
    EXPECT_FALSE(game.SeesHand());
}

TEST_F(GymnasticsExercise, LeftWithATapOpenItPaysAndSaysNothing) {
    game.Await<ClickItem>();
    game.Run(1.5);
    game.Touch("/Frame/Exit/Safe/Back");
    EXPECT_FALSE(game.RunUntil(HearsAMiss, 2));
    EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
    EXPECT_EQ(game.Diamonds(), 0);
}

TEST(Gymnastics, TheEntranceLeadsToTheArena) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    EXPECT_TRUE(club.EnterGame("/Zones/Gymnastics/Entrance", "Gymnastics"));
}
