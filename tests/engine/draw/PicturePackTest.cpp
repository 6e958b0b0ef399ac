/*
 * Writes packs of pictures to disk, opens them again and compares what comes back, pixels as well
 * as the facts stored beside them. Made paints the raw pixels, Packed joins them with a
 * PictureInfo, WritePack stores the pairs, and PicturePack finds and decodes them by name. The
 * last test damages a pack at random and expects a refusal by exception or by a false result,
 * never a crash.
 */
#include "engine/draw/PicturePack.h"
#include "engine/data/Text.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <random>

namespace Engine {
namespace {

using Pixels = std::vector<uint8_t>;

class PicturePackTest : public testing::Test {
protected:
    // The folder's name is already set here, because members are initialised before the
    // constructor's body runs.
    PicturePackTest() { std::filesystem::create_directories(folder); }
    ~PicturePackTest() override { std::filesystem::remove_all(folder); }

    // Named after the running test, so that tests of this fixture do not find each other's packs
    // when a folder is opened.
    const std::string folder =
        Text(testing::TempDir(), "packs_", testing::UnitTest::GetInstance()->current_test_info()->name());
};

// Rows follow each other from y = 0, with four bytes for each pixel. Parts should be 0 to 255,
// since the cast keeps only the low eight bits: 256 would become 0.
Pixels Made(int width, int height, const std::function<std::array<int, 4>(int x, int y)>& colour) {
    Pixels pixels;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            for (int part : colour(x, y)) pixels.push_back(uint8_t(part));
    return pixels;
}

// The number of pixels comes from the bytes alone, so the caller must see to it that width times
// height agrees with it.
std::pair<PictureInfo, std::string> Packed(std::string name, int width, int height, const Pixels& pixels) {
    return {PictureInfo{.name = std::move(name), .width = width, .height = height},
            PackPixels(pixels.data(), pixels.size() / 4)};
}

TEST_F(PicturePackTest, GivesBackEveryPixel) {
    // A fixed seed gives the same noise in every run, so a failure can be repeated.
    std::mt19937 random(5);
    std::map<std::string, Pixels> pictures{
        {"empty", Made(100, 100, [](int, int) { return std::array{0, 0, 0, 0}; })},
        {"soft rim", Made(90, 70, [](int x, int y) { return std::array{x, x, x + y / 9, x + 1}; })},
        {"slope", Made(256, 40, [](int x, int y) { return std::array{x, 255 - x, (x + 3 * y) & 255, 255}; })},
        {"noise", Made(64, 64,
                       [&](int, int) {
                           return std::array{int(random() & 255), int(random() & 255), int(random() & 255),
                                             int(random() & 255)};
                       })},
        {"steps", Made(64, 64, [&](int x, int y) {
             const int step = int(random() % 24) - 12;
             return std::array{128 + step, 128 - step, 100 + int(random() % 9), x & 8 ? 255 : 250 + y % 5};
         })}};
    std::vector<std::pair<PictureInfo, std::string>> packed;
    // Each picture is stored as a single row: "slope" with its 256 x 40 pixels becomes 10240 x 1.
    for (const auto& [name, pixels] : pictures)
        packed.push_back(Packed(name, int(pixels.size() / 4), 1, pixels));
    WritePack(folder + "/a.pack", packed);

    PicturePack pack;
    pack.Open(folder);
    for (const auto& [name, pixels] : pictures) {
        const PictureInfo* info = pack.Find(name);
        ASSERT_TRUE(info) << name;
        // Filled with 77 so that bytes which Decode leaves untouched are noticed, above all in the
        // picture that is all zeros.
        Pixels read(pixels.size(), 77);
        EXPECT_TRUE(pack.Decode(*info, read.data())) << name;
        EXPECT_EQ(read, pixels) << name;
    }
    // Smooth pictures must really shrink: 40960 bytes to fewer than 20480.
    EXPECT_LT(pack.Packed(*pack.Find("slope")).size(), pictures["slope"].size() / 2);
    // The beginning of a name is not enough to find a picture.
    EXPECT_EQ(pack.Find("slop"), nullptr);
}

TEST_F(PicturePackTest, KeepsWhatIsKnownOfAPicture) {
    auto picture = Packed("ui/a", 2, 1, Pixels(8, 9));
    // The size differs from the 2 x 1 stored pixels on purpose, so that neither can be mistaken
    // for the other.
    picture.first.size = {40, 30};
    picture.first.pivot = {20, 3};
    picture.first.visibleAt = {-4, 5};
    picture.first.rims = {1, 2, 3, 4};
    picture.first.outline = {{{0, 0}, {1, 0}, {1, 1}}, {{0.25f, 0.5f}}};
    WritePack(folder + "/ui.pack", {picture});
    WritePack(folder + "/other.pack", {Packed("b", 1, 1, Pixels(4))});

    PicturePack pack;
    pack.Open(folder);
    const PictureInfo* read = pack.Find("ui/a");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->size, picture.first.size);
    EXPECT_EQ(read->pivot, picture.first.pivot);
    EXPECT_EQ(read->visibleAt, picture.first.visibleAt);
    EXPECT_EQ(read->rims, picture.first.rims);
    EXPECT_EQ(read->outline, picture.first.outline);
    // Opening a folder reads all its packs; here each of the two holds one picture.
    EXPECT_EQ(pack.All().size(), 2u);
}

TEST_F(PicturePackTest, SurvivesDamagedFiles) {
    const Pixels slope = Made(50, 50, [](int x, int y) { return std::array{x * 3, y * 2, x ^ y, 255 - x}; });
    WritePack(folder + "/whole.pack", {Packed("slope", 50, 50, slope), Packed("twin", 50, 50, slope)});
    std::ifstream in(folder + "/whole.pack", std::ios::binary);
    const std::string whole(std::istreambuf_iterator<char>(in), {});

    std::mt19937 random(3);
    Pixels pixels(50 * 50 * 4);
    int refused = 0;
    for (int round = 0; round < 600; ++round) {
        std::string damaged = whole;
        for (int i = 0; i < 4; ++i) damaged[random() % damaged.size()] = char(random());
        // Every third round also cuts the file short, at times down to nothing.
        if (round % 3 == 0) damaged.resize(random() % damaged.size());
        const std::string file = Text(folder, "/damaged.pack");
        // The unnamed stream is closed at the end of this statement, so the whole file is written
        // before it is opened below.
        std::ofstream(file, std::ios::binary) << damaged;
        PicturePack pack;
        try {
            pack.Open(file);
            // Damage may change the stored width or height, and the buffer holds 50 x 50 pixels,
            // so pictures of another size are not decoded.
            for (const PictureInfo* picture : pack.All())
                if (picture->width == 50 && picture->height == 50 && !pack.Decode(*picture, pixels.data()))
                    ++refused;
        } catch (const std::runtime_error&) { ++refused; }
    }
    // A round can add nothing if its damage goes unnoticed, or two if both pictures fail to
    // decode.
    EXPECT_GT(refused, 200);
    EXPECT_THROW(PicturePack().Open(folder + "/none.pack"), std::runtime_error);
}

} // namespace
} // namespace Engine
