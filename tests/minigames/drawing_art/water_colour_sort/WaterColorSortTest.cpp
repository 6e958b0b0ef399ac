#include "Player.h"

#include "engine/device/Preferences.h"
#include "framework/audio/AudioControllerBase.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"

namespace Game::DrawClub::WaterColorSort {
namespace {

constexpr const char* sceneName = "WaterColorSort";
constexpr const char* lessonKey = "Water_Color_Sort_Tutorial";

Engine::Opening AfterLesson(int seed = 7) {
    return {.scene = sceneName, .store = {{lessonKey, 1}}, .seed = seed};
}
using Engine::Diamonds;
bool Sounds(const char* name) { return KOZ::AudioControllerBase::IsSoundPlaying(name); }
auto Hands() { return World::FindAll<KOZ_Tutorials::Finger>(); }

/// Flask by flask, and then it goes.
void ExpectHandLeadsTo(Play& game, std::initializer_list<size_t> flasks) {
    for (const size_t flask : flasks) {
        ASSERT_EQ(Hands().size(), 1u);
        EXPECT_NEAR(Hands()[0]->transform->Position().x, Flasks()[flask]->Place().x, 0.5);
        game.Tap(*Flasks()[flask]->object);
        game.Run(0.5);
    }
    EXPECT_TRUE(Hands().empty());
}

/// Empty while the counter is hidden.
std::string Rounds() {
    for (const auto& label : World::FindAll<Engine::Label>())
        if (label->object->name == "Done" && label->IsShown()) return label->text;
    return "";
}

/// Hands out the same level again and again.
struct OneLevel : LevelGeneratorBase {
    Filling level;
    Filling GenerateLevel() override { return level; }
};

void BeginWith(Play& game, const Filling& level) {
    const auto generator = game["/Game"].Add<OneLevel>();
    generator->level = level;
    game.Get<GameLogic>("/Game").levelGenerator = generator;
    game.Get<GameLogic>("/Game").Begin();
    game.Frame();
}

TEST(WaterColorSort, IsPlayedFromTheClubThroughLessonAndFiveLevelsAndBack) {
    ::Location::ClubWithoutWishes game(LocationType::DRAW_CLUB);
    ASSERT_TRUE(game.EnterGame("/Zones/Cafe/Entrance", sceneName));
    const int before = Diamonds();
    EXPECT_TRUE(Sounds("variduv_68"));

    for (int step = 0; step < 2; ++step) {
        game.Run(1);
        EXPECT_FALSE(Engine::Preferences::Has(lessonKey));
        ASSERT_EQ(Hands().size(), 1u);
        game.Tap(*Hands()[0]->object);
    }
    EXPECT_TRUE(Engine::Preferences::Has(lessonKey));
    EXPECT_TRUE(Hands().empty());
    ASSERT_TRUE(game.RunUntil([] { return IsSolved(Seen()) && !IsLifted(0); }));
    EXPECT_EQ(Rounds(), "");

    int done = 1;
    for (const size_t flasks : {3u, 4u, 4u, 4u}) {
        EXPECT_EQ(Diamonds(), before);
        game.Run(2);
        EXPECT_EQ(Rounds(), Text(done++, "/5"));
        EXPECT_EQ(Flasks().size(), flasks);
        PlayTo(IsSolved, game);
    }
    EXPECT_EQ(Rounds(), "5/5");
    EXPECT_EQ(Diamonds(), before + 30);
    game.Run(2);
    ASSERT_TRUE(DoubleRewardAndLeave(game, "DrawClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(WaterColorSort, TheLessonTakesOnlyTheFlaskItShowsAndComesAgainWhenLeft) {
    Play game({.scene = sceneName});
    Hand hand(game);
    for (const size_t flask : {1u, 0u, 0u}) Tap(hand, flask);
    game.Run(0.5);
    EXPECT_TRUE(IsLifted(0));
    EXPECT_FALSE(IsLifted(1));

    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_FALSE(Engine::Preferences::Has(lessonKey));
    EXPECT_TRUE(Hands().empty());
}

TEST(WaterColorSort, TapsThatCannotPourChangeNothing) {
    Play game(AfterLesson());
    EXPECT_EQ(Rounds(), "0/5");
    const Filling level{{0, 0, 0, 0}, {}, {1, 2, 2}, {2, 2, 1}, {1, 1}};
    BeginWith(game, level);
    Hand hand(game);
    const struct {
        size_t tapped;
        int lifted;
    } taps[] = {{0, -1}, {1, -1}, {2, 2}, {0, 2}, {3, 2}, {2, -1}};
    for (const auto [tapped, lifted] : taps) {
        Tap(hand, tapped);
        game.Run(0.4);
        for (size_t i = 0; i < level.size(); ++i) EXPECT_EQ(IsLifted(i), int(i) == lifted) << tapped;
        EXPECT_EQ(Seen(), level);
    }
}

TEST(WaterColorSort, WhoTapsEverythingTwiceLiftsPutsDownAndPours) {
    Play game(AfterLesson());
    BeginWith(game, {{1, 0}, {}, {0, 0, 0}, {1, 1, 1}});
    const auto tapTwice = [&](size_t flask) {
        for (int taps = 0; taps < 2; ++taps) {
            game.Tap(*Flasks()[flask]->object);
            game.Run(0.3);
        }
    };
    for (const bool isLifted : {true, false, true}) {
        tapTwice(0);
        EXPECT_EQ(IsLifted(0), isLifted);
        game.Run(0.5);
    }
    tapTwice(2);
    game.Run(3);
    EXPECT_EQ(Seen(), (Filling{{1}, {}, {0, 0, 0, 0}, {1, 1, 1}}));
}

TEST(WaterColorSort, WhoDragsAFlaskPoursNothingAndIsShownToTap) {
    Play game(AfterLesson());
    const Filling level{{1, 0}, {}, {0, 0, 0}, {1, 1, 1}};
    BeginWith(game, level);
    for (int drags = 0; drags < 10; ++drags) {
        game.Drag(*Flasks()[0]->object, *Flasks()[2]->object);
        game.Run(0.8);
        ASSERT_EQ(Seen(), level);
        ASSERT_FALSE(IsLifted(0));
        if (drags > 0) ASSERT_EQ(Hands().size(), 1u);
    }
    ExpectHandLeadsTo(game, {0, 2});
}

TEST(WaterColorSort, WhoDragsInTheLessonSeesOnlyItsHand) {
    Play game({.scene = sceneName});
    for (int drags = 0; drags < 4; ++drags) {
        game.Drag(*Flasks()[0]->object, *Flasks()[1]->object);
        game.Run(0.8);
        EXPECT_FALSE(IsLifted(0));
        EXPECT_EQ(Hands().size(), 1u);
    }
}

TEST(WaterColorSort, TheLiftedGlassShakesItsHeadWhenNothingCanBePoured) {
    Play game(AfterLesson());
    BeginWith(game, {{1, 0}, {}, {1, 1, 1}, {0, 0, 0}});
    game.Tap(*Flasks()[0]->object);
    game.Run(0.6);
    game.Tap(*Flasks()[2]->object);
    game.Run(0.1);
    const auto leans = [](size_t flask) {
        return Flasks()[flask]->object->Find("Glass")->transform->Up().x != 0;
    };
    EXPECT_TRUE(leans(0));
    EXPECT_FALSE(leans(2));
}

TEST(WaterColorSort, APourStreamsIntoItsFlaskFromEitherSideAndIgnoresTaps) {
    Play game(AfterLesson());
    BeginWith(game, {{1, 0, 0, 0}, {}, {0}, {2, 1, 1, 1}, {2, 2, 2}});
    const auto& colors = game.Get<ColorsData>("/Game").colors;
    Hand hand(game);
    for (const auto& [move, side, color] :
         {std::tuple(Move{0, 2}, "RightStream", 0u), {Move{3, 0}, "LeftStream", 1u}}) {
        const auto stream = Flasks()[move.from]->object->Find(side);
        Tap(hand, move.from);
        Tap(hand, move.to);
        ASSERT_TRUE(game.RunUntil([&] { return stream->IsActive(); }, 2));
        EXPECT_NEAR(stream->transform->Position().x, Flasks()[move.to]->Place().x, 0.3);
        EXPECT_EQ(stream->Get<Engine::SpriteRenderer>()->color, colors[color]);
        Tap(hand, 1);
        Tap(hand, 4);
        EXPECT_TRUE(game.RunUntil([&] { return !stream->IsActive(); }, 2));
        game.Run(0.1);
        EXPECT_TRUE(Flasks()[move.to]->GetBelow<Engine::Particles>()->IsPlaying());
        EXPECT_TRUE(IsCorked(move.to));
        game.Run(2);
    }
    EXPECT_EQ(Seen(), (Filling{{1, 1, 1, 1}, {}, {0, 0, 0, 0}, {2}, {2, 2, 2}}));
}

TEST(WaterColorSort, ALevelThatLeadsNowhereBeginsAgain) {
    Play game(AfterLesson());
    const Filling start{{2, 2, 2, 0}, {0, 0, 0, 3}, {3, 3, 1}, {2, 1, 3, 1}, {1}};
    BeginWith(game, start);
    PlayTo(IsDeadEnd, game);
    EXPECT_TRUE(Sounds("try_again"));
    Hand hand(game);
    Tap(hand, 0);
    game.Run(0.5);
    EXPECT_FALSE(IsLifted(0));
    game.Run(1.5);
    EXPECT_EQ(Seen(), start);
    for (size_t i = 0; i < start.size(); ++i) EXPECT_FALSE(IsCorked(i));
    EXPECT_EQ(Rounds(), "0/5");
    PlayTo(IsSolved, game);
    EXPECT_EQ(Rounds(), "1/5");
}

TEST(WaterColorSort, WhoTapsNothingButWhatTheHandShowsSolvesALevel) {
    for (const int seed : {1, 2, 3}) {
        Play game(AfterLesson(seed));
        if (seed == 2) game.Tap(*Flasks()[MovesOf(Seen()).at(0).from]->object); // and then she hesitates
        for (int taps = 0; taps < 60 && Rounds() == "0/5"; ++taps) {
            const int longest = taps < 2 ? 7 : 4; // then she is known to follow it
            ASSERT_TRUE(game.RunUntil([] { return !Hands().empty(); }, longest)) << taps;
            game.Tap(*Hands()[0]->object);
        }
        game.Run(3);
        EXPECT_EQ(Rounds(), "1/5");
    }
}

TEST(WaterColorSort, WhoSortsByHerselfHasTimeToThink) {
    Play game(AfterLesson());
    PlayTo(IsSolved, game);
    game.Run(13);
    EXPECT_TRUE(Hands().empty());
    EXPECT_TRUE(game.RunUntil([] { return !Hands().empty(); }, 4));
}

TEST(WaterColorSort, TheHandComesToAFlaskThatStandsStill) {
    Play game(AfterLesson());
    for (int taps = 0; taps < 20; ++taps) {
        ASSERT_TRUE(game.RunUntil([] { return !Hands().empty(); }, 10));
        const Vec2 flask = Engine::Spot(*Hands()[0]->object).screen;
        game.Run(0.5);
        ASSERT_FALSE(Hands().empty());
        EXPECT_LT(Distance(Engine::Spot(*Hands()[0]->object).screen, flask), 5) << taps;
        game.Tap(flask);
    }
}

TEST(WaterColorSort, WhoOnlyLiftsAFlaskAndPutsItBackIsSoonShownToPour) {
    Play game(AfterLesson());
    BeginWith(game, {{1, 0}, {}, {0, 0, 0}, {1, 1, 1}});
    for (int tap = 0; tap < 4; ++tap) {
        EXPECT_TRUE(Hands().empty());
        game.Tap(*Flasks()[0]->object);
        game.Run(1);
    }
    ExpectHandLeadsTo(game, {0, 2});
}

TEST(WaterColorSort, ALevelThatComesSortedDoesNotHang) {
    Play game(AfterLesson());
    BeginWith(game, {{0, 0, 0, 0}, {1, 1, 1, 1}, {}, {2, 2, 2, 2}, {3, 3, 3, 3}});
    EXPECT_EQ(Rounds(), "1/5");
}

TEST(WaterColorSort, CanBeLeftInTheMiddleOfAPour) {
    Play game(AfterLesson());
    Hand hand(game);
    const Move move = MovesOf(Seen()).at(0);
    Tap(hand, move.from);
    Tap(hand, move.to);
    game.Run(0.5);
    game.Touch("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_FALSE(Sounds("water_colour_sort"));
}

} // namespace
} // namespace Game::DrawClub::WaterColorSort
