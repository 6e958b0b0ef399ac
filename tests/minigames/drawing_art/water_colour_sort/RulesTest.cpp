#include "Solver.h"

#include "minigames/drawing_art/water_colour_sort/levels/DefaultLevelGenerator.h"

#include <gtest/gtest.h>

namespace Game::DrawClub::WaterColorSort {
namespace {

TEST(WaterColorSortRules, TheTopColourIsPouredAsFarAsThereIsRoom) {
    const struct {
        Liquids source, target;
        int poured; ///< 0: it is refused
    } cases[] = {
        {{0, 1, 1}, {}, 2},  {{1, 0, 1}, {1}, 1},    {{1, 1, 1}, {0, 2, 1}, 1},
        {{0, 1}, {1, 0}, 0}, {{1}, {0, 0, 0, 1}, 0}, {{1, 1, 1, 1}, {}, 0},
        {{}, {}, 0},
    };
    for (auto [source, target, poured] : cases) {
        SCOPED_TRACE(testing::PrintToString(Filling{source, target}));
        ASSERT_EQ(CanPour(source, target), poured > 0);
        if (poured == 0) continue;
        const Liquids left(source.begin(), source.end() - poured);
        Liquids filled = target;
        filled.insert(filled.end(), size_t(poured), source.back());
        EXPECT_EQ(Pour(source, target), poured);
        EXPECT_EQ(source, left);
        EXPECT_EQ(target, filled);
    }
}

TEST(WaterColorSortRules, TellsSolvedLevelsAndDeadEndsFromThoseThatGoOn) {
    const struct {
        const char* what;
        Filling flasks;
        bool isSolved, isDeadEnd;
    } cases[] = {
        {"sorted", {{0, 0, 0, 0}, {}, {1, 1, 1, 1}}, true, false},
        {"one colour in two flasks", {{0, 0}, {0, 0}}, false, false},
        {"no pour", {{0, 0, 1, 0}, {1, 1, 0, 1}}, false, true},
        {"one of several pours joins a colour", {{1, 0, 0}, {1, 1, 0}, {0, 1, 2, 2}, {2, 2}}, false, false},
        {"only to and fro", {{1, 0, 0}, {2, 0, 0}, {1, 2, 2, 1}, {3, 3, 1, 3}, {3, 2}}, false, true},
        {"stripes can be joined, but not all", {{2, 2, 1, 0}, {1, 1, 0, 0}, {2}, {2, 1, 0}}, false, true},
        {"a pour into the empty flask comes first", {{0, 0, 1, 1}, {1, 1, 0, 0}, {}}, false, false},
    };
    for (const auto& each : cases) {
        EXPECT_EQ(IsSolved(each.flasks), each.isSolved) << each.what;
        EXPECT_EQ(IsDeadEnd(each.flasks), each.isDeadEnd) << each.what;
    }
}

TEST(WaterColorSortLevels, HaveFourOfEachColourAndCanBeSolved) {
    Random::Seed(1);
    std::set<Filling> different;
    for (int i = 0; i < 100; ++i) {
        const int colors = 3 + i % 2;
        const Filling level = DefaultLevelGenerator::GenerateLevel(colors + 1, colors, 25 + i % 56);
        SCOPED_TRACE(testing::PrintToString(level));
        ASSERT_EQ(level.size(), size_t(colors + 1));
        std::vector<int> ofColor(colors);
        for (const Liquids& flask : level) {
            EXPECT_LE(flask.size(), 4u);
            for (const int color : flask) ++ofColor.at(size_t(color));
        }
        EXPECT_EQ(ofColor, std::vector(colors, 4));
        EXPECT_TRUE(WayTo(IsSolved, level));
        if (!IsSolved(level)) different.insert(level);
    }
    EXPECT_GT(different.size(), 90u);
}

} // namespace
} // namespace Game::DrawClub::WaterColorSort
