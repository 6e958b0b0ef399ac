#include "bake/Outline.h"

#include <gmock/gmock.h>

using Engine::Vec2;
using testing::UnorderedElementsAre;

namespace Bake {
namespace {

std::vector<std::vector<Vec2>> Around(const std::vector<std::string>& rows, int zoom) {
    const int width = int(rows[0].size()) * zoom, height = int(rows.size()) * zoom;
    std::vector<uint8_t> rgba(size_t(width * height) * 4);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            rgba[size_t(y * width + x) * 4 + 3] = rows[size_t(y / zoom)][size_t(x / zoom)] == '#' ? 255 : 40;
    return Outlines(rgba, width, height, 1);
}

TEST(Outline, FollowsNotchesAndHoles) {
    const auto lines = Around({"####", //
                               "#..#", //
                               "####", //
                               "##.."},
                              10);
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_THAT(lines[0], UnorderedElementsAre(Vec2{0, 0}, Vec2{40, 0}, Vec2{40, 30}, Vec2{20, 30},
                                               Vec2{20, 40}, Vec2{0, 40}));
    EXPECT_THAT(lines[1], UnorderedElementsAre(Vec2{10, 10}, Vec2{30, 10}, Vec2{30, 20}, Vec2{10, 20}));
}

TEST(Outline, KeepsPiecesThatTouchAtACornerApart) {
    EXPECT_EQ(Around({"#.", ".#"}, 10).size(), 2u);
    EXPECT_EQ(Around({"..", ".."}, 10).size(), 0u);
}

} // namespace
} // namespace Bake
