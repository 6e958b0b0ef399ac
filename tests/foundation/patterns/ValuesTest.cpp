#include "Play.h"
#include "foundation/spare/patterns/EnumExtensions.h"
#include "foundation/spare/patterns/NumberExtensions.h"

#include <gmock/gmock.h>

using Game::Scripts::Extensions::EnumExtensions;
using Game::Scripts::Utils::GetRandomEnumValue;
using testing::ElementsAre;

enum class Topping : std::int32_t { None = 0, Nuts = 1, Cream = 2, Cherry = 1024 };
enum class Side : std::int32_t { Left = 1, Right = 2 };
template <> inline constexpr bool Engine::isFlags<Topping> = true;
template <> inline constexpr bool Engine::isFlags<Side> = true;
enum class Cone : std::int32_t { Plain, Dipped, Tall, TallAndDipped };

TEST(EnumExtensions, ListsTheFlagsThatAreSet) {
    EXPECT_THAT(EnumExtensions::GetFlags(Topping(1025)),
                ElementsAre(Topping::None, Topping::Nuts, Topping::Cherry));
    EXPECT_THAT(EnumExtensions::GetFlags(Topping::None), ElementsAre(Topping::None));
    EXPECT_THAT(EnumExtensions::GetFlags(Side(0)), ElementsAre());
    EXPECT_THAT(EnumExtensions::GetFlags(Cone::Tall), ElementsAre(Cone::Plain, Cone::Tall));
}

TEST(EnumExtensions, DrawsOnlyWhatPasses) {
    Random::Seed(1);
    std::set<Cone> drawn;
    for (int i = 0; i < 50; ++i)
        drawn.insert(GetRandomEnumValue<Cone>([](Cone it) { return it != Cone::Tall; }));
    EXPECT_THAT(drawn, ElementsAre(Cone::Plain, Cone::Dipped, Cone::TallAndDipped));
    EXPECT_EQ(GetRandomEnumValue<Side>([](Side) { return false; }), Side(0));
    EXPECT_NE(GetRandomEnumValue<Side>(), Side(0));
}

TEST(EnumerableExtensions, StepsThroughAList) {
    const std::vector<int> list{1, 2, 1, 3};
    for (const auto& [current, next] : {std::pair{1, 2}, {2, 1}, {3, 1}, {9, 1}})
        EXPECT_EQ(EnumerableExtensions::GetNextOrFirst(list, current), next) << current;
    EXPECT_EQ(EnumerableExtensions::GetNextOrFirst(std::vector<int>(), 5), 0);

    std::string seen;
    EnumerableExtensions::ForEach(list, [&](int it, int index) { seen += Text(index, ":", it, " "); });
    EnumerableExtensions::ForEach(list, [&](int it) { seen += Text(it); });
    EXPECT_EQ(seen, "0:1 1:2 2:1 3:3 1213");
}

TEST(SizeConversion, HasTwoDecimals) {
    using Sizes = SizeConversionExtensions;
    EXPECT_EQ(Sizes::ToSize(1536, Sizes::SizeUnits::KB), "1.50");
    EXPECT_EQ(Sizes::ToSize(std::int64_t(5) << 30, Sizes::SizeUnits::MB), "5120.00");
    EXPECT_EQ(Sizes::ToSize(INT64_MIN, Sizes::SizeUnits::Byte), "-9223372036854775808.00");
}
