#include "Play.h"

#include "engine/draw/Display.h"

using namespace Engine;

namespace {

/// A scene whose camera stands still before a backdrop.
class Backdrop : public testing::TestWithParam<const char*> {
protected:
    ~Backdrop() override { Display::Resize(1280, 720); }
};

} // namespace

/// A nearly square tablet sees more above and below, a long phone more at the sides.
TEST_P(Backdrop, FillsEachScreen) {
    Play game({.scene = GetParam()});
    game.Run(5); // the contestants are presented, or the camera comes from elsewhere
    for (const auto& [width, height] : {std::pair(1088, 906), std::pair(1280, 540)}) {
        Display::Resize(width, height);
        game.Run(0.1); // what keeps to the screen's edges moves there
        const Ref<Texture> picture = Camera::Main()->TakePicture(width, height, true);
        const auto bare = [&](int x, int y) { return picture->Get(x, y).a < 0.99f; };
        int above = 0, below = 0, left = 0, right = 0;
        for (int x = 0; x < width; ++x) below += bare(x, 0), above += bare(x, height - 1);
        for (int y = 0; y < height; ++y) left += bare(0, y), right += bare(width - 1, y);
        EXPECT_EQ(above + below + left + right, 0)
            << width << "x" << height << ", bare pixels above " << above << ", below " << below << ", left "
            << left << ", right " << right;
    }
}

INSTANTIATE_TEST_SUITE_P(Scenes, Backdrop,
                         testing::Values("Drums", "Guitar", "Piano", "Trumpet", "Gymnastics", "FreePainting",
                                         "WaterGun", "DJGame", "DanceBattle", "IceCreamCreation",
                                         "Volleyball", "MixColors", "Soccer", "Scrapbooking",
                                         "WaterColorSort", "Tennis", "FindTheDoll",
                                         "NumbersPainting_SelectPicture", "NumbersPainting",
                                         "ColorsInOrder2"),
                         [](const auto& scene) { return std::string(scene.param); });
