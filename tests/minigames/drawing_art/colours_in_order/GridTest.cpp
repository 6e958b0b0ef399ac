#include "GridPlayer.h"

#include "engine/device/Preferences.h"
#include "engine/sound/SoundSource.h"
#include "framework/audio/AudioControllerBase.h"

#include "EndPanel.h"
#include "RealClub.h"

using namespace ColorsInOrder;
using Engine::Spot;
using Game::Tutorial::IdleHint;
using Location::RealClub;
namespace Preferences = Engine::Preferences;

namespace {

constexpr const char* key = "ColorsInOrder2Difficulty";

bool Shines(Ref<Puzzle> tile) { return tile->object->Find("Shine")->IsShown(); }
bool Laughs(Ref<Puzzle> tile) { return tile->object->Find("Body/Laugh")->IsShown(); }
bool Sounds(const char* name) { return KOZ::AudioControllerBase::IsSoundPlaying(name); }
std::vector<Ref<Puzzle>> Astray() {
    auto tiles = AllTiles();
    std::erase_if(tiles, [](const Ref<Puzzle>& tile) { return InPlaceOf(tile->Index()) == tile; });
    return tiles;
}
int FixedInnerTiles() { return int(std::ranges::count_if(AllTiles(), &Puzzle::IsStatic)) - borderTiles; }

/// Opens a field with all inner tiles free, and swaps them until they stand as `wanted` says for each place.
void Arrange(Play& game, const std::map<int, int>& wanted) {
    Hand hand(game);
    game.Run(untilMixed);
    for (int place = 1; place <= side * side; ++place) {
        const Ref<Puzzle> tile = Tile(wanted.contains(place) ? wanted.at(place) : place);
        if (InPlaceOf(place) != tile) SwapTiles(game, hand, tile, InPlaceOf(place));
    }
    ASSERT_EQ(Controller().Field().size(), 6u);
}

TEST(ColourGrid, IsPlayedFromTheClubAndBack) {
    Location::ClubWithoutWishes club(LocationType::DRAW_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Puzzles/Entrance", "ColorsInOrder2"));
    const int before = RealClub::Diamonds();
    club.Run(untilMixed);
    EXPECT_FALSE(Controller().IsFinished());

    Hand hand = Hand::Clumsy(club, 1);
    Solve(club, hand);
    ASSERT_TRUE(club.RunUntil(Engine::HasEndPanel));
    EXPECT_TRUE(Controller().Field().empty());
    EXPECT_EQ(RealClub::Diamonds(), before + 10);
    EXPECT_EQ(Preferences::GetInt(key), 12);
    ASSERT_TRUE(DoubleRewardAndLeave(club, "DrawClubLocation"));
    EXPECT_EQ(RealClub::Diamonds(), before + 20);
}

TEST(ColourGrid, FreesTwoMoreTilesAfterEachWinDownToTheFloor) {
    const std::pair<int, int> cases[] = {{12, 10}, {6, 4}, {5, 5}, {4, 4}, {0, 0}, {-3, 0}};
    for (const auto& [stored, fixed] : cases) {
        Play game({.scene = "ColorsInOrder2", .store = {{key, stored}}});
        EXPECT_EQ(FixedInnerTiles(), fixed) << stored;
        EXPECT_EQ(Preferences::GetInt(key), stored) << "only a win changes it";
    }
}

TEST(ColourGrid, BeginsAnewWhenTheDifficultyIsDamaged) {
    for (const char* damaged : {"soup", "17"}) {
        Play game({.scene = "ColorsInOrder2", .store = {{key, damaged}}});
        EXPECT_EQ(FixedInnerTiles(), 12);
        EXPECT_EQ(Preferences::GetString(Text(key, ".damaged")), damaged);
    }
}

TEST(ColourGrid, OnlyFreeTilesArePickedAndOnlyAfterTheMixing) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    game.Tap(*Tile(8)->object);
    EXPECT_FALSE(Shines(Tile(8)));
    game.Run(untilMixed);
    game.Tap(*Tile(1)->object);
    EXPECT_FALSE(Shines(Tile(1)));
    game.Tap(*Tile(8)->object);
    game.Tap(*Tile(8)->object);
    EXPECT_TRUE(Shines(Tile(8))) << "it is not swapped with itself";
}

TEST(ColourGrid, WhoDoesOnlyWhatTheHandShowsSolvesIt) {
    Play game({.scene = "ColorsInOrder2"});
    const IdleHint& hint = game.Get<IdleHint>("/Game");
    game.Run(untilMixed);
    EXPECT_FALSE(hint.Shown().point);
    for (int taps = 0; taps < 20 && !Controller().IsFinished(); ++taps) {
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, 10));
        EXPECT_TRUE(taps > 0 || game.RunUntil([] { return Sounds("variduv_69"); }, 5));
        ASSERT_FALSE(hint.Shown().to);
        game.Tap(*hint.Shown().point->object);
        game.Run(0.5);
    }
    EXPECT_TRUE(Controller().IsFinished());
}

TEST(ColourGrid, WhoFollowsTheHandASecondTimeHardlyWaitsForItAnyMore) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    const IdleHint& hint = game.Get<IdleHint>("/Game");
    Hand hand = Hand::Clumsy(game, 0);
    game.Run(untilMixed);
    for (const auto& [least, most] : {std::pair(0., 7.), {5., 7.}, {1., 3.}, {1., 3.}}) {
        const double before = game.Played();
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, most));
        EXPECT_GE(game.Played() - before, least) << "who pauses once wants to find out herself";
        hand.Tap(*hint.Shown().point->object);
    }
}

TEST(ColourGrid, WhoTapsFixedTilesIsSoonShownOneThatMoves) {
    Play game({.scene = "ColorsInOrder2"});
    const auto& hint = game.Get<IdleHint>("/Game");
    game.Run(untilMixed);
    for (const int tile : {1, 2}) {
        EXPECT_FALSE(hint.Shown().point);
        game.Tap(*Tile(tile)->object);
        game.Run(1);
    }
    for (int taps = 0; taps < 2; ++taps) {
        ASSERT_TRUE(hint.Shown().point);
        game.Tap(*hint.Shown().point->object);
        game.Run(0.1);
    }
    EXPECT_FALSE(hint.Shown().point) << "she has found out";
}

TEST(ColourGrid, ATileThatComesHomeLaughsSparklesAndRings) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    Hand hand(game);
    game.Run(untilMixed);
    for (const auto& tile : AllTiles())
        EXPECT_EQ(Laughs(tile), !tile->IsStatic() && !std::ranges::count(Astray(), tile));
    const Ref<Puzzle> tile = Astray().at(0);
    SwapTiles(game, hand, tile, InPlaceOf(tile->Index()));
    EXPECT_TRUE(Laughs(tile));
    EXPECT_TRUE(tile->object->Find("Sparks")->Get<Engine::Particles>()->IsPlaying());
    EXPECT_TRUE(tile->object->Find("Sparks")->Get<Engine::SoundSource>()->IsPlaying());
}

TEST(ColourGrid, WhoDragsOneTileAfterTheOtherSwapsNothingAndIsShownTheTwoTaps) {
    for (const size_t next : {1u, 0u}) { // another one each time, or the same
        SCOPED_TRACE(next);
        Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
        const IdleHint& hint = game.Get<IdleHint>("/Game");
        game.Run(untilMixed);
        const auto before = Controller().Field();
        for (size_t drags = 0; drags < 10; ++drags) {
            const Ref<Puzzle> tile = Astray().at(drags * next);
            game.Drag(*tile->object, *InPlaceOf(tile->Index())->object);
            game.Run(0.8);
            ASSERT_TRUE(Controller().Field() == before);
            EXPECT_FALSE(Shines(tile));
            ASSERT_TRUE(hint.Shown().point);
        }
        const Ref<Puzzle> tile = hint.Shown().point->Get<Puzzle>();
        for (int taps = 0; taps < 2; ++taps) {
            ASSERT_TRUE(hint.Shown().point);
            game.Tap(*hint.Shown().point->object);
            game.Run(0.2);
        }
        EXPECT_TRUE(game.RunUntil([&] { return InPlaceOf(tile->Index()) == tile; }, 1));
        EXPECT_FALSE(hint.Shown().point) << "she has found out";
    }
}

TEST(ColourGrid, ATapThatSlipsWithinItsTileStaysATap) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    game.Run(untilMixed);
    const Vec2 middle = Spot(*Tile(8)->object).screen;
    const float rim = 0.47f * Distance(Spot(*Tile(1)->object).screen, Spot(*Tile(2)->object).screen);
    game.Drag(middle + Vec2(0, rim), middle + Vec2(rim, 0));
    EXPECT_TRUE(Shines(Tile(8)));
}

TEST(ColourGrid, AQuickHandSwapsWhatItTapsTwoByTwoAlsoWhileRowsVanish) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    Arrange(game, {{17, 29}, {29, 17}, {8, 9}, {9, 8}, {20, 21}, {21, 20}});
    for (const int number : {17, 29, 8, 9, 20, 21}) {
        game.Tap(*Tile(number)->object);
        game.Run(0.25);
    }
    EXPECT_TRUE(game.RunUntil(Engine::HasEndPanel, 12));
}

TEST(ColourGrid, ATileThatFliesOverAnotherLeavesItsTapToIt) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    game.Run(untilMixed);
    const auto row = Controller().Field()[2];
    game.Tap(*row[1]->object);
    game.Tap(*row[3]->object);
    game.Run(0.1); // now they meet over the one between them
    game.Tap(*row[2]->object);
    EXPECT_TRUE(Shines(row[2]));
}

TEST(ColourGrid, WhatIsTappedDuringASwapIsPickedOnceBothItsRowsAreCleared) {
    Play game({.scene = "ColorsInOrder2", .store = {{key, 0}}});
    Arrange(game, {{17, 29}, {29, 17}, {8, 9}, {9, 8}, {20, 21}, {21, 20}});
    game.Tap(*Tile(17)->object);
    game.Tap(*Tile(29)->object);
    game.Press(*Tile(8)->object); // small hands press long: its row drops under the finger
    ASSERT_TRUE(game.RunUntil(IsAtRest));
    game.Release();
    EXPECT_TRUE(Shines(Tile(8)));

    ASSERT_EQ(Controller().Field().size(), 4u);
    float height = 0;
    for (const auto& row : Controller().Field()) {
        for (const auto& tile : row) EXPECT_NEAR(tile->transform->LocalPosition().y, height, 0.001);
        height += row.front()->transform->Scale().y;
    }
}

TEST(ColourGrid, TheBottomRowTakesTheColoursOnlyOfTheRowRightAboveIt) {
    Play game({.scene = "ColorsInOrder2"});
    const auto colorsOf = [](int row) {
        std::vector<Color> colors;
        for (const auto& tile : Controller().Field()[row])
            colors.push_back(tile->GetBelow<Engine::SpriteRenderer>()->color);
        return colors;
    };
    const std::vector<Color> own = colorsOf(0);
    for (const int row : {0, 2, side + 1}) Controller().RecoloringLastLine(row);
    EXPECT_EQ(colorsOf(0), own);
    Controller().RecoloringLastLine(1);
    EXPECT_EQ(colorsOf(0), colorsOf(1));
}

TEST(ColourGrid, KeepsTheRewardOfWhoLeavesDuringTheLastClearing) {
    Play game({.scene = "ColorsInOrder2", .store = {{"ResourceCount-Diamonds", 0}}});
    Hand hand(game);
    game.Run(untilMixed);
    Solve(game, hand);
    ASSERT_TRUE(game.RunUntil([] { return Preferences::Has(key); }));
    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_EQ(RealClub::Diamonds(), 10);
}

} // namespace
