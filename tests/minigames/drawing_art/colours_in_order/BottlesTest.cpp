#include "BottlesPlayer.h"

#include "EndPanel.h"
#include "RealClub.h"
#include "engine/device/Screen.h"
#include "engine/draw/SpriteRenderer.h"
#include "framework/audio/AudioControllerBase.h"

using namespace ColorsInOrder;
using Location::RealClub;

namespace {

bool ShowsHints() { return BottlesOn(1)[0]->GetBelow<Engine::TextRenderer>()->style.color.a > 0; }

void ExpectAllInTheirSlots(int floor) {
    int slot = 0;
    for (const auto& bottle : BottlesOn(floor))
        EXPECT_LT((bottle->Position() - Slot(floor, slot++).transform->Position()).Length(), 0.001);
}

TEST(PaintBottles, AreReachedFromTheGridAndSortedEitherWayForNoReward) {
    Play game({.scene = "ColorsInOrder2", .store = {{"ResourceCount-Diamonds", 5}}});
    for (const char* scene : {"ColorsInOrder", "ColorsInOrder2", "ColorsInOrder"}) {
        game.Touch("OtherGame");
        ASSERT_TRUE(game.RunUntilScene(scene));
        game.Run(1.2); // a second tap is not meant for the way back
    }
    Hand hand = Hand::Clumsy(game, 2);
    for (int floor = 1; floor <= 3; ++floor) Sort(game, hand, floor, floor != 2);
    ASSERT_TRUE(game.RunUntil(Engine::HasEndPanel));
    EXPECT_EQ(game.Get<Engine::Image>("/ColorsInOrderWinPanel/Card/Medal/Sign").sprite,
              Resources::Load<Engine::Sprite>("end_panel/signs/bottles"));
    game.Run(Engine::untilTreasure);
    game.Touch("Continue");
    ASSERT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_EQ(RealClub::Diamonds(), 5);
}

TEST(PaintBottles, WhoDragsOnlyWhatTheHandDragsSortsThemAllAndHearsWhatToDo) {
    using Game::Tutorial::IdleHint;
    for (const auto& [seed, beginsInOrder] : {std::pair{7, false}, {122, true}}) {
        Play game({.scene = "ColorsInOrder", .seed = seed});
        EXPECT_TRUE(KOZ::AudioControllerBase::IsSoundPlaying("variduv_69"));
        ASSERT_EQ(BottlesOrderChecker::CheckList(BottlesOn(1)), beginsInOrder) << "it takes another seed";
        const IdleHint& hint = game.Get<IdleHint>("/Game");
        for (int drags = 0; drags < 18 && !Engine::HasEndPanel(); ++drags) {
            if (!game.RunUntil([&] { return bool(hint.Shown().point); }, 5)) break;
            const Spot slot = *hint.Shown().to->object;
            game.Drag(*hint.Shown().point->object, slot);
        }
        EXPECT_TRUE(game.RunUntil(Engine::HasEndPanel, 3)) << seed;
    }
}

TEST(PaintBottles, WhoFollowsTheHandASecondTimeHardlyWaitsForItAnyMore) {
    Play game({.scene = "ColorsInOrder", .seed = 0});
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Game");
    Hand hand = Hand::Clumsy(game, 0);
    game.Run(untilRest);
    for (const auto& [least, most] : {std::pair(0., 4.), {3., 4.}, {1., 2.}, {1., 2.}}) {
        const double before = game.Played();
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, most));
        EXPECT_GE(game.Played() - before, least) << "who pauses once wants to find out herself";
        hand.Drag(*hint.Shown().point->object, *hint.Shown().to->object);
    }
}

TEST(PaintBottles, WhoOnlyTapsThemIsSoonShownToDrag) {
    Play game({.scene = "ColorsInOrder"});
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Game");
    game.Run(untilRest);
    for (int tap = 0; tap < 2; ++tap) game.Tap(Slot(1, 0)); // one wish
    game.Run(1.5);
    EXPECT_FALSE(hint.Shown().point);
    game.Tap(Slot(1, 1));
    game.Run(0.1);
    ASSERT_TRUE(hint.Shown().to);
    game.Tap(Slot(1, 2));
    game.Run(0.1);
    EXPECT_TRUE(hint.Shown().to) << "and it stays until she drags one";
    game.Drag(Slot(1, 0), Slot(1, 1));
    EXPECT_FALSE(hint.Shown().point);
}

TEST(PaintBottles, ASmallChildsLongTapsCountLikeShortOnes) {
    Play game({.scene = "ColorsInOrder"});
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Game");
    game.Run(untilRest);
    for (int tap = 0; tap < 3; ++tap) {
        EXPECT_EQ(bool(hint.Shown().to), tap == 2);
        game.TapLong(Slot(1, 0), 0.4);
        game.Run(0.8);
    }
    EXPECT_TRUE(hint.Shown().to) << "it stays until she drags one";
}

TEST(PaintBottles, AFinishedRowStaysInViewForASecond) {
    Play game({.scene = "ColorsInOrder"});
    Hand hand(game);
    Sort(game, hand, 1, true);
    game.Run(0.4); // since the last drop
    const Vec3 row = Shelf(1).transform->Position();
    const float above = Engine::Camera::Main()->WorldToScreen(row).y;
    EXPECT_GT(above, 200);
}

TEST(PaintBottles, OfAFloorAreAllInViewAndNoneOfTheNextAlsoOnNearlySquareScreens) {
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {1088, 906}, {1076, 1038}}) {
        SCOPED_TRACE(Text(width, " x ", height));
        Engine::Screen::Resize(width, height);
        Play game({.scene = "ColorsInOrder"});
        Hand hand(game);
        for (int floor = 1; floor <= 3; ++floor) {
            game.Run(untilRest);
            const Engine::Camera& camera = *Engine::Camera::Main();
            const Vec2 middle = camera.transform->Position(), corner = camera.Size() / 2;
            const Rect view = Rect::Between(middle - corner, middle + corner);
            for (int other = 1; other <= 3; ++other)
                for (const auto& bottle : BottlesOn(other)) {
                    const Object& glassPart = *bottle->object->Find("Glass");
                    const Rect glass = glassPart.Get<Engine::SpriteRenderer>()->Bounds();
                    EXPECT_EQ(view.Contains(glass.Min()) && view.Contains(glass.Max()), other == floor);
                    EXPECT_EQ(view.Overlaps(glass), other == floor);
                }
            Sort(game, hand, floor, true);
        }
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(PaintBottles, MakeRoomAndShowTheirNumbersAfterTheThirdMistake) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    const auto drag = [&](int from, Spot to) {
        game.Drag(Slot(1, from), to);
        game.Run(0.6);
        ExpectAllInTheirSlots(1);
    };
    drag(0, Slot(1, 2));
    EXPECT_EQ(Numbers(1), std::vector({was[1], was[2], was[0], was[3], was[4]}));
    drag(2, Slot(1, 0));
    drag(0, {640, 715}); // beside the shelf, which is no mistake
    EXPECT_EQ(Numbers(1), was);
    EXPECT_FALSE(ShowsHints());

    drag(0, Spot(Slot(1, 0)).screen + Vec2(0, 40));
    EXPECT_TRUE(ShowsHints());
    game.Run(2.5);
    EXPECT_FALSE(ShowsHints());
}

TEST(PaintBottles, TheColourAboveWhichOneWouldStandIsMarked) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const Object& mark = *Shelf(1).Find("Mark");
    const auto bottle = BottlesOn(1)[0];
    game.Press(Slot(1, 0));
    for (const int slot : {1, 3}) {
        game.Move(Spot(Slot(1, slot)).screen + Vec2(30, 40));
        game.Frame();
        EXPECT_EQ(mark.transform->Position(), Slot(1, slot).transform->Position());
    }
    game.Move({640, 715}); // beside the shelf
    game.Frame();
    EXPECT_FALSE(mark.IsActive());
    game.Move(Slot(1, 3));
    game.Release();
    game.Run(1);
    EXPECT_EQ(BottlesOn(1)[3], bottle);
    EXPECT_FALSE(mark.IsActive());
}

TEST(PaintBottles, ASecondFingerTakesNone) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Press(Slot(1, 1));
    game.Move(Slot(1, 0));
    game.Drag(Slot(1, 4), Slot(1, 2), 2);
    EXPECT_EQ(Numbers(1), was);
    game.Release();
    game.Run(1);
    EXPECT_EQ(Numbers(1), std::vector({was[1], was[0], was[2], was[3], was[4]}));
    ExpectAllInTheirSlots(1);
}

TEST(PaintBottles, WhoStopsToThinkKeepsHersWhateverAnotherFingerDoes) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Press(Slot(1, 0));
    game.Move(Spot(Slot(1, 1)).screen + Vec2(30, 40));
    game.Run(1);
    game.Tap({640, 715}, 2);
    game.Drag(Slot(1, 3), Slot(1, 4), 2);
    game.Move(Slot(1, 1));
    game.Release();
    game.Run(1);
    EXPECT_EQ(Numbers(1), std::vector({was[1], was[0], was[2], was[3], was[4]}));
}

TEST(PaintBottles, AThumbThatHasPulledAtOneAndLiesStillLetsTheOtherHandSort) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Press(Slot(1, 0), 2);
    game.Move(Spot(Slot(1, 0)).screen + Vec2(0, 20), 2);
    game.Run(0.6);
    game.Drag(Slot(1, 3), Slot(1, 4));
    game.Run(1);
    EXPECT_EQ(Numbers(1), std::vector({was[0], was[1], was[2], was[4], was[3]}));
    ExpectAllInTheirSlots(1);
}

TEST(PaintBottles, LeavingWithOneInTheHandDoesNotSpoilTheNextVisit) {
    Play game({.scene = "ColorsInOrder"});
    game.Run(untilRest);
    game.Press(Slot(1, 1), 2);
    game.Move(Slot(1, 0), 2);
    for (const char* scene : {"ColorsInOrder2", "ColorsInOrder"}) {
        game.Touch("OtherGame");
        ASSERT_TRUE(game.RunUntilScene(scene));
        game.Run(1.2); // a second tap is not meant for the way back
    }
    game.Run(untilRest);
    const std::vector<int> was = Numbers(1);
    game.Drag(Slot(1, 3), Slot(1, 4));
    EXPECT_EQ(Numbers(1), std::vector({was[0], was[1], was[2], was[4], was[3]}));
}

} // namespace
