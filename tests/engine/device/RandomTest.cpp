/*
 * Checks random numbers against fixed values, their ranges and how evenly they spread. Random
 * keeps one shared sequence that Seed restarts and each draw moves on, so the fixed values depend
 * on the order and number of draws since the seed.
 */
#include "engine/device/Random.h"

#include <climits>
#include <gtest/gtest.h>
#include <regex>
#include <set>

using namespace Engine;

TEST(Random, SameSeedSameSequenceOnEveryDevice) {
    Random::Seed(7);
    std::vector<int> ints;
    for (int i = 0; i < 5; ++i) ints.push_back(Random::Int(-1000, 1000));
    EXPECT_EQ(ints, (std::vector<int>{-407, 956, -181, 774, -708}));
    // Float and Uuid go on from where the five ints left the sequence, so one more draw above
    // would change both.
    EXPECT_EQ(Random::Float(0, 10), 5.47945f);
    EXPECT_EQ(Random::Uuid(), "47fe8121-64a7-4b6d-82c0-041d09a2c55e");
}

TEST(Random, IntsReachAllValuesAndNoOthers) {
    struct Case {
        int from, to;
        bool including;
        std::set<int> values;
    };
    // Int leaves out its second bound from either side, so 3 to 1 gives 3 and 2, yet equal bounds
    // give that one value. IntIncluding takes its bounds in either order.
    const Case cases[] = {
        {-2, 1, false, {-2, -1, 0}}, {-3, -1, false, {-3, -2}}, {4, 4, false, {4}},
        {-1, 1, true, {-1, 0, 1}},   {1, -1, true, {-1, 0, 1}}, {3, 1, false, {3, 2}},
    };
    Random::Seed(1);
    for (const Case& c : cases) {
        std::set<int> seen;
        for (int i = 0; i < 200; ++i) {
            seen.insert(c.including ? Random::IntIncluding(c.from, c.to) : Random::Int(c.from, c.to));
        }
        EXPECT_EQ(seen, c.values) << c.from << " " << c.to;
    }
    bool negative = false, positive = false; // the widest span must not overflow
    for (int i = 0; i < 50; ++i) (Random::IntIncluding(INT_MIN, INT_MAX) < 0 ? negative : positive) = true;
    EXPECT_TRUE(negative && positive);
}

TEST(Random, FloatsAndDiscFillTheirRange) {
    Random::Seed(2);
    float lowest = 9, highest = -9, farthest = 0;
    int inner = 0;
    for (int i = 0; i < 10000; ++i) {
        const float f = Random::Float(-3, 5);
        lowest = std::min(lowest, f), highest = std::max(highest, f);
        const auto [x, y] = Random::InDisc();
        const float r = std::hypot(x, y);
        farthest = std::max(farthest, r), inner += r < 0.5f;
    }
    // About 12 of 10000 draws from a span of 8 should fall within 0.01 of an end.
    EXPECT_TRUE(lowest >= -3 && lowest < -2.99f) << lowest;
    EXPECT_TRUE(highest <= 5 && highest > 4.99f) << highest;
    EXPECT_TRUE(farthest <= 1 && farthest > 0.99f) << farthest;
    // Half the radius encloses a quarter of the area, hence 2500; radii drawn evenly would give
    // about 5000.
    EXPECT_NEAR(inner, 2500, 150); // equally likely by area, not by radius
}

TEST(Random, UuidsAreVersion4) {
    const std::regex form("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}");
    std::set<std::string> seen;
    for (int i = 0; i < 1000; ++i) {
        const std::string uuid = Random::Uuid();
        EXPECT_TRUE(std::regex_match(uuid, form)) << uuid;
        EXPECT_TRUE(seen.insert(uuid).second);
    }
}
