#include "Diamonds.h"
#include "EndPanel.h"
#include "Painter.h"
#include "RealClub.h"
#include "TemporaryFolder.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/physics/Physics.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

namespace Game::DrawClub::NumbersPainting {

namespace {

using Engine::Diamonds, Engine::diamondsKey;

} // namespace

TEST(NumbersPainting, IsEnteredFromTheClubAndLeadsBack) {
    Location::RealClub club(LocationType::DRAW_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Workshop/Entrance", gallery));
    club.Touch("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(club.RunUntilBack());
}

TEST(NumbersPainting, TheLessonLeadsThroughItsPictureAndComesOnce) {
    Play game({.scene = gallery, .store = {{diamondsKey, 0}}});
    Painter child(game);
    const auto& sheets = game["/Gallery/Pictures/Content"].Children();
    ASSERT_EQ(sheets.size(), 1u + PictureCount())
        << "as totalNumber in content/scenes/" << gallery << ".json";
    EXPECT_TRUE(IsHandAt(Engine::Spot(*sheets[0]).screen));
    game.Tap(*sheets[1]);
    EXPECT_FALSE(game.RunUntilScene(studio, 2));

    ASSERT_TRUE(child.Open());
    child.Choose(0);
    child.PaintOne();
    ASSERT_TRUE(child.Back());
    EXPECT_FALSE(PictureDataService::IsContainData(-1));

    ASSERT_TRUE(child.Open());
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(0)).screen));
    child.Choose(1);
    EXPECT_EQ(child.Number(), noNumber);
    child.Choose(0);
    EXPECT_TRUE(IsHandAt(Painter::LabelOf(*child.White(0))));
    while (child.White(0) && game.Played() < 60) child.PaintOne();
    EXPECT_TRUE(IsHandAt(Engine::Spot("/UI/Boosters/Panel/Lamp").screen));
    child.Use("Lamp");
    game.Run(1);
    EXPECT_TRUE(IsHandAt(Painter::LabelOf(*child.White(1))));
    EXPECT_TRUE(child.View().InputsEnabled);
    EXPECT_TRUE(game["/UI/Safe/WholePicture/Face"].IsShown());
    child.PaintOne();
    EXPECT_TRUE(TutorialInfo::IsCompleted());

    game.Run(1);
    const auto next = child.White(2)->text->transform;
    for (const Vec2 other : {Engine::Spot(child.Colour(4)).screen, Painter::LabelOf(*child.White(4))}) {
        EXPECT_FALSE(IsHandAt(Painter::LabelOf(*child.White(2))));
        game.Tap(other);
        EXPECT_TRUE(game.RunUntil([&] { return next->Scale().x > 1.1f; }, 0.3)) << "she can't choose yet";
        game.Run(0.6);
    }
    EXPECT_TRUE(IsHandAt(Painter::LabelOf(*child.White(2))));

    game.Run(0.3);
    child.PaintAllBut();
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_FALSE(PictureDataService::IsContainData(-1));
    game.Run(3);
    ASSERT_TRUE(DoubleRewardAndLeave(game, gallery));
    EXPECT_EQ(Diamonds(), 60);
    EXPECT_EQ(game["/Gallery/Pictures/Content"].Children().size(), size_t(PictureCount()));
}

TEST(NumbersPainting, WhoTouchesSomethingElseInTheLessonIsShownAndToldWhatIsWanted) {
    StaticData::PuzzleID = tutorialPuzzleID;
    Play game({.scene = studio});
    Painter child(game);
    const auto missTwice = [&](const Transform& wanted, const char* line) {
        const auto isSaid = [&] {
            return KOZ::AudioController::IsSoundPlaying(line, KOZ::StreamGroup::VOICE);
        };
        EXPECT_TRUE(game.RunUntil([&] { return !isSaid(); }));
        game.Run(1); // the button has grown
        const float size = wanted.Scale().x;
        for (const bool isSecond : {false, true}) {
            game.Tap({640, 450}); // on the flower
            EXPECT_TRUE(game.RunUntil([&] { return wanted.Scale().x > size * 1.1f; }, 0.3)) << line;
            EXPECT_EQ(isSaid(), isSecond) << line;
            game.Run(0.6);
        }
        EXPECT_FLOAT_EQ(wanted.Scale().x, size);
    };
    const auto& checks = game["/Highlight"];
    missTwice(*child.Colour(0).transform, "variduv_59");
    child.Choose(0);
    EXPECT_TRUE(checks.IsShown());
    missTwice(*child.White(0)->text->transform, "variduv_60");
    child.PaintOne();
    EXPECT_FALSE(checks.IsShown()) << "only the lamp can be used";
    missTwice(*game["/UI/Boosters/Panel/Lamp"].transform, "variduv_61");
    child.Use("Lamp");
    EXPECT_TRUE(checks.IsShown());
}

TEST(NumbersPainting, TheLessonsLastHandIsSeenWithAndWithoutALamp) {
    for (const int lamps : {3, 0}) {
        StaticData::PuzzleID = tutorialPuzzleID;
        Play game({.scene = studio, .store = {{"NumbersPainting_Booster_Count_Lamp", lamps}}});
        Painter child(game);
        child.Choose(0);
        while (child.White(0) && game.Played() < 60) child.PaintOne();
        child.Use("Lamp");
        game.Run(1);
        ASSERT_TRUE(IsHandAt(Painter::LabelOf(*child.White(1))));
        const float view = child.View().CurrentOrtho();
        EXPECT_FLOAT_EQ(view, lamps > 0 ? 3.5f : 7) << "the hill is large";
        for (const auto& hand : World::FindAll<KOZ_Tutorials::Finger>())
            if (hand->IsShown()) EXPECT_NEAR(hand->transform->Scale().y / view, 0.5f / 7, 1e-3f);
    }
}

TEST(NumbersPainting, WhoDoesNothingIsShownAPictureAColourAndWhereItGoes) {
    Play game(AfterLesson());
    Painter child(game);
    game.Run(6);
    EXPECT_TRUE(IsHandAt(Engine::Spot(*game["/Gallery/Pictures/Content"].Children()[0]).screen));
    ASSERT_TRUE(child.Open());
    game.Run(6);
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(0)).screen));
    child.Choose(2);
    game.Run(6);
    EXPECT_TRUE(IsHandAt(Painter::LabelOf(*child.White(2))));
}

TEST(NumbersPainting, TheHandInTheGalleryLeadsToAPictureThatIsNotFinished) {
    for (const size_t finished : {0, 1, 7, 9}) {
        decltype(Engine::Opening::store) store;
        for (size_t id = 0; id < finished; ++id)
            store.emplace_back(Text("VUB_NumberColoring_IsCompleted_", id), 1);
        Play game(AfterLesson(store));
        game.Run(8);
        const auto& sheets = game["/Gallery/Pictures/Content"].Children();
        const Vec2 next = Engine::Spot(*sheets[finished]).screen;
        EXPECT_TRUE(next.x > 0 && next.x < float(Engine::Screen::width)) << finished;
        EXPECT_TRUE(IsHandAt(next)) << finished;
    }
}

TEST(NumbersPainting, AfterTwoPicturesOfAVisitTheHandLeadsOut) {
    Location::RealClub club(LocationType::DRAW_CLUB, {.store = {{"NumbersPainting_Tutorial", 1}}});
    ASSERT_TRUE(club.EnterGame("/Zones/Workshop/Entrance", gallery));
    Painter child(club);
    const auto isHandAtSheet = [&](size_t place) {
        club.Run(6);
        return IsHandAt(Engine::Spot(*club["/Gallery/Pictures/Content"].Children().at(place)).screen);
    };
    for (const size_t place : {0, 1}) {
        EXPECT_TRUE(isHandAtSheet(place));
        ASSERT_TRUE(child.Open(place));
        child.Choose(0);
        child.PaintAllBut();
        club.Run(3);
        ASSERT_TRUE(DoubleRewardAndLeave(club, gallery));
    }
    club.Run(6);
    const Engine::Spot arrow("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(IsHandAt(arrow.screen));
    club.Tap(arrow);
    ASSERT_TRUE(club.RunUntilBack());
    ASSERT_TRUE(club.EnterGame("/Zones/Workshop/Entrance", gallery));
    EXPECT_TRUE(isHandAtSheet(2)) << "another visit";
}

TEST(NumbersPainting, AfterALongVisitOnePictureIsEnough) {
    Location::RealClub club(LocationType::DRAW_CLUB, {.store = {{"NumbersPainting_Tutorial", 1}}});
    club.Run(130);
    for (const double thinks : {0., 120.}) {
        ASSERT_TRUE(club.EnterGame("/Zones/Workshop/Entrance", gallery));
        Painter child(club);
        ASSERT_TRUE(child.Open(thinks > 0));
        club.Run(thinks);
        child.Choose(0);
        child.PaintAllBut();
        club.Run(3);
        ASSERT_TRUE(DoubleRewardAndLeave(club, gallery));
        club.Run(6);
        const Engine::Spot arrow("/Frame/Exit/Safe/Back");
        EXPECT_EQ(IsHandAt(arrow.screen), thinks > 0) << thinks;
        club.Tap(arrow);
        ASSERT_TRUE(club.RunUntilBack());
    }
}

TEST(NumbersPainting, OnceAllAreFinishedTheHandLeadsOutAlsoOfOneThatSheOpens) {
    decltype(Engine::Opening::store) store;
    for (int id = 0; id < PictureCount(); ++id)
        store.emplace_back(Text("VUB_NumberColoring_IsCompleted_", id), 1);
    store.emplace_back("VUB_NumberColoring_Layers_3", "");
    Play game(AfterLesson(store));
    Painter child(game);
    ASSERT_TRUE(child.Open(3));
    game.Run(6);
    const Engine::Spot tick("/UI/Finished/Keep");
    ASSERT_TRUE(IsHandAt(tick.screen));
    game.Tap(tick);
    ASSERT_TRUE(game.RunUntilScene(gallery));
    game.Run(6);
    const Engine::Spot arrow("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(IsHandAt(arrow.screen));
    game.Tap(arrow);
    EXPECT_TRUE(game.RunUntilScene("DrawClubLocation"));
}

TEST(NumbersPainting, TheGalleryOpensWhereThePictureHangsThatShePaintedLast) {
    Play game(AfterLesson());
    Painter child(game);
    for (const size_t place : {7, 9, 0, 4}) {
        ASSERT_TRUE(child.Open(place)) << place;
        ASSERT_TRUE(child.Back()) << place;
        const float x = Engine::Spot(*game["/Gallery/Pictures/Content"].Children()[place]).screen.x;
        EXPECT_TRUE(x > 130 && x < 1150) << place << " hangs at " << x;
    }
}

TEST(NumbersPainting, AFinishedPictureIsPaidOnceAndCanBeBegunAnew) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open(4));
    ASSERT_EQ(StaticData::PuzzleID, 4);
    child.Choose(0);
    child.PaintAllBut();
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_TRUE(PictureDataService::GetCompletedState(4));

    const auto tinted = [&] {
        return std::ranges::count_if(child.Picture().PuzzleParts, [](const auto& part) {
            return part->sublayerParts[0]->spriteRenderer->tint == part->sublayerParts[0]->colorOfSublayer;
        });
    };
    game.Run(0.45);
    EXPECT_EQ(tinted(), child.Coloured()) << "she sees what she has made";
    game.Run(1.05);
    EXPECT_NEAR(double(tinted()), child.Coloured() / 2, 3) << "half way through the replay";
    game.Run(1.05);
    EXPECT_EQ(tinted(), child.Coloured());
    ASSERT_TRUE(child.Back());

    ASSERT_TRUE(child.Open(4));
    game.Run(4);
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_FALSE(game["/UI/Boosters"].IsShown());
    for (const auto& [answer, pause] : {std::pair("Keep", 0.15), {"Keep", 0.6}, {"Again", 1.}}) {
        const Vec2 upperEdge = game.InView("/UI/Finished/Again").screen + Vec2(0, 38);
        for (int tap = 0; tap < 3; ++tap) {
            game.Tap(upperEdge); // where an answer will be
            game.Run(pause);
        }
        game.Run(3);
        EXPECT_TRUE(PictureDataService::IsContainData(4)) << "she is asked first";
        game.Touch(Text("/UI/Question/Box/", answer));
        game.Run(1);
    }
    game.Run(2);
    EXPECT_FALSE(PictureDataService::IsContainData(4));
    EXPECT_EQ(child.Coloured(), 0);
}

TEST(NumbersPainting, OfTwoPicturesTappedInAHurryTheFirstOpens) {
    Play game(AfterLesson());
    const auto& sheets = game["/Gallery/Pictures/Content"].Children();
    game.Tap(*sheets[1]);
    game.Tap(*sheets[2]);
    ASSERT_TRUE(game.RunUntilScene(studio));
    EXPECT_EQ(StaticData::PuzzleID, 1);
}

TEST(NumbersPainting, OnlyAStillPressOnTheChosenNumberColours) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const Vec2 label = Painter::LabelOf(*child.White(0));
    game.Tap(label);
    child.Choose(1);
    game.Tap(label);
    child.Choose(0);
    EXPECT_TRUE(child.White(0)->sublayerParts[0]->IsOutlineModeEnabled());
    EXPECT_FALSE(child.White(1)->sublayerParts[0]->IsOutlineModeEnabled());
    game.Press(label);
    game.Run(2); // she only lies there
    game.Release();
    game.Drag(label + Vec2(41, 0), label);
    game.Press(label);
    for (int frame = 1; frame <= 40; ++frame) // there and back
        game.Move(label + Vec2(100 * std::sin(float(frame) / 40 * std::numbers::pi_v<float>), 0));
    game.Release();
    for (const double before : {0.1, 0.8}) { // a pinch, and a thumb that holds the tablet
        game.Press(label);
        game.Run(before);
        game.Press({200, 400}, 2);
        game.Move({240, 400}, 2);
        game.Run(0.5);
        game.Release(2);
        game.Release();
        game.Run(0.1);
    }
    EXPECT_EQ(child.Coloured(), 0);
    game.Press(label);
    game.Run(1.3);
    game.Release();
    EXPECT_EQ(child.Coloured(), 1) << "small children press long";
}

// On a phone the picture is so dense that her finger slips by a hundred pixels.
TEST(NumbersPainting, AFingerThatSlipsColoursWhatItCameDownOn) {
    Engine::Display::Resize(2532, 1170);
    const float usual = std::exchange(Engine::Screen::pixelsPerMillimetre, 18.9f);
    struct {
        const char* what;
        float millimetres;
        double seconds;
        bool isClose, isPinch, colours;
    } touches[] = {
        {"a slip", 6, 0.2, false, false, true},
        {"a jolt", 6, 0.05, false, false, true},
        {"too far", 9, 0.2, false, false, false},
        {"a slip from close by", 6, 0.2, true, false, true},
        {"pulls the picture", 6, 0.05, true, false, false},
        {"a pinch", 6, 0.2, false, true, false},
    };
    for (const auto& touch : touches) {
        SCOPED_TRACE(touch.what);
        StaticData::PuzzleID = 3;
        Play game({.scene = studio, .store = {{"NumbersPainting_Tutorial", 1}}});
        Painter child(game);
        child.Choose(0);
        const auto meant = child.White(0);
        if (touch.isClose) child.ComeCloser(Painter::LabelOf(*meant), 5);
        const Vec2 from = Painter::LabelOf(*meant), other = from - Vec2(300, 0),
                   way = Vec2(0.8f, -0.6f) * touch.millimetres * Engine::Screen::pixelsPerMillimetre;
        if (touch.isPinch) game.Press(other, 2);
        game.Press(from);
        const int frames = int(std::round(touch.seconds * game.StepsPerSecond()));
        for (int frame = 1; frame <= frames; ++frame) {
            const Vec2 moved = way * (float(frame) / float(frames));
            Engine::Fingers::Move(2, other - moved);
            game.Move(from + moved);
        }
        game.Release(2);
        game.Release();
        EXPECT_EQ(meant->isColoured, touch.colours);
        EXPECT_EQ(child.Coloured(), int(touch.colours));
    }
    Engine::Screen::pixelsPerMillimetre = usual;
    Engine::Display::Resize(1280, 720);
}

// Two children, each with a finger.
TEST(NumbersPainting, EachFingerThatPressesColoursAndThePictureStays) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    child.Choose(1);
    std::vector<Vec2> regions;
    for (const auto& part : child.Picture().PuzzleParts)
        if (part->ID() == 1) regions.push_back(Painter::LabelOf(*part));
    const float view = child.View().CurrentOrtho();
    game.Press(regions.at(0));
    game.Run(0.3);
    game.TapLong(regions.at(1), 0.45, {1, 0}, 2);
    EXPECT_EQ(child.Coloured(), 1);
    game.Release();
    EXPECT_EQ(child.Coloured(), 2);
    EXPECT_NEAR(child.View().CurrentOrtho(), view, 0.01f * view);
}

TEST(NumbersPainting, AThumbThatIsSetAsideColoursNothing) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    child.Choose(0);
    game.Press(Painter::LabelOf(*child.White(0)), 5);
    game.Run(0.6);
    game.Tap(child.Colour(0));
    game.Release(5);
    EXPECT_EQ(child.Coloured(), 0);
}

TEST(NumbersPainting, APinchGoesAsFarAsItsFingersAlsoWhenOneKeepsStill) {
    const Vec2 still{500, 450}, from{560, 450}, to{740, 450}; // four times as far from each other
    for (const int steps : {5, 100}) {
        Play game(AfterLesson());
        Painter child(game);
        ASSERT_TRUE(child.Open());
        const float whole = child.View().CurrentOrtho();
        game.Press(still, 1);
        game.Press(from, 2);
        for (int step = 1; step <= steps; ++step)
            game.Move(Engine::Mix(from, to, float(step) / float(steps)), 2);
        EXPECT_NEAR(whole / child.View().CurrentOrtho(), 4, 0.01) << "in " << steps << " steps";
    }
}

TEST(NumbersPainting, WhoFollowsTheHandHardlyWaitsForIt) {
    StaticData::PuzzleID = 0;
    Play game({.scene = studio, .store = {{"NumbersPainting_Tutorial", 1}}});
    const auto hint = [] {
        for (const auto& one : World::FindAll<::Game::Tutorial::IdleHint>())
            if (one->Shown().point) return one;
        return Ref<::Game::Tutorial::IdleHint>();
    };
    Painter child(game);
    Engine::Hand hand = Engine::Hand::Clumsy(game, 1);
    while (!child.IsDone() && game.RunUntil([&] { return bool(hint()); }, 6))
        hand.Tap(*hint()->Shown().point->object);
    EXPECT_TRUE(child.IsDone());
    EXPECT_LT(game.Played(), 70);
}

TEST(NumbersPainting, WhoPaintsByHerselfHasTimeToLookForTheNextOne) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    child.Choose(0);
    for (int regions = 0; regions < 6; ++regions) {
        child.PaintOne();
        game.Run(0.5);
    }
    for (const size_t colour : {5u, 6u}) { // she changes her mind
        child.Choose(colour);
        game.Run(0.5);
    }
    const auto seesHand = [] { return bool(World::Find<KOZ_Tutorials::Finger>()); };
    game.Run(12);
    EXPECT_FALSE(seesHand());
    EXPECT_TRUE(game.RunUntil(seesHand, 4));
}

TEST(NumbersPainting, WhoOnlyChoosesColoursIsSoonShownWhatTheyAreFor) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    for (int choices = 0; choices < 8; ++choices) {
        child.Choose(choices % 3);
        game.Run(0.8);
    }
    EXPECT_TRUE(game.RunUntil([] { return bool(World::Find<KOZ_Tutorials::Finger>()); }, 6));
}

TEST(NumbersPainting, ATapOnANumberThatIsNotChosenShowsItsColour) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const Object& last = *game["/UI/Colors/View/Content"].Children().back();
    const float rightEnd = Engine::Spot("/UI/Colors/View").screen.x + 500;
    const float size = last.transform->Scale().x;
    ASSERT_GT(Engine::Spot(last).screen.x, rightEnd);

    game.Tap(Painter::LabelOf(*child.White(last.Get<ColorButton>()->ID())));
    game.Run(0.1);
    EXPECT_GT(last.transform->Scale().x, size);
    game.Run(0.9);
    EXPECT_LT(Engine::Spot(last).screen.x, rightEnd);
    EXPECT_FLOAT_EQ(last.transform->Scale().x, size);
    EXPECT_EQ(child.Number(), noNumber);
    EXPECT_EQ(child.Coloured(), 0);
}

TEST(NumbersPainting, WhoPaintsWithoutAColourIsShownItAtOnce) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const Vec2 button = Engine::Spot(child.Colour(2)).screen, region = Painter::LabelOf(*child.White(2));
    for (int tap = 0; tap < 2; ++tap) game.Tap(region); // one wish
    game.Run(0.1);
    EXPECT_FALSE(IsHandAt(button));
    game.Run(0.5);
    game.Tap(region);
    game.Run(0.1);
    EXPECT_TRUE(IsHandAt(button));
    child.Choose(2);
    game.Run(0.1);
    EXPECT_FALSE(IsHandAt(button));
}

TEST(NumbersPainting, WhoPullsAColourOntoThePictureIsShownToTapIt) {
    Play game(AfterLesson());
    Painter painter(game);
    ASSERT_TRUE(painter.Open());
    painter.Choose(0);
    const Object& wanted = painter.Colour(3);
    const auto pull = [&](Vec2 to) {
        game.Drag(wanted, to);
        game.Run(1);
    };
    for (int stroke = 0; stroke < 4; ++stroke)
        pull(Engine::Spot(wanted).screen + Vec2(stroke % 2 ? 400.f : -400.f, 90));
    EXPECT_FALSE(IsHandAt(Engine::Spot(wanted).screen)) << "she looks through the colours";
    for (int time = 0; time < 2; ++time) {
        EXPECT_FALSE(IsHandAt(Engine::Spot(wanted).screen));
        pull({640, 420});
    }
    EXPECT_TRUE(IsHandAt(Engine::Spot(wanted).screen));
    game.Tap(wanted);
    game.Run(1);
    EXPECT_FALSE(IsHandAt(Engine::Spot(wanted).screen));
}

TEST(NumbersPainting, TheColoursSlideOnlyForOneThatIsOutOfView) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    auto& list = game.Get<Engine::ScrollView>("/UI/Colors");
    game.Tap(Painter::LabelOf(*child.White(2)));
    game.Run(0.5);
    EXPECT_NEAR(list.HorizontalPosition(), 0, 1e-3f);

    list.SetHorizontalPosition(1);
    game.Run(6);
    EXPECT_NEAR(list.HorizontalPosition(), 0, 1e-3f) << "before the hand points to the first";
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(0)).screen));
}

TEST(NumbersPainting, AChosenColourIsNeverCutByTheEdgeOfItsList) {
    for (const auto& [size, atEdge, pause] :
         {std::tuple(Vec2(1280, 720), 9, 0.15), {Vec2(1280, 720), 9, 1}, {Vec2(1024, 768), 6, 0.6}}) {
        Engine::Screen::Resize(int(size.x), int(size.y));
        Play game(AfterLesson());
        Painter child(game);
        ASSERT_TRUE(child.Open());
        const Object& button = child.Colour(size_t(atEdge));
        const Vec2 finger = Engine::Spot(button).screen - Vec2(20, 0);
        for (int tap = 0; tap < 3; ++tap) {
            game.Tap(finger);
            game.Run(pause);
        }
        game.Run(1);
        EXPECT_EQ(child.Number(), atEdge) << "after taps each " << pause << " s";
        const auto shine = button.Find("Focus")->Get<Engine::Rectangle>()->WorldCorners(),
                   list = game.Get<Engine::Rectangle>("/UI/Colors/View").WorldCorners();
        EXPECT_GE(shine[0].x, list[0].x);
        EXPECT_LE(shine[2].x, list[2].x);
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(NumbersPainting, TheBoostersAreWholeOnANearlySquareScreen) {
    for (const Vec2 size : {Vec2(1092, 984), Vec2(1088, 906)}) {
        Engine::Screen::Resize(int(size.x), int(size.y));
        Play game(AfterLesson());
        ASSERT_TRUE(Painter(game).Open());
        const auto rightEdge = [&](const char* thing) {
            return game.Get<Engine::Rectangle>(thing).WorldCorners()[2].x;
        };
        EXPECT_LE(rightEdge("/UI/Boosters/Panel/Bomb/Badge"), rightEdge("/UI")) << size.y;
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(NumbersPainting, ARubbedRegionShimmers) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const auto& shimmer = game.Get<Engine::Particles>("/Shimmer");
    child.ComeCloser({640, 360}, 10);
    EXPECT_FALSE(shimmer.IsPlaying());
    game.Touch("/UI/Safe/WholePicture/Face");
    game.Run(0.5);
    const Vec2 region = Painter::LabelOf(*child.White(0));
    game.Drag(region - Vec2(60, 0), region);
    EXPECT_TRUE(shimmer.IsPlaying());
    EXPECT_EQ(child.Coloured(), 0);
}

TEST(NumbersPainting, OnTheFirstVisitOtherPicturesSwingAndTheHandTapsAnew) {
    Play game({.scene = gallery});
    const auto& sheets = game["/Gallery/Pictures/Content"].Children();
    game.Run(1);
    game.Tap(*sheets[2]);
    game.Run(0.1);
    EXPECT_NE(sheets[2]->Find("Sheet")->transform->LocalAngles().z, 0);
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("paper", KOZ::StreamGroup::FX));
    EXPECT_TRUE(IsHandAt(Engine::Spot(*sheets[0]).screen));
}

TEST(NumbersPainting, ThumbsAtBothEdgesOfALongPhoneTurnTheGalleryFromBelow) {
    const Vec2 size{2340, 1080};
    Engine::Screen::Resize(int(size.x), int(size.y));
    Play game(AfterLesson());
    game.Run(1);
    const Transform& pictures = *game["/Gallery/Pictures/Content"].transform;
    for (const auto& [from, to] : {std::pair(0.97f, 0.77f), {0.03f, 0.23f}}) {
        const float before = pictures.Position().x;
        game.Drag(size * Vec2(from, 0.2f), size * Vec2(to, 0.2f));
        game.Run(1);
        EXPECT_GT((pictures.Position().x - before) * (to - from), 0) << from;
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(NumbersPainting, NoPictureIsCutWhenTheGalleryComesToRest) {
    for (const Vec2 size : {Vec2(1280, 720), Vec2(1024, 768), Vec2(2340, 1080)}) {
        Engine::Screen::Resize(int(size.x), int(size.y));
        Play game(AfterLesson());
        game.Run(1);
        for (int push = 0; push < 3; ++push) {
            game.Drag(size * Vec2(0.7f, 0.6f), size * Vec2(0.45f, 0.6f));
            game.Run(3);
            for (const auto& sheet : game["/Gallery/Pictures/Content"].Children()) {
                const auto corners = sheet->Get<Engine::Rectangle>()->WorldCorners();
                const float left = Engine::Camera::Main()->WorldToScreen(corners[0]).x,
                            right = Engine::Camera::Main()->WorldToScreen(corners[2]).x;
                EXPECT_TRUE(right < 1 || left > size.x - 1 || (left > 0 && right < size.x))
                    << size.x << ": " << left << " to " << right;
            }
        }
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(NumbersPainting, TheDollsBelowTheGalleryLaughAtATapOnTheirHeadsAndKeepNoHandAway) {
    for (const Vec2 size : {Vec2(1280, 720), Vec2(1024, 768), Vec2(2340, 1080)}) {
        SCOPED_TRACE(size.x);
        Engine::Display::Resize(int(size.x), int(size.y));
        Play game(AfterLesson());
        Vec2 head;
        for (const char* doll : {"/Quay/Painter", "/Quay/Friend", "/Quay/Painter"}) {
            head = Engine::Camera::Main()->WorldToScreen(game[doll].transform->ToWorld({0, 4.5f}));
            game.Tap(head);
            EXPECT_EQ(game.Get<Engine::WorldSkeleton>(doll).Playing(), "joy_2") << doll;
            game.Run(2.5);
        }
        const auto first = [&] {
            return Engine::Spot(*game["/Gallery/Pictures/Content"].Children()[0]).screen;
        };
        const Vec2 before = first();
        EXPECT_TRUE(IsHandAt(before));
        game.Drag(Vec2(size.x * 0.6f, head.y), Vec2(size.x * 0.4f, head.y));
        game.Run(1);
        EXPECT_LT(first().x, before.x) << "it can still be pushed from below";
    }
    Engine::Display::Resize(1280, 720);
}

TEST(NumbersPainting, ProgressIsKeptHoweverSheLeaves) {
    const std::function<void(Play&)> ways[] = {
        [](Play& game) { game.Touch("/UI/Safe/Back"); },
        [](Play& game) {
            Engine::Keys::Press(Engine::Keys::back);
            game.Frame();
            Engine::Keys::Release(Engine::Keys::back);
        },
        [](Play&) { World::Pause(true); }, [](Play&) {}, // the program ends
    };
    for (const auto& leave : ways) {
        std::vector<std::string> names;
        {
            Play game(AfterLesson());
            Painter child(game);
            ASSERT_TRUE(child.Open());
            for (const int number : {2, 0}) {
                child.Choose(size_t(number));
                game.Run(0.1);
                names.push_back(child.White(number)->object->name);
                child.PaintOne();
            }
            leave(game);
        }
        EXPECT_EQ(PictureDataService::GetPaintedLayers(0), names);

        Play game({.scene = gallery, .keepsStore = true});
        Painter child(game);
        ASSERT_TRUE(child.Open());
        EXPECT_EQ(child.Coloured(), 2);
        for (const auto& part : child.Picture().PuzzleParts)
            EXPECT_NE(part->text->IsShown(), part->isColoured);
    }
}

TEST(NumbersPainting, APictureOpensAsItWasWhenTheProgramWasKilled) {
    const TemporaryFolder folder;
    Preferences::Open(folder / "played" / "store");
    int coloured = 0;
    {
        Engine::Opening opening = AfterLesson();
        opening.keepsStore = true;
        Play game(opening);
        Painter child(game);
        ASSERT_TRUE(child.Open());
        child.Choose(2);
        child.PaintOne();
        child.Use("Bucket");
        child.PaintOne(); // of the next number
        coloured = child.Coloured();
        std::filesystem::copy(folder / "played", folder / "killed");
    }
    Preferences::Open(folder / "killed" / "store");
    {
        Play game({.scene = gallery, .keepsStore = true});
        Painter child(game);
        ASSERT_TRUE(child.Open());
        EXPECT_GT(coloured, 2);
        EXPECT_EQ(child.Coloured(), coloured);
    }
    Preferences::Open();
}

TEST(NumbersPainting, APictureOfAnEarlierVersionOpensWithEachColourInItsPlace) {
    const std::pair<const char*, Vec2> regions[] = {
        {"Region_40", {-4.01f, -0.05f}}, {"Region_4", {3.56f, -0.6f}}, {"Region_22", {-2.32f, 3.93f}}};
    Play game(AfterLesson({{"VUB_NumberColoring_Layers_3", "Region_40\nRegion_4\nRegion_22"},
                           {"VUB_NumberColoring_IsCompleted_3", 0}}));
    Painter child(game);
    ASSERT_TRUE(child.Open(3));
    EXPECT_EQ(child.Coloured(), 3);
    for (const auto& [name, place] : regions) {
        const auto& region = *game[name].Get<PuzzlePart>();
        EXPECT_TRUE(region.isColoured);
        EXPECT_LT(Distance(Vec2(region.text->transform->Position()), place), 0.02f) << name;
    }
}

TEST(NumbersPainting, AClumsyHandFinishesEachPictureWithoutComingCloser) {
    for (int id = 0; id < PictureCount(); ++id) {
        SCOPED_TRACE(id);
        StaticData::PuzzleID = id;
        Play game({.scene = studio, .store = {{"NumbersPainting_Tutorial", 1}}, .seed = id});
        Painter child(game, id);
        child.Choose(0);
        child.PaintAllBut();
        ASSERT_TRUE(child.IsDone());
    }
}

TEST(NumbersPainting, DamagedValuesCostOnlyThemselves) {
    const std::string image = "VUB_NumberColoring_Image_0", layers = "VUB_NumberColoring_Layers_0",
                      lamps = "NumbersPainting_Booster_Count_Lamp";
    Play game(AfterLesson({{image, "%%"}, {layers, "no such region"}, {lamps, "many"}}));
    Painter child(game);
    ASSERT_TRUE(child.Open());
    for (const auto& key : {image, layers, lamps}) EXPECT_TRUE(Preferences::Has(key + ".damaged")) << key;
    EXPECT_FALSE(Preferences::Has(lamps)) << "so she has as many as at first";

    child.Choose(0);
    child.PaintAllBut();
    ASSERT_TRUE(child.Back());
    Preferences::SetString("VUB_NumberColoring_IsCompleted_0", "?");
    ASSERT_TRUE(child.Open());
    EXPECT_TRUE(game["/UI/Finished"].IsShown());
}

TEST(NumbersPainting, TheViewIsPinchedAndPushedWithinItsCorners) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const auto camera = Engine::Camera::Main();
    const Object& wholePicture = game["/UI/Safe/WholePicture/Face"];
    game.Drag({640, 400}, {400, 300});
    EXPECT_EQ(Vec2(camera->transform->Position()), Vec2());
    EXPECT_FALSE(wholePicture.IsShown());

    child.ComeCloser({640, 360}, 2);
    EXPECT_NEAR(camera->halfHeight, 3.5, 0.01);
    EXPECT_TRUE(wholePicture.IsShown());

    const Vec3 before = camera->transform->Position();
    game.Drag(child.Colour(0), {640, 400});
    EXPECT_EQ(camera->transform->Position(), before);
    for (int push = 0; push < 3; ++push) game.Drag({640, 600}, {640, 200});
    EXPECT_NEAR(camera->transform->Position().y, 3.5, 0.01);

    const auto turnWheel = [&](float notches) {
        for (int step = 0; step < 8; ++step) {
            Engine::Fingers::TurnWheel(notches);
            game.Frame();
        }
        game.Run(0.3);
    };
    turnWheel(-1);
    EXPECT_EQ(camera->halfHeight, 7);
    EXPECT_EQ(Vec2(camera->transform->Position()), Vec2());
    turnWheel(0.1f);
    EXPECT_NEAR(camera->halfHeight, 6.5, 0.1) << "a touchpad turns it by less than a notch";

    const Vec2 mouse{420, 620}, under = camera->ScreenToWorld(mouse);
    Engine::Fingers::SetMousePosition(mouse);
    turnWheel(1);
    EXPECT_LT(camera->halfHeight, 3.5);
    EXPECT_LT(Distance(Vec2(camera->ScreenToWorld(mouse)), under), 0.01);
    for (int turns = 0; turns < 5; ++turns) turnWheel(1);
    EXPECT_FLOAT_EQ(camera->halfHeight, 0.1f);

    game.Touch("/UI/Safe/WholePicture/Face");
    game.Run(0.3);
    EXPECT_EQ(child.White(0)->text->transform->Scale().y, 1) << "the numbers have their size again";
    Engine::Fingers::SetMousePosition(Engine::Spot(child.Colour(0)).screen);
    turnWheel(1);
    EXPECT_EQ(camera->halfHeight, 7) << "it turns the row of colours";
}

TEST(NumbersPainting, TheViewNeverLeavesThePicture) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const auto isBeforeRegion = [] {
        return std::ranges::any_of(Engine::Physics::At(Engine::Camera::Main()->transform->Position()),
                                   [](const auto& hit) { return bool(hit->template Get<SublayerPart>()); });
    };
    child.ComeCloser({250, 300}, 10); // on the paving beside it
    EXPECT_TRUE(isBeforeRegion());
    for (int push = 0; push < 8; ++push) game.Drag({400, 300}, {800, 600});
    EXPECT_TRUE(isBeforeRegion()) << "in the corner";
}

TEST(NumbersPainting, HoweverCloseSheComesALineIsLeftInView) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const auto isPlain = [] {
        std::set<const void*> shapes; // an eye lies in none
        for (int x = 0; x <= 16; ++x)
            for (int y = 2; y <= 9; ++y) { // above the colours
                const Vec2 point = Engine::Camera::Main()->ScreenToWorld(Vec2(float(x), float(y)) * 80);
                const auto hits = Engine::Physics::At(point);
                shapes.insert(hits.empty() ? nullptr : hits.front().Get());
            }
        return shapes.size() == 1;
    };
    for (const Vec2 place : {Vec2(640, 370), Vec2(735, 490)}) { // the whale, the sky
        for (int pinch = 0; pinch < 4; ++pinch) child.ComeCloser(place, 2.5f);
        game.Run(0.5);
        EXPECT_LT(child.View().CurrentOrtho(), 2.5f);
        EXPECT_FALSE(isPlain()) << place.x;
        game.Touch("/UI/Safe/WholePicture/Face");
        game.Run(0.5);
    }
}

TEST(NumbersPainting, WhoSeesNoNumberIsShownTheWayToTheWholePictureAndNoColour) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    Engine::Fingers::SetMousePosition({640, 450});
    for (int notch = 0; notch < 50; ++notch) {
        Engine::Fingers::TurnWheel(1);
        game.Frame();
    }
    game.Run(6);
    EXPECT_TRUE(IsHandAt(Engine::Spot("/UI/Safe/WholePicture/Face").screen));
}

TEST(NumbersPainting, TheHandIsAsLargeFromCloseBy) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    const auto handSize = [&] {
        for (const auto& hand : World::FindAll<KOZ_Tutorials::Finger>())
            if (hand->IsShown()) return hand->transform->WorldScale().y / child.View().CurrentOrtho();
        return 0.f;
    };
    game.Run(6);
    const float size = handSize();
    ASSERT_GT(size, 0);
    child.ComeCloser({640, 400}, 5);
    game.Run(6);
    EXPECT_NEAR(handSize(), size, 1e-3f);
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(0)).screen));
}

TEST(NumbersPainting, WhoSeesNoRegionOfHerColourIsShownTheWayToTheWholePicture) {
    Play game(AfterLesson());
    Painter child(game);
    ASSERT_TRUE(child.Open());
    child.Choose(2);
    const auto own = [&] { return Painter::LabelOf(*child.White(2)); };
    child.ComeCloser(own(), 5);
    game.Run(6);
    EXPECT_TRUE(IsHandAt(own()));

    const Object& wholePicture = game["/UI/Safe/WholePicture/Face"];
    game.Tap(wholePicture);
    game.Run(0.5);
    child.ComeCloser({830, 630}, 10); // the sun
    game.Run(6);
    EXPECT_TRUE(IsHandAt(Engine::Spot(wholePicture).screen));
    game.Tap(wholePicture);
    game.Run(6);
    EXPECT_TRUE(IsHandAt(own()));
}

TEST(NumbersPainting, AButtonShowsEachColourOfItsNumber) {
    Play game;
    const auto button = Copy(*Resources::Load<ColorButton>("NumbersPainting/ColorButton"));
    const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1}, green{0, 1, 0, 1};
    button->Initialize({4, {red, blue, green}, 12, 3});
    EXPECT_EQ(game.Get<Engine::Label>("Number").text, "5");
    EXPECT_EQ(game.Get<Engine::Image>("Progress").FillAmount(), 0.25f);
    const auto stripes = game["Stripes"].GetAllBelow<Engine::Image>();
    ASSERT_EQ(stripes.size(), 2u);
    EXPECT_EQ(stripes[0]->color, green);
    EXPECT_EQ(stripes[0]->FillAmount(), 0.5f);
    EXPECT_EQ(stripes[1]->color, blue);
    EXPECT_EQ(stripes[1]->FillAmount(), 0.25f);
}

} // namespace Game::DrawClub::NumbersPainting
