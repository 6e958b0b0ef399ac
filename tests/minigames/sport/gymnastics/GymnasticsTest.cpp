#include "Arena.h"
#include "EndPanel.h"
#include "Limbs.h"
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

static int HandsShown() {
    return int(
        std::ranges::count_if(World::FindAll<KOZ_Tutorials::Finger>(), &KOZ_Tutorials::Finger::IsShown));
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
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 60);
}

TEST(Gymnastics, WhoIsQuickHearsOneLineAtATime) {
    Arena game;
    Hand hand(game);
    game.HandOver(hand);
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("variduv_39", KOZ::StreamGroup::VOICE));
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying("variduv_38", KOZ::StreamGroup::VOICE));
}

// Three fingers press, slide and lift at random, often at what the screen offers.
TEST(Gymnastics, CarelessFingersNeverGetTwoThingsAtOnceAndReachTheEnd) {
    Arena game;
    std::mt19937 chance(1);
    const auto somewhere = [&] {
        std::vector<Spot> spots{Spot(float(200 + chance() % 1080), float(chance() % 720))};
        if (const auto item = game.Offered()) spots.insert(spots.end(), {*item->object, "/Gymnast/Middle"});
        if (const auto tap = game.Element<ClickItem>()) spots.emplace_back(*tap->object);
        if (const auto swipe = game.Element<DragItem>())
            spots.insert(spots.end(), {*swipe->object->Find("Handle"), *swipe->object->Find("Goal")});
        return spots[chance() % spots.size()];
    };
    std::set<int> down;
    while (Diamonds() == 0 && game.Played() < 400) {
        const int finger = 1 + int(chance() % 3);
        if (down.insert(finger).second) {
            game.Press(somewhere(), finger);
        } else if (chance() % 2 == 0) {
            game.Move(somewhere(), finger);
        } else {
            game.Release(finger);
            down.erase(finger);
        }
        ASSERT_LE(game.ElementCount() + int(bool(game.Offered())), 1) << game.Played();
    }
    EXPECT_EQ(Diamonds(), 30);
}

TEST(Gymnastics, ThePointsTakeTurnsInANewOrderEachRound) {
    Arena game;
    auto& maker = game.Get<CreateMovementItemsHandler>("/Elements");
    const size_t count = game["/Elements"].Children().size();
    const auto take = [&](size_t many) {
        std::vector<SpawnPoint*> points;
        while (points.size() < many) points.push_back(&maker.GetFreePosition());
        return points;
    };
    take(count - 1); // the first round begins at the second point
    const auto second = take(count), third = take(count);
    EXPECT_EQ(std::set(second.begin(), second.end()).size(), count);
    EXPECT_TRUE(std::ranges::is_permutation(second, third));
    EXPECT_NE(second, third);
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
    const Spot start = swipe, goal = *swipe.Find("Goal");
    const Spot middle =
        start.screen + (goal.screen - start.screen) * 0.42f; // the way ends at the heart's edge
    game.Drag(middle, goal);
    EXPECT_EQ(handle.Progress(), 0);
    game.Drag(start, middle);
    game.Run(0.3);
    EXPECT_NEAR(handle.Progress(), 0.5f, 0.05f);
    Vec3 spring;
    game.Get<CreateMovementItemsHandler>("/Elements").AddScore.Add(&handle, [&](Vec3 from, int) {
        spring = from;
    });
    game.Drag(middle, goal);
    game.Run(0.3);
    EXPECT_GE(std::ranges::count_if(game["/Hearts"].Children(), &Object::IsActive), 2);
    EXPECT_LT(Distance(spring, swipe.transform->Position()), 0.1f) << "where the swipe began";
    game.Run(1.2);
    EXPECT_NEAR(game.Bar(), 0.025f, 0.001f);
}

TEST_F(GymnasticsExercise, ASwipeCountsWhileAnotherFingerMoves) {
    Object& swipe = *game.Await<DragItem>().object;
    const Vec2 start = Spot(swipe).screen, goal = Spot(*swipe.Find("Goal")).screen;
    const Vec2 other = start + (start - goal).Normalized() * 300;
    game.Press(other, 2);
    game.Press(start);
    for (int step = 1; step <= 10; ++step) {
        Engine::Fingers::Move(2, other + Vec2(0, step % 2 ? 50.f : 0));
        game.Move(Engine::Mix(start, goal, float(step) / 10));
    }
    EXPECT_FALSE(swipe.IsActive());
}

TEST_F(GymnasticsExercise, AMedalThatCoversTheHeartHasArrived) {
    for (const auto& [part, arrives] : {std::pair{0.75f, false}, {0.86f, true}}) {
        Object& swipe = *game.Await<DragItem>().object;
        const Vec2 start = Spot(swipe).screen, goal = Spot(*swipe.Find("Goal")).screen;
        game.Drag(start, start + (goal - start) * part);
        EXPECT_EQ(swipe.IsActive(), !arrives) << part;
    }
}

TEST_F(GymnasticsExercise, TheEndOfAStepMissesItsTapAndLetsHerRest) {
    ClickItem& tap = game.Await<ClickItem>();
    int misses = 0;
    tap.FailClick.Add(&tap, [&](Vec3) { ++misses; });
    game.Run(1);
    const auto doll = game["/Gymnast"].Get<Engine::SkeletonPlayer>();
    Engine::Limbs limbs({doll});
    game.Get<Engine::Slider>("/Board/Bar").Set(0.185f);
    game.Frame();
    EXPECT_LT(limbs.Moved(), 0.6f) << "she doesn't snap into it";
    game.Run(1);
    EXPECT_EQ(misses, 1);
    EXPECT_EQ(game.ElementCount(), 0);
    EXPECT_TRUE(game.Offered());
    EXPECT_EQ(doll->Playing(), "idle_1");
}

TEST_F(GymnasticsExercise, AFullBarIsCheeredAndNoMedalIsMournedThen) {
    game.Await<ClickItem>();
    game.Run(1.5);
    const auto& clouds = game.Get<Engine::Particles>("/Sparks/Clouds");
    ASSERT_FALSE(clouds.IsPlaying() || HearsAMiss());
    game.Get<UISlider>("/Board/Bar").FilledSlider.Raise();
    EXPECT_EQ(game.ElementCount(), 0);
    EXPECT_FALSE(game.RunUntil([&] { return clouds.IsPlaying() || HearsAMiss(); }, 1));
    EXPECT_EQ(game["/Gymnast"].Get<Engine::SkeletonPlayer>()->Playing(), "happy_finish_1");
}

TEST_F(GymnasticsExercise, TheHandLeavesWithTheSwipeItShows) {
    game.Await<DragItem>();
    game.Run(0.5);
    EXPECT_TRUE(game.SeesHand());
    game.Get<Engine::Slider>("/Board/Bar").Set(0.185f);
    game.Run(1);
    EXPECT_FALSE(game.SeesHand());
}

TEST_F(GymnasticsExercise, WhoCopiesTheSwipingHandScores) {
    const Vec2 start = Spot(*game.Await<DragItem>().object).screen;
    const auto& shown = *game.Get<GymnasticTutorial>("/Lessons").swipeItem->GetFinger()->object;
    const auto gone = [&] { return Distance(Spot(shown).screen, start); };
    ASSERT_TRUE(game.RunUntil([&] { return gone() > 50; }, 3) &&
                game.RunUntil([&] { return gone() < 5; }, 3));
    game.Press(start);
    for (float before = 0; gone() >= before;) {
        before = gone();
        game.Move(Spot(shown));
    }
    game.Release();
    game.Run(1.5);
    EXPECT_GT(game.Bar(), 0);
}

TEST_F(GymnasticsExercise, WhoDoesNothingNeverSeesTwoHands) {
    Engine::Preferences::SetInt("GymnasticsTapTutorial", 1); // only swipes are still taught
    int both = 0;
    for (int second = 0; second < 60; ++second) {
        game.Run(1);
        both += HandsShown() > 1;
    }
    EXPECT_EQ(both, 0);
}

TEST_F(GymnasticsExercise, WhoTapsWhatMustBeDraggedIsShownHowByOneHand) {
    const auto tapTwice = [&](const Object& thing) {
        for (const double seconds : {0.1, 0.5}) {
            game.TapLong(thing, seconds);
            game.Run(0.6);
        }
    };
    tapTwice(*game.Await<DragItem>().object);
    EXPECT_EQ(HandsShown(), 1) << "the lesson's";
    game.Get<Engine::Slider>("/Board/Bar").Set(0.185f);
    game.Run(1);
    EXPECT_EQ(HandsShown(), 0);
    tapTwice(*game.Offered()->object);
    EXPECT_EQ(HandsShown(), 1);
    game.HandOver(hand);
    EXPECT_FALSE(game.Offered());
}

TEST(Gymnastics, WhoFollowsTheHandSoonSeesItAgain) {
    Arena game;
    for (const char* lesson : {"/Lessons/Item", "/Lessons/Tap", "/Lessons/Swipe"})
        game.Get<Game::Tutorial::TutorialBase>(lesson).Finish();
    const auto& shown = game.Get<Game::Tutorial::IdleHint>("/Lessons").Shown();
    ASSERT_TRUE(game.RunUntil([&] { return bool(shown.point); }, 8));
    for (int times = 0; times < 5; ++times) {
        const Spot from(*shown.point->object);
        shown.to ? game.Drag(from, *shown.to->object) : game.Tap(from);
        ASSERT_TRUE(game.RunUntil([&] { return bool(shown.point); }, 3)) << times;
    }
}

TEST_F(GymnasticsExercise, LeftWithATapOpenItPaysAndSaysNothing) {
    game.Await<ClickItem>();
    game.Run(1.5);
    game.Touch("/Frame/Exit/Safe/Back");
    EXPECT_FALSE(game.RunUntil(HearsAMiss, 2));
    EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
    EXPECT_EQ(Diamonds(), 0);
}

TEST(Gymnastics, TheEntranceLeadsToTheArena) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    EXPECT_TRUE(club.EnterGame("/Zones/Gymnastics/Entrance", "Gymnastics"));
}
