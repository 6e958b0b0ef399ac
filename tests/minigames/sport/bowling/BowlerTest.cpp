#include "minigames/sport/bowling/score/Bowler.h"

#include <gtest/gtest.h>

using namespace Game::Bowling;

TEST(BowlingScore, MarksAndBonuses) {
    const struct {
        const char* what;
        std::vector<std::vector<int>> balls; // of a match with four frames
        std::string marks;                   // n: a number
        std::vector<int> frames;
    } cases[] = {
        {"a miss settles a strike", {{10}, {0, 4}, {5}}, "X-nn", {10, 4, 5, 0}},
        {"a strike earns one ball", {{10}, {3, 4}}, "Xnn", {13, 7, 0, 0}},
        {"strikes earn two at most", {{10}, {10}, {10}, {10}}, "XXXX", {30, 30, 20, 10}},
        {"a spare earns ten, with the next ball", {{6, 4}, {2, 8}}, "n/n/", {20, 10, 0, 0}},
        {"all with the second ball is a spare", {{0, 10}, {1, 0}}, "-/n-", {20, 1, 0, 0}},
        {"the last spare is paid at once", {{}, {}, {}, {3, 7}}, "n/", {0, 0, 0, 20}},
        {"two last strikes", {{}, {}, {10}, {10, 10}}, "XXX", {0, 0, 30, 30}},
        {"a last strike alone earns nothing", {{}, {}, {}, {10, 4}}, "Xn", {0, 0, 0, 14}},
        {"all with the very last ball", {{}, {}, {}, {0, 10}}, "-X", {0, 0, 0, 20}},
    };
    for (const auto& match : cases) {
        SCOPED_TRACE(match.what);
        Bowler bowler(0, 4);
        std::string marks;
        for (size_t set = 0; set < match.balls.size(); ++set)
            for (int pins : match.balls[set]) marks += "n-/X"[int(bowler.Record(int(set), pins, 10))];
        EXPECT_EQ(marks, match.marks);
        int total = 0;
        for (int set = 0; set < 4; ++set) {
            total += match.frames[set];
            EXPECT_EQ(bowler.CalculateTotal(set), total) << "frame " << set;
        }
    }
}
