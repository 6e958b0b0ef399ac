#include "framework/Utils.h"

#include "framework/Witness.h"
#include "framework/spare/utility/RandomList.h"
#include "framework/spare/utility/WeightedRandom.h"
#include <set>

namespace KOZ {

TEST(Draws, FindWhatFitsFromAnyPlace) {
    Engine::Play game(R"({ "Shelf": { "children": { "A": {}, "B": { "Camera": {} }, "C": {} } } })");
    const std::vector<int> list{1, 2, 3, 5};
    std::set<int> starts;
    for (int round = 0; round < 50; ++round) {
        EXPECT_EQ(Utils::GetRandomElement(list, [](int one) { return one % 2 == 0; }), 2);
        starts.insert(Utils::GetRandomIndex(list, [](int) { return false; }));
        EXPECT_EQ(
            Utils::GetRandomElement(game["Shelf"], [](Object& one) { return one.Get<Engine::Camera>(); })
                ->object->name,
            "B");
    }
    EXPECT_EQ(starts, (std::set{0, 1, 2, 3}));
    EXPECT_FALSE(Utils::GetRandomElement(game["A"], [](Object& one) { return &one; }));
    EXPECT_THROW(Utils::GetRandomIndex(std::vector<int>(), [](int) { return true; }), std::invalid_argument);
}

TEST(Draws, GiveOnlyValuesThatHaveAName) {
    enum class Coin { One = 1, Five = 5, Fifty = 50 };
    Random::Seed(1);
    std::set<std::string> names;
    for (int round = 0; round < 50; ++round) Utils::Add(names, Utils::GetRandomEnum<Coin>());
    EXPECT_EQ(Utils::ConvertToString(names), "Length = 3\n0:\tFifty\n1:\tFive\n2:\tOne\n");
}

TEST(RandomList, GoesRoundUntilItHasChangedMuch) {
    Random::Seed(1);
    Utility::RandomList<int> list{1, 2, 3, 4, 5, 6, 7, 8};
    const auto round = [&] {
        std::vector<int> drawn(list.size());
        for (int& one : drawn) one = list.Get();
        return drawn;
    };
    const std::vector<int> first = round();
    EXPECT_EQ(std::set(first.begin(), first.end()).size(), 8u);
    EXPECT_EQ(round(), first);
    list.ForceShuffle();
    EXPECT_NE(round(), first);

    for (bool staysInOrder : {true, false}) {
        list.pop_back();
        const std::vector<int> before = Utils::CopyList(list);
        list.Get();
        EXPECT_EQ(Utils::CopyList(list) == before, staysInOrder);
    }
    list.clear();
    EXPECT_EQ(list.Get(), 0);
}

TEST(WeightedRandom, DrawsByWeight) {
    const std::vector<float> lookups = WeightedRandom::CalcLookups({1, 1, 2});
    EXPECT_EQ(lookups, (std::vector{0.25f, 0.5f, 1.f}));
    for (auto [needle, index] : {std::pair{0.f, 0}, {0.3f, 1}, {0.5f, 1}, {0.9f, 2}, {1.01f, 2}})
        EXPECT_EQ(WeightedRandom::BinarySearch(needle, lookups), index) << needle;
    EXPECT_EQ(WeightedRandom::RandomW({}), -1);
    EXPECT_EQ(WeightedRandom::RandomW({0, 0}), -1);

    Random::Seed(1);
    int counts[3] = {};
    for (int round = 0; round < 1000; ++round) ++counts[WeightedRandom::RandomW({3, 0, 1})];
    EXPECT_NEAR(counts[0], 750, 50);
    EXPECT_EQ(counts[1], 0);
}

} // namespace KOZ
