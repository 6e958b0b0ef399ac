#include "Painter.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"
#include "StartedSounds.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"
#include "metagame/minigame_frame/scores/ScoreService.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/colour_mix/colours/SubtractiveColorBlend.h"

namespace ColorMix {
namespace {

using Engine::Diamonds, Engine::diamondsKey;
using Location::ClubWithoutWishes;
using Location::RealClub;
namespace Preferences = Engine::Preferences;

constexpr auto lessonKey = "ColorMixTutorial";

Engine::Opening Garden(int seed = 7) {
    return {.scene = "MixColors", .store = {{diamondsKey, 0}, {lessonKey, 1}}, .seed = seed};
}
auto Leaderboard() { return ::Game::Scripts::GameScore::ScoreService("Player").ProvideScore(); }

TEST(ColourMixRules, ScoresByChannel) {
    const struct {
        Color painted, target;
        int least, most;
    } cases[] = {
        {{0.2f, 0.4f, 0.6f}, {0.2f, 0.4f, 0.6f}, 100, 100},
        {{0, 0, 0.5f}, {0, 0, 0}, 83, 83},
        {{0.045f, 0.198f, 0.291f}, {0, 0, 0}, 82, 82},
        {{0.6f, 0.6f, 0}, {0, 0, 0}, 0, 9}, // two channels are far off
        {{0, 0.95f, 0}, {0, 0, 0}, 0, 9},   // one is the opposite
        {{1, 1, 1}, {1, 1, 1}, 0, 0},       // nothing was painted
    };
    for (const auto& one : cases) {
        const int percent = ColorMixer::Match(one.painted, one.target);
        EXPECT_GE(percent, one.least);
        EXPECT_LE(percent, one.most);
    }
    EXPECT_EQ(ResultCheckerController::GetResultInCrystalls(99), 29);
    EXPECT_EQ(ResultCheckerController::GetResultInCrystalls(3), 0);
}

TEST(ColourMixRules, MixesByChannelAndByHue) {
    const Color red{1, 0, 0}, blue{0, 0, 1};
    EXPECT_TRUE(NearlyEqual(GetAverageColor(red, blue), {0.707107f, 0, 0.707107f}));
    const Color any = ColorMixer::GetRandomColor({red, blue});
    EXPECT_NEAR(any.r * any.r + any.b * any.b, 1, 1e-5);
    EXPECT_TRUE(NearlyEqual(SubtractiveColorBlend::BlendColors(red, blue), {0, 1, 0}));
    EXPECT_EQ(SubtractiveColorBlend::CompareColors(red, blue), 67);
}

TEST(ColourMixRules, WhatIsOnlyAlikeIsCalledAnotherColour) {
    using Engine::Value;
    const Value lines = Value::Parse(*Engine::Content::Read("voices/speaker.json"));
    const auto text = [&](const char* line, const char* language) {
        return lines.Find(line)->Find(language)->text;
    };
    for (const char* language : {"English", "Russian"}) // a pink frog may match by 70 per cent
        EXPECT_EQ(text("variduv_66", language), text("variduv_65", language));
}

TEST(ColourMix, EveryTargetCanBeReachedFully) {
    const auto variants = Engine::Content::List("settings/ColorsVariantsData", ".json");
    ASSERT_GE(variants.size(), 6u);
    for (size_t index = 0; index < variants.size(); ++index) {
        Play game(Garden());
        const auto variant = Resources::LoadAll<ColorVariantData>("ColorsVariantsData").at(index);
        ASSERT_EQ(std::ssize(variant->variantsColors), bottleCount); // or one that is needed may be missing
        while (game.Get<SpriteRenderer>("/Target/Picture").sprite != variant->image)
            game.Get<ColorVariantsGenerator>("/Game").Regenerate();
        Painter painter(game);
        painter.MixTheTarget();
        EXPECT_EQ(painter.Result(), 100) << variant->Name();
    }
}

TEST(ColourMix, FromTheClubThroughTheLessonAndBack) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Preferences::Delete(lessonKey);
    ASSERT_TRUE(club.EnterGame("/Zones/Mixer/Entrance", "MixColors"));
    const int before = Diamonds();
    Painter painter(club);
    painter.Take();
    const auto [first, second] = painter.Recipe();
    for (int bottle = 1; bottle <= bottleCount; ++bottle)
        if (bottle != first && bottle != second) painter.Dip(bottle);
    painter.Follow();
    painter.Follow();
    EXPECT_FALSE(Preferences::Has(lessonKey));
    painter.Stroke(wholeBlend);
    EXPECT_TRUE(Preferences::Has(lessonKey));
    painter.PutBack();

    club.Tap("Done");
    club.Get<FinalController>("/Game").PlayFinal(); // as a second finger in the same frame would
    club.Run(4);
    EXPECT_EQ(club.Get<Engine::Label>("Percent").text, "100%");
    EXPECT_TRUE(club.Get<Engine::Particles>("/Confetti").IsPlaying()) << "only the right colour is cheered";
    EXPECT_EQ(club.Get<Engine::Label>("Earned").text, "30");
    EXPECT_EQ(Diamonds(), before + 30);
    ASSERT_EQ(Leaderboard().size(), 1u);
    EXPECT_EQ(Leaderboard()[0].Result, 100);
    EXPECT_EQ(Leaderboard()[0].OwnerName, ::Game::MiniGames::Contestant::Player().Name());

    club.Run(2);
    EXPECT_TRUE(DoubleRewardAndLeave(club, "DrawClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(ColourMix, WhoFollowsTheHandGetsTheColour) {
    Play game(Garden());
    Painter painter(game);
    int paintings = 0;
    Connections links;
    game.Get<Painting::PaintProcessController>("/Game").canvasCleaned.Add(&links, [&] { ++paintings; });
    painter.Take();
    for (int seed = 0; seed < 20; ++seed) {
        SCOPED_TRACE(seed);
        const bool letsGo = seed % 5 == 0; // after each dip
        Random::Seed(std::uint64_t(seed));
        game.Get<ColorVariantsGenerator>("/Game").Regenerate();
        Preferences::Delete(lessonKey);
        game.Get<ColorMixTutorial>("/Lesson").Init();

        for (int dip = 0; dip < 2; ++dip) {
            painter.Follow();
            if (!letsGo) continue;
            painter.PutBack();
            painter.Take();
        }
        EXPECT_EQ(painter.Dabs(), 0u);
        EXPECT_EQ(paintings, seed)
            << "none since the last seed's, which the way to the first bottle has ended";
        painter.Follow();
        EXPECT_TRUE(Preferences::Has(lessonKey));
        painter.Stroke(3);
        EXPECT_GE(painter.Result(), 90);
    }
}

TEST(ColourMix, WhoMixesTheColourInAnotherOrderNeedsNoLessonAnyMore) {
    for (const bool mixesIt : {false, true}) {
        Play game({.scene = "MixColors"});
        Painter painter(game);
        const auto& steps = game.Get<ColorMixTutorial>("/Lesson").steps;
        painter.Take();
        for (const size_t step : {1u, 0u})
            if (step == 1 || mixesIt) painter.Dip(std::stoi(steps[step].MoveToPoint->object->name));
        painter.Stroke(wholeBlend);
        painter.PutBack();
        painter.Finish();
        EXPECT_EQ(painter.Result() >= 90, mixesIt);
        EXPECT_EQ(Preferences::Has(lessonKey), mixesIt);
    }
}

TEST(ColourMix, TheStraightWayToABottleTouchesNothingElse) {
    Play game(Garden());
    Painter painter(game);
    std::vector<Color> dips;
    Connections links;
    ColorsItem::setColorVariant.Add(&links, [&](Color paint) { dips.push_back(paint); });
    const auto expectOnly = [&](int bottle) {
        dips.clear();
        painter.Dip(bottle);
        EXPECT_EQ(dips, std::vector{painter.Paint(bottle)}) << bottle;
        EXPECT_EQ(painter.Dabs(), 0u);
    };
    for (int from = 1; from <= bottleCount; ++from) {
        SCOPED_TRACE(from);
        painter.Take();
        expectOnly(from);
        for (int to = 1; to <= bottleCount; ++to) {
            if (to == from) continue;
            expectOnly(to);
            painter.Dip(from);
        }
        painter.PutBack();
    }
}

TEST(ColourMix, AClumsyBrushTouchesNoOtherJarOnItsWayToThePaper) {
    Play game(Garden());
    Painter painter(game, Engine::Hand::Clumsy(game, 1));
    int dips = 0;
    Connections links;
    ColorsItem::setColorVariant.Add(&links, [&](Color) { ++dips; });
    for (int ways = 1; ways <= 10; ++ways) {
        painter.Take();
        painter.Dip(2); // the way from there passes closest to another one
        painter.Stroke(0.1);
        painter.PutBack();
        ASSERT_EQ(dips, ways);
    }
}

TEST(ColourMix, WhoStopsIsShownWhatStillMisses) {
    Play game(Garden());
    Painter painter(game);
    const auto& hint = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
    const auto wanted = [&] {
        game.Run(6);
        return hint.Shown().to ? hint.Shown().to->object->name : "";
    };
    const std::string first = wanted();
    painter.Take();
    painter.Dip(std::stoi(first));
    const std::string second = wanted();
    const std::pair pair{std::stoi(first), std::stoi(second)};
    EXPECT_TRUE(painter.Recipe() == pair || painter.Recipe() == std::pair(pair.second, pair.first));
    painter.Dip(pair.second);
    EXPECT_EQ(wanted(), "Easel");
    painter.Stroke(wholeBlend);
    painter.PutBack();
    EXPECT_EQ(wanted(), "");
    EXPECT_EQ(game.Get<::Game::Tutorial::IdleHint>("/Hints/Ready").Shown().point->object->name, "Done");
}

TEST(ColourMix, WhiteEarnsNothingAndStillEndsEvenWithADamagedLeaderboard) {
    auto opening = Garden();
    opening.store.push_back({"Player", "{broken"});
    Play game(opening);
    Painter painter(game);
    const auto paintWhite = [&] {
        int white = 1;
        while (painter.Paint(white) != Color{}) ++white;
        painter.Take();
        painter.Dip(white);
        painter.PutBack(); // a second dip leaves nothing of what the brush had
        painter.Take();
        painter.Dip(white);
        painter.Stroke(0.3);
        painter.PutBack();
        return white;
    };
    const int white = paintWhite();
    EXPECT_FALSE(game["/Finish"].Find("Done")->IsShown()) << "there is nothing to see";
    painter.Take();
    painter.Dip(white == 1 ? 2 : 1);
    painter.Stroke(0.3);
    painter.PutBack();
    paintWhite();
    painter.Finish();
    EXPECT_FALSE(game.RunUntil([&] { return game.Get<Engine::Particles>("/Confetti").IsPlaying(); }, 4));
    game.Run(5);
    const auto panel = World::Find<::Game::WinPanelModule::Scripts::LeaderboardWinPanel>();
    EXPECT_FALSE(panel->object->FindBelow("NewRecord")->IsActive());
    game.Touch("Continue");
    EXPECT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(Leaderboard().size(), 1u);
}

TEST(ColourMix, ATappedJarOnlyHopsAndTheHandBringsTheBrush) {
    Play game(Garden());
    Painter painter(game);
    const auto& hint = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
    const Color dry = painter.OnBrush();
    const Vec2 home = Spot("Brush").screen;
    for (int taps = 0; taps < 10; ++taps) {
        const Object& jar = game[Text("/Tools/Bottles/", taps % bottleCount + 1)];
        const Vec3 size = jar.transform->Scale();
        game.Tap(jar);
        game.Run(0.1);
        EXPECT_NE(jar.transform->Scale(), size);
        EXPECT_LT(Distance(Spot("Brush").screen, home), 1);
        game.Run(0.9);
        ASSERT_EQ(painter.OnBrush(), dry);
        if (taps > 0) ASSERT_TRUE(hint.Shown().to && hint.Shown().point->object->name == "Brush");
    }
    const std::string wanted = hint.Shown().to->object->name;
    painter.Take();
    painter.Dip(std::stoi(wanted));
    EXPECT_NE(painter.OnBrush(), dry);
    EXPECT_FALSE(hint.Shown().point) << "she has found out";
}

TEST(ColourMix, WhoOnlyTapsTheBrushIsShownToDragIt) {
    for (const double seconds : {0.0, 0.4}) {
        Play game(Garden());
        Painter painter(game);
        const auto& hint = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
        for (int taps = 0; taps < 2; ++taps) {
            EXPECT_FALSE(hint.Shown().to);
            game.TapLong("Brush", seconds);
            game.Run(0.8);
        }
        EXPECT_TRUE(hint.Shown().to) << seconds;
        painter.Take();
        painter.Dip(painter.Recipe().first);
        EXPECT_FALSE(hint.Shown().point) << "she has found out";
    }
}

TEST(ColourMix, WhoTapsThePaperIsShownToBringTheBrush) {
    Play game(Garden());
    Painter painter(game);
    const auto& hint = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
    const auto [first, second] = painter.Recipe();
    painter.Take();
    painter.Dip(first);
    painter.Dip(second);
    painter.PutBack();
    game.Tap(sheet);
    game.Run(0.5);
    EXPECT_FALSE(hint.Shown().point);
    game.Tap(sheet);
    game.Run(0.1);
    ASSERT_TRUE(hint.Shown().to);
    EXPECT_EQ(hint.Shown().to->object->name, "Easel");
    painter.Take();
    painter.Stroke(0.3);
    EXPECT_FALSE(hint.Shown().point);
}

TEST(ColourMix, WhoTapsInVainOnceTheTickIsThereIsStillShownToBringTheBrush) {
    Play game(Garden());
    Painter painter(game);
    const auto& hint = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
    const auto [first, second] = painter.Recipe();
    painter.Take();
    painter.Dip(first);
    painter.Stroke(0.3);
    painter.PutBack();
    game.Run(6);
    ASSERT_EQ(game.Get<::Game::Tutorial::IdleHint>("/Hints/Ready").Shown().point->object->name, "Done");
    const auto shownAfterTapsOn = [&](const std::string& thing) {
        for (int taps = 0; taps < 2; ++taps) {
            game.Tap(thing.c_str());
            game.Run(0.8);
        }
        EXPECT_EQ(World::FindAll<KOZ_Tutorials::Finger>().size(), 1u);
        return hint.Shown().to ? hint.Shown().to->object->name : "";
    };
    EXPECT_EQ(shownAfterTapsOn(Text("/Tools/Bottles/", first)), std::to_string(second));
    painter.Take();
    painter.Dip(second);
    painter.PutBack();
    EXPECT_EQ(shownAfterTapsOn(sheet), "Easel");
    painter.Take();
    painter.Stroke(0.3);
    painter.Dip(first);
    painter.PutBack();
    EXPECT_EQ(shownAfterTapsOn(sheet), "Easel") << "the mix will be as good as the same";
}

TEST(ColourMix, WhoPaintsAfterEachDipIsLedToTheColourAsLongAsSheFollows) {
    for (int seed = 0; seed < 6; ++seed) {
        SCOPED_TRACE(seed);
        Play game(Garden(seed));
        Painter painter(game);
        const auto& mix = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
        const auto& ready = game.Get<::Game::Tutorial::IdleHint>("/Hints/Ready");
        for (int strokes = 0; strokes < 9; ++strokes) {
            ASSERT_TRUE(game.RunUntil([&] { return mix.Shown().point || ready.Shown().point; }, 7));
            if (ready.Shown().point) break;
            const std::string wanted = mix.Shown().to->object->name;
            painter.Take();
            if (wanted != "Easel") painter.Dip(std::stoi(wanted));
            painter.Stroke(0.8);
            painter.PutBack();
            EXPECT_TRUE(game["/Finish/Done"].IsShown()) << "she may always end it";
        }
        EXPECT_GE(painter.Result(), 90);
    }
}

TEST(ColourMix, WhoMixesAColourOfHerOwnIsNotLedAwayFromIt) {
    Play game(Garden());
    Painter painter(game);
    const auto& mix = game.Get<::Game::Tutorial::IdleHint>("/Hints/Mix");
    const auto& ready = game.Get<::Game::Tutorial::IdleHint>("/Hints/Ready");
    ASSERT_TRUE(game.RunUntil([&] { return bool(mix.Shown().point); }, 6));
    const auto [first, second] = painter.Recipe();
    int own = 1;
    while (own == first || own == second) ++own;
    painter.Take(); // where the hand begins, too
    painter.Dip(own);
    painter.Stroke(0.8);
    painter.PutBack();
    game.RunUntil([&] { return mix.Shown().point || ready.Shown().point; }, 7);
    EXPECT_TRUE(ready.Shown().point);
}

TEST(ColourMix, ABrushThatHasOnlyGrazedThePaperKeepsItsPaint) {
    Play game(Garden());
    Painter painter(game);
    const auto [first, second] = painter.Recipe();
    const Spot home("Brush");
    painter.Take();
    painter.Dip(first);
    painter.Stroke(0.5);
    painter.Dip(second);
    for (int times = 0; times < 5; ++times) {
        game.Move(Spot(sheet));
        game.Move(home);
    }
    game.Move(Spot(sheet));
    game.Run(0.1);
    const Color brush = painter.OnBrush(), paint = painter.Paint(second);
    EXPECT_LT(std::abs(brush.r - paint.r) + std::abs(brush.g - paint.g) + std::abs(brush.b - paint.b), 0.15f);
}

TEST(ColourMix, WhoTapsThePaperWhileTheTableIsLaidSeesOnlyTheLessonsHand) {
    for (const size_t lessonsHand : {1u, 0u}) {
        Play game(lessonsHand ? Engine::Opening{.scene = "MixColors"} : Garden());
        game.Run(2);
        for (int tap = 0; tap < 2; ++tap) {
            game.Tap(Vec2(600, 420));
            game.Run(0.8);
        }
        game.Run(2);
        EXPECT_EQ(World::FindAll<KOZ_Tutorials::Finger>().size(), lessonsHand);
    }
}

TEST(ColourMix, TheLessonsHandIsAwayWhileShePaints) {
    Play game({.scene = "MixColors"});
    Painter painter(game);
    const auto& hand = *game.Get<ColorMixTutorial>("/Lesson").GetFinger();
    const auto isSeen = [&] { return hand.IsShown() && hand.transform->Scale().x > 0; };
    EXPECT_TRUE(isSeen());
    const auto [first, second] = painter.Recipe();
    int other = 1;
    while (other == first || other == second) ++other;
    painter.Take();
    painter.Dip(other);
    painter.Stroke(1);
    EXPECT_FALSE(isSeen());
    painter.PutBack();
    game.Run(1);
    EXPECT_FALSE(isSeen());
    game.Run(1.5);
    EXPECT_TRUE(isSeen());
}

TEST(ColourMix, TheLessonSaysThisOneOnlyBesideItsHand) {
    Play game({.scene = "MixColors"});
    Painter painter(game);
    const auto& hand = *game.Get<ColorMixTutorial>("/Lesson").GetFinger();
    const Engine::StartedSounds sounds;
    painter.Take();
    painter.Stroke(5);
    painter.PutBack();
    EXPECT_EQ(sounds.Count("VOICE mix_"), 0) << "she sees no hand";
    ASSERT_TRUE(game.RunUntil([&] { return hand.transform->Scale().x > 0; }, 3));
    game.Run(0.5);
    EXPECT_EQ(sounds.Count("VOICE mix_first"), 1);
}

TEST(ColourMix, ADryBrushLeavesNothingAndCannotFinish) {
    Play game(Garden());
    Painter painter(game);
    painter.Take();
    painter.Stroke(0.5);
    EXPECT_EQ(painter.Dabs(), 0u);
    painter.PutBack();
    EXPECT_FALSE(game["/Finish"].Find("Done")->IsShown());
}

TEST(ColourMix, PaintingBlendsAndADipAloneIsNotScored) {
    Play game(Garden());
    Painter painter(game);
    const auto [first, second] = painter.Recipe();
    painter.Take();
    painter.Dip(first);
    painter.Dip(second);
    EXPECT_EQ(painter.OnBrush(), painter.Paint(second));
    painter.Stroke(0.7);
    EXPECT_LT(painter.Result(), 100);
    painter.PutBack();
    painter.Take();
    painter.Stroke(wholeBlend); // goes on towards the same mix
    painter.Dip(3);
    EXPECT_EQ(painter.OnBrush(), painter.Paint(3));
    EXPECT_EQ(painter.Result(), 100);
}

TEST(ColourMix, TheBrushKeepsItsPaintOnTheWayHome) {
    Play game(Garden());
    Painter painter(game);
    int dips = 0;
    Connections links;
    ColorsItem::setColorVariant.Add(&links, [&](Color) { ++dips; });
    painter.Take();
    painter.Dip(1);
    game.Move(Spot("/Tools/Bottles/1").screen - Vec2(0, 80));
    painter.PutBack();
    EXPECT_EQ(dips, 1);
}

TEST(ColourMix, AHundredDabsBecomePaperAndTheOldPaperIsFreed) {
    Play game(Garden());
    Painter painter(game);
    const auto& paper = game.Get<SpriteRenderer>(sheet);
    const Vec2 size = paper.sprite->Size();
    painter.Take();
    painter.Dip(3);
    painter.Stroke(1);
    painter.Dip(3);
    EXPECT_GT(painter.Dabs(), 50u);
    painter.Stroke(1);
    painter.Dip(3);
    EXPECT_EQ(painter.Dabs(), 0u);
    EXPECT_TRUE(game["Done"].IsShown());
    EXPECT_EQ(paper.sprite->Size(), size);

    const auto photo = paper.sprite->GetTexture();
    if (!photo) GTEST_SKIP() << "no pictures can be taken here";
    const Color middle = photo->Get(photo->Width() / 2, photo->Height() / 2);
    EXPECT_NEAR(middle.g, painter.Paint(3).g, 0.06);
    EXPECT_NEAR(middle.b, painter.Paint(3).b, 0.06);
    painter.PutBack();
    EXPECT_FALSE(photo);
}

TEST(ColourMix, AQuickBrushLeavesNoGaps) {
    Play game(Garden());
    Painter painter(game);
    painter.Take();
    painter.Dip(3);
    painter.Stroke(0);
    const Vec2 middle = Spot(sheet).screen;
    for (int move = 0; move < 10; ++move) game.Move(middle + Vec2(move % 2 ? 150 : -150, 10 * move));
    const auto dabs = game["Lines"].GetAllBelow<SpriteRenderer>();
    for (size_t i = 1; i < dabs.size(); ++i)
        EXPECT_LT(Distance(dabs[i]->transform->Position(), dabs[i - 1]->transform->Position()), 0.7f);
}

TEST(ColourMix, TheResultIsWholeAlsoOnANearlySquareScreen) {
    Engine::Screen::Resize(1088, 906);
    const Play game({.scene = "MixColors"});
    const auto rightEdge = [&](const char* thing) {
        return game.Get<Engine::Rectangle>(thing).WorldCorners()[2].x;
    };
    EXPECT_LT(rightEdge("/UI/Foot/Indicator"), rightEdge("/UI"));
    Engine::Screen::Resize(1280, 720);
}

TEST(ColourMix, CanBeLeftInMidStroke) {
    Play game(Garden());
    Painter painter(game);
    painter.Take();
    painter.Dip(2);
    painter.Stroke(0.5);
    EXPECT_TRUE(RealClub::IsHeard("SFX_drawing_loop"));
    game.Tap("/Frame/Exit/Safe/Back", 2);
    EXPECT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_FALSE(RealClub::IsHeard("SFX_drawing_loop"));
    EXPECT_FALSE(DragObjectController::Instance);
    EXPECT_EQ(Diamonds(), 0);
}

} // namespace
} // namespace ColorMix
