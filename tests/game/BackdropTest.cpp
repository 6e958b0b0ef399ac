#include "Play.h"

#include "engine/draw/Display.h"

using namespace Engine;

namespace {

/// A scene whose camera stands still before a backdrop.
class Backdrop : public testing::TestWithParam<const char*> {};

/// On squarer screens than this the camera's coloured bands fill what is left above and below.
constexpr float usualBands = 1.2f;

void SwitchBands(bool on) {
    for (const char* band : {"Above", "Below"})
        if (const auto found = Camera::Main()->object->Find(band)) found->SetActive(on);
}

void ExpectFull(Play& game, int width, int height, float bandsBelow = usualBands) {
    Display::Resize(width, height);
    SwitchBands(float(width) / float(height) < bandsBelow);
    game.Run(0.1); // what keeps to the screen's edges moves there
    const Ref<Texture> picture = Camera::Main()->TakePicture(width, height, true);
    const auto bare = [&](int x, int y) { return picture->Get(x, y).a < 0.99f; };
    int above = 0, below = 0, left = 0, right = 0;
    for (int x = 0; x < width; ++x) below += bare(x, 0), above += bare(x, height - 1);
    for (int y = 0; y < height; ++y) left += bare(0, y), right += bare(width - 1, y);
    EXPECT_EQ(above + below + left + right, 0)
        << width << "x" << height << ", bare pixels above " << above << ", below " << below << ", left "
        << left << ", right " << right;
    Display::Resize(1280, 720);
}

void ExpectFullEverywhere(Play& game, float bandsBelow = usualBands) {
    for (const auto& [width, height] : {std::pair(1092, 984), {1080, 928}, {1088, 906}, {1280, 540}})
        ExpectFull(game, width, height, bandsBelow);
}

} // namespace

/// A nearly square tablet sees more above and below, a long phone more at the sides.
TEST_P(Backdrop, FillsEachScreen) {
    Play game({.scene = GetParam()});
    game.Run(5); // the contestants are presented, or the camera comes from elsewhere
    ExpectFullEverywhere(game);
}

TEST(ColorsInOrder, IsFullFromItsFirstViewOn) {
    Play game({.scene = "ColorsInOrder"});
    ExpectFullEverywhere(game);
}

TEST(MusicVideo, IsFullAboveItsOpenCatalogue) {
    Play game({.scene = "MusicVideo"});
    game.Run(1);
    game.Touch("/Stories/New");
    game.Run(1);
    ExpectFullEverywhere(game, 1.25f); // the camera is farther off there
}

/// Above it there is only the sky's colour.
TEST(Map, ReachesTheSidesOfALongPhone) {
    Play game({.scene = "Map"});
    ExpectFull(game, 1280, 540);
}

INSTANTIATE_TEST_SUITE_P(Scenes, Backdrop,
                         testing::Values("Drums", "Guitar", "Piano", "Trumpet", "Gymnastics", "FreePainting",
                                         "WaterGun", "DJGame", "DanceBattle", "IceCreamCreation",
                                         "Volleyball", "MixColors", "Soccer", "Scrapbooking",
                                         "WaterColorSort", "Tennis", "FindTheDoll",
                                         "NumbersPainting_SelectPicture", "NumbersPainting", "ColorsInOrder2",
                                         "MainMenu", "Hoops", "RurerEdar_ConnectPair"),
                         [](const auto& scene) { return std::string(scene.param); });
