#include "Director.h"

using Engine::Play;
namespace Preferences = Engine::Preferences;

namespace RurerEdar::MusicVideo {

TEST(MusicVideoLesson, IsPlayedThroughWhateverElseIsTapped) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    game.Run(1.5);
    director.Tap("/Stories/New");
    EXPECT_TRUE(Preferences::Has(createLessonKey));
    for (int step = 0; step <= Lesson::clear; ++step) {
        ASSERT_EQ(director.LessonStep(), step);
        const bool isDueAmongThem = // record and clear have one place
            step == Lesson::record || step == Lesson::finishRecording || step == Lesson::clear;
        // before the shade is there to catch them
        for (const char* stray : {"/Catalogue/Tabs/Other", "/Playback/Buttons/Clear",
                                  "/Playback/Buttons/Rewind", "/Controls/Stop", "/Lesson/Goal"})
            if (!isDueAmongThem) game.Tap(stray);
        game.Run(1.7);
        ASSERT_EQ(director.LessonStep(), step);
        director.DoLessonStep(step);
    }
    EXPECT_TRUE(Preferences::Has(lessonKey));
    EXPECT_FALSE(Preferences::Has("DanceVideos"));

    director.Tap("/Catalogue/Tabs/Dolls");
    director.Place("Vera", "MiddleDoll/Middle");
    EXPECT_TRUE(World::FindObject("/Vera"));
}

TEST(MusicVideoLesson, BeginsAgainWhenItIsLeft) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    for (const int leftAt :
         {Lesson::placeSecondDoll, Lesson::moveDoll, Lesson::watch, Lesson::switchSecondLight}) {
        director.Tap("/Stories/New");
        for (int step = 0; step < leftAt; ++step) {
            ASSERT_EQ(director.LessonStep(), step) << leftAt;
            director.DoLessonStep(step);
        }
        if (leftAt == Lesson::switchSecondLight) { // she lets the clock run out
            game.Run(90);
        } else {
            director.Back();
            if (leftAt > Lesson::record) director.Answer("Confirm");
        }
        EXPECT_TRUE(game["/Stories"].IsActive());
        EXPECT_FALSE(Preferences::Has(lessonKey));
        game.Run(leftAt == Lesson::moveDoll ? 6 : 0.1);
        EXPECT_EQ(Log::Counted().errors, 0) << "the recording's last call came after it";
    }
}

TEST(MusicVideoLesson, TheLastDanceWaitsWithTheRecordingWhileSheIsAsked) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    director.Tap("/Stories/New");
    for (int step = 0; step < Lesson::moveDoll; ++step) director.DoLessonStep(step);
    director.Drag("/Rami/Middle", "/Lesson/Goal");
    director.Back();
    game.Run(10);
    director.Answer("Keep");
    EXPECT_EQ(director.LessonStep(), Lesson::moveDoll);
    EXPECT_TRUE(game.RunUntil([&] { return director.LessonStep() == Lesson::finishRecording; }, 5));
}

TEST(MusicVideoLesson, EndsWithItsOwnQuestionOnceAnotherOneIsAnswered) {
    for (const bool stays : {true, false}) {
        Play game({.scene = "MusicVideo"});
        Director director(game);
        director.Tap("/Stories/New");
        for (int step = 0; step < Lesson::watch; ++step) director.DoLessonStep(step);
        director.Tap("/Playback/Buttons/Play");
        director.Back();
        game.Run(30); // longer than the clip
        director.Answer(stays ? "Keep" : "Confirm");
        game.Run(30);
        EXPECT_EQ(game.Get<AskPanel>("/LessonEnd").Showing(), stays);
        EXPECT_EQ(game["/Stories"].IsActive(), !stays);
        EXPECT_FALSE(Preferences::Has(lessonKey));
    }
}

TEST(MusicVideoLesson, TheHandShowsItsLastButtonButNeverAnAnswerToAQuestion) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    director.DoLessonUntil(Lesson::clear);
    const auto& hand = *World::Find<MusicVideoTutorial>()->GetFinger();
    const auto isSeen = [&] { return hand.IsShown() && hand.skeleton->IsEnabled(); };
    EXPECT_TRUE(isSeen());
    director.Back();
    game.Run(1);
    EXPECT_FALSE(isSeen());
    director.Answer("Keep");
    ASSERT_TRUE(isSeen());
    game.Tap(*hand.object);
    EXPECT_TRUE(Preferences::Has(lessonKey));
}

TEST(MusicVideoLesson, WhoGoesBackFromItsEndIsAskedOverItAndLeavesNothingBehind) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    director.DoLessonUntil(Lesson::clear);
    director.Back();
    director.Answer("Confirm");
    EXPECT_TRUE(game["/Stories"].IsActive());
    EXPECT_FALSE(game.Get<AskPanel>("/LessonEnd").Showing());
}

TEST(MusicVideoLesson, HerDollComesWhereverAFingerDragsHer) {
    const Engine::Spot ends[] = {Vec2(714, 202), Vec2(500, 320), Vec2(985, 260)};
    for (const Engine::Spot& end : ends) {
        Play game({.scene = "MusicVideo"});
        Director director(game);
        director.DoLessonUntil(Lesson::placeFirstDoll);
        game.Drag("LinaCell", end);
        game.Run(0.5);
        EXPECT_EQ(director.LessonStep(), Lesson::placeSecondDoll) << end.screen.x;
    }
}

TEST(MusicVideoLesson, TheHandFindsADollWhereverSheWasLeft) {
    const Vec2 places[] = {{4.2f, -2}, {-1, -3.4f}, {9, -1.2f}}; // the first is behind Rami
    for (const Vec2 left : places) {
        SCOPED_TRACE(left.x);
        Play game({.scene = "MusicVideo"});
        Director director(game);
        director.DoLessonUntil(Lesson::playInstrument);
        const Vec2 way = Engine::Camera::Main()->WorldToScreen(left) -
                         Engine::Camera::Main()->WorldToScreen(game["/Lina"].transform->Position());
        const Vec2 start = game.InView("/Lina/Middle").screen;
        game.Drag(start, start + way);
        ASSERT_EQ(director.LessonStep(), Lesson::playInstrument);
        ASSERT_LT(Distance(Vec2(game["/Lina"].transform->Position()), left), 0.1f);
        const auto& shown = game.Get<MusicVideoTutorial>("/Lesson").steps.at(Lesson::playInstrument);
        game.Drag(*shown.Point->object, *shown.MoveToPoint->object);
        EXPECT_EQ(director.LessonStep(), Lesson::touchDoll);
    }
}

TEST(MusicVideoLesson, TapsOnACardAndItsPlacePutNothingThereAndTheHandShowsTheWay) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    director.DoLessonUntil(Lesson::placeFirstDoll);
    const auto& hand = *World::Find<MusicVideoTutorial>()->GetFinger();
    for (int time = 0; time < 10; ++time) {
        director.Tap("LinaCell");
        game.Run(0.5);
        director.Tap("/Places/LeftDoll/Middle");
        EXPECT_TRUE(hand.IsShown());
    }
    EXPECT_EQ(director.LessonStep(), Lesson::placeFirstDoll);
}

TEST(MusicVideoLesson, SaysAgainWhatIsToBeDone) {
    const std::pair<int, const char*> lines[] = {{Lesson::placeFirstDoll, "variduv_46"},
                                                 {Lesson::switchFirstLight, "variduv_49"},
                                                 {Lesson::playInstrument, "video_drums"}};
    for (const auto& [step, line] : lines) {
        Play game({.scene = "MusicVideo"});
        Director(game).DoLessonUntil(step);
        const auto isSaid = [&] {
            return KOZ::AudioController::IsSoundPlaying(line, KOZ::StreamGroup::VOICE);
        };
        for (int time = 0; time < 2; ++time) {
            EXPECT_TRUE(game.RunUntil(isSaid, 20)) << line;
            EXPECT_TRUE(game.RunUntil([&] { return !isSaid(); }, 10));
        }
    }
}

TEST(MusicVideoLesson, ATouchBesideMakesTheWantedThingHop) {
    for (const int step : {int(Lesson::chooseDolls), int(Lesson::placeFirstDoll)}) {
        SCOPED_TRACE(step);
        Play game({.scene = "MusicVideo"});
        Director(game).DoLessonUntil(step);
        game.Run(2);
        const auto& wanted = *World::Find<MusicVideoTutorial>()->steps.at(size_t(step)).Point;
        const auto place = [&] { return std::pair{wanted.Position(), wanted.Scale()}; };
        const auto before = place();
        game.Tap(Engine::Spot(640, 420));
        EXPECT_TRUE(game.RunUntil([&] { return place() != before; }, 0.5));
    }
}

TEST(MusicVideoLesson, ALampKeepsItsSizeHoweverFastSheTaps) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    director.DoLessonUntil(Lesson::switchFirstLight);
    const Transform& lamp = *game["/BlueLamp"].transform;
    const float height = lamp.Scale().y;
    for (const char* thing :
         {"/BlueLamp", "/PinkLamp", "/Lesson/Goal"}) { // not yet, now, and the next one is due
        game.Tap(thing);
        game.Run(0.12);
    }
    EXPECT_NE(lamp.Scale().y, height);
    game.Run(1);
    EXPECT_EQ(lamp.Scale().y, height);
}

TEST(MusicVideoLesson, TheShowIsSeenWhileItIsRecorded) {
    Play game({.scene = "MusicVideo"});
    Director director(game);
    const auto darkness = [&] { return game.Get<Engine::Graphic>("/Lesson/Fade/Hole").color.a; };
    director.DoLessonUntil(Lesson::record);
    EXPECT_GT(darkness(), 0.3f);
    director.DoLessonStep(Lesson::record);
    game.Run(3);
    EXPECT_LT(darkness(), 0.15f);
}

} // namespace RurerEdar::MusicVideo
