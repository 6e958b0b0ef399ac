/*
 * Checks the conversion between RGB and HSB in both directions, and the blending of two HSB
 * colours. Hue is a fraction of the full circle, so each of the six sectors is 1/6 wide.
 */
#include "clubs/dance_draw/color_picker/HSBColor.h"

#include <gtest/gtest.h>

namespace Location::DrawClub::ColorPicker {

// Puts the four HSB parts into a Color only to use its comparison with tolerance.
static void ExpectNear(HSBColor is, HSBColor should) {
    EXPECT_TRUE(
        Engine::NearlyEqual(Color{is.h, is.s, is.b, is.a}, Color{should.h, should.s, should.b, should.a}))
        << is.ToString() << " for " << should.ToString();
}

TEST(HSBColor, ConvertsBothWaysInEverySector) {
    // For {0.4, 0.8, 0.6} the brightness is the largest part, 0.8, the saturation (0.8 - 0.4) /
    // 0.8 = 0.5, and the hue (2 + (0.6 - 0.4) / 0.4) / 6 = 5/12. Greys have no hue and use 0.
    const std::pair<Color, HSBColor> cases[] = {{{1, 0, 0}, {0, 1, 1}},
                                                {{1, 1, 0}, {1 / 6.f, 1, 1}},
                                                {{1, 0.5f, 0}, {1 / 12.f, 1, 1}},
                                                {{0.5f, 1, 0}, {3 / 12.f, 1, 1}},
                                                {{0.4f, 0.8f, 0.6f}, {5 / 12.f, 0.5f, 0.8f}},
                                                {{0, 0.5f, 1}, {7 / 12.f, 1, 1}},
                                                {{0.5f, 0, 1}, {9 / 12.f, 1, 1}},
                                                {{1, 0, 0.5f}, {11 / 12.f, 1, 1}},
                                                {{0.3f, 0.3f, 0.3f}, {0, 0, 0.3f}},
                                                {{0, 0, 0, 0.5f}, {0, 0, 0, 0.5f}}};
    for (const auto& [color, hsb] : cases) {
        ExpectNear(HSBColor(color), hsb);
        EXPECT_TRUE(Engine::NearlyEqual(hsb.ToColor(), color)) << hsb.ToString();
    }
    // Hue 1 closes the circle and is red again; anything above it isn't wrapped but gives black.
    EXPECT_EQ(HSBColor(1, 1, 1).ToColor(), (Color{1, 0, 0}));
    EXPECT_EQ(HSBColor(1.1f, 1, 1).ToColor(), (Color{0, 0, 0}));
}

TEST(HSBColor, BlendsTheShortWayRoundAndBorrowsAMissingHue) {
    // From 0.9 to 0.3 the short way is 0.4 upwards through 1, so halfway is 1.1, which wraps to
    // 0.1.
    ExpectNear(HSBColor::Lerp({0.9f, 1, 1}, {0.3f, 0.5f, 1}, 0.5f), {0.1f, 0.75f, 1});
    ExpectNear(HSBColor::Lerp({0.1f, 1, 1}, {0.7f, 1, 1}, 0.5f), {0.9f, 1, 1});
    // Black has neither hue nor saturation and borrows both, so only brightness and alpha are
    // halved. White, below, lacks only the hue, and its saturation of 0 does take part.
    ExpectNear(HSBColor::Lerp({0.4f, 0.8f, 1}, {0, 0, 0, 0}, 0.5f), {0.4f, 0.8f, 0.5f, 0.5f});
    ExpectNear(HSBColor::Lerp({0, 0, 1}, {0.6f, 1, 1}, 0.5f), {0.6f, 0.5f, 1});
}

} // namespace Location::DrawClub::ColorPicker
