/*
 * Checks how pictures are packed into the layers of a texture array: how many layers are made,
 * when the array grows, which pictures are read again, moved or stored at half size, and whether
 * the colours on screen survive that. Gallery draws coloured squares, and the tests then compare
 * pixels, vertices and layer counts. Two tests drive Atlas directly, a frame at a time, in the
 * order BeginFrame, Place, MakeRoom. The atlas is static and outlives a test, so several begin
 * with Atlas::StartAnew or Gl::Close. FreeRoom is tested by itself with random boxes.
 */
#include "Painted.h"

#include "engine/device/Quality.h"
#include "engine/device/Screen.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/FreeRoom.h"
#include "engine/draw/Gl.h"
#include "engine/draw/TextureArea.h"

using namespace Engine;

namespace {

/// Square pictures, red, green and blue in turn, one unit wide, in rows of eight.
class Gallery : public Painted {
public:
    // The side is also the number of pixels per unit, so 100 and 1100 pixels look alike on screen
    // but need different room in the array. With a count of 0 the loop is skipped, which leaves
    // just a camera and its pass.
    Gallery(int count, int side) : Painted(R"({ "Camera": { "Camera": { "clearColor": "#000000" } } })") {
        constexpr Texture::Pixel colors[] = {{255, 0, 0, 255}, {0, 255, 0, 255}, {0, 0, 255, 255}};
        const auto pixels = float(side);
        for (int i = 0; i < count; ++i) {
            shown.push_back(Object::New<SpriteRenderer>("Picture"));
            shown.back()->sprite = Sprite::New(Texture::New(side, side, colors[i % 3]),
                                               {0, 0, pixels, pixels}, {0.5f, 0.5f}, pixels);
            shown.back()->transform->SetPosition(PlaceOf(i));
        }
        // Draws once, so that Drawn() and StoredWidth() have vertices to read as soon as the
        // constructor is done.
        Frame();
    }
    ~Gallery() {
        // The renderers in shown are still alive here, so their sprites must be let go first;
        // otherwise the textures would still be in use when the unused ones are unloaded.
        for (const Ref<SpriteRenderer>& one : shown) one->sprite = nullptr;
        Resources::UnloadUnused();
        Run(0.1);
    }
    // Picture 9 is the second of the second row: 9 % 8 - 4 = -3 and 9 / 8 - 3 = -2. The division
    // must stay one of integers, or the rows would slant.
    static Vec2 PlaceOf(int i) { return {float(i % 8 - 4), float(i / 8 - 3)}; }
    static const DrawList& Drawn() { return Drawing::Passes().front()->list; }
    /// Pixels in the array along the lower edge of a picture that is drawn.
    static int StoredWidth(size_t i) {
        const auto& corners = Drawn().Vertices();
        // Corners 0 and 1 of a quad are the ends of its lower edge, with u in 65535ths of the
        // array's side. The index counts the quads drawn, not places in shown: if one picture is
        // enabled, its index is 0.
        return int(std::lround((corners[i * 4 + 1].u - corners[i * 4].u) / 65535.0 * Atlas::side));
    }

    std::vector<Ref<SpriteRenderer>> shown;
};

} // namespace

TEST(Atlas, FourBackdropsShareALayer) {
    const int before = Atlas::LayerCount();
    Gallery gallery(8, 1024);
    // Eight squares of 1024 in two layers means four in each. The count from before is added
    // because the array may already have layers when the test begins.
    EXPECT_LE(Atlas::LayerCount(), before + 2);
    EXPECT_EQ(Gallery::Drawn().Vertices().size(), 8u * 4);
    EXPECT_EQ(Gallery::StoredWidth(7), 1024);
}

TEST(Atlas, GrowsOnlyForWhatIsInViewAtOnceAndLosesNothingByIt) {
    Gallery gallery(4, 1100); // each needs a layer
    Atlas::StartAnew();
    for (size_t one = 0; one < 4; ++one) {
        // With one picture enabled at a time, each newcomer has to take over the single layer from
        // the one before it.
        for (size_t i = 0; i < 4; ++i) gallery.shown[i]->SetEnabled(i == one);
        gallery.Run(0.2);
        EXPECT_EQ(gallery.At(float(one) - 4, -3), std::string(1, "rgbr"[one]));
    }
    EXPECT_EQ(Atlas::LayerCount(), 1);

    for (const auto& one : gallery.shown) one->SetEnabled(true);
    gallery.Frame();
    EXPECT_EQ(Atlas::LayerCount(), 4);
    EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3) + gallery.At(-1, -3), "rgbr");
}

TEST(Atlas, TakesLittleMemoryForTheFirstPictureAndLosesNothingWhenItGrows) {
    constexpr int side = 100, large = 1500;
    // The array has to be made anew here, since a size reached in an earlier test would hide how
    // small it starts.
    Gl::Close();
    Atlas::StartAnew();
    Gallery gallery(3, side);
    EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3), "rgb");
    EXPECT_EQ(Atlas::UsedSide(), Atlas::side / 2);

    // At 1500 pixels per unit the new picture is still one unit wide, so the same three points can
    // be compared. Its red and blue neighbours are left alone and must come through the growth.
    gallery.shown[1]->sprite =
        Sprite::New(Texture::New(large, large, {0, 255, 0, 255}), {0, 0, large, large}, {0.5f, 0.5f}, large);
    EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3), "rgb");
    EXPECT_EQ(Atlas::UsedSide(), Atlas::side);
}

TEST(Atlas, ReadsLittleAgainWhenItGrowsOrMakesRoom) {
    struct Counted : Picture {
        using Picture::Picture;
        // Leaves the pixels unwritten, for only the number of reads matters. The counter is
        // mutable because Read is const.
        void Read(uint8_t*) const override { ++reads; }
        mutable std::atomic<int> reads = 0;
    };
    Gallery gallery(0, 0);
    Counted wide(Atlas::largest, 1900), small(100, 100), first(2050, 2050), second(2050, 2050);
    // Does by hand what a frame asks of the atlas, twice over. ASSERT_TRUE returns from the lambda
    // alone, so after a failed draw the test itself goes on.
    auto show = [&](std::initializer_list<Picture*> pictures) {
        for (int frame = 0; frame < 2; ++frame) {
            Atlas::BeginFrame();
            for (Picture* picture : pictures) Atlas::Place(*picture);
            Atlas::MakeRoom();
            ASSERT_TRUE(Gl::Draw(*Drawing::Passes().front()));
        }
    };
    Atlas::StartAnew();
    show({&wide, &small});
    show({&wide, &first}); // grows; it would not help if the small one went
    show({&wide});
    show({&wide, &second}); // takes the place of the first, though the small one is unseen for longer
    show({&wide, &small});
    EXPECT_EQ(Atlas::LayerCount(), 2);
    // The wide picture is in all five scenes and the small one in the first and last, yet each may
    // be read just once: neither may lose its place to the two of 2050.
    EXPECT_EQ(wide.reads, 1);
    EXPECT_EQ(small.reads, 1);

    Counted stray(200, 200), last(Atlas::largest, Atlas::largest);
    Atlas::Remove(second);
    show({&stray, &wide});
    Atlas::Remove(wide);
    show({&stray, &small, &last}); // small ones lie in both layers, and move together
    EXPECT_EQ(Atlas::LayerCount(), 2);
    EXPECT_EQ(last.reads, 1);
    // One read each for small and stray, so making room for the last picture must not cost them a
    // second one.
    EXPECT_EQ(small.reads + stray.reads, 2);
}

TEST(Atlas, WhatMovesForALargePictureLooksAsBefore) {
    Gallery gallery(4, 100); // red, green, blue, red
    Atlas::StartAnew();
    // Swaps in a texture of another size but the same colour, and the sprite stays one unit wide,
    // so the expected letters don't change with the size.
    const auto enlarge = [&](size_t i, int side) {
        const auto pixels = float(side);
        const Color color = gallery.shown[i]->sprite->GetTexture()->Get(0, 0);
        gallery.shown[i]->sprite = Sprite::New(Texture::New(side, side, Texture::Pixel::Of(color)),
                                               {0, 0, pixels, pixels}, {0.5f, 0.5f}, pixels);
    };
    // Enables exactly the pictures named and returns their colours in the order given. It looks in
    // each of three frames but keeps the last look, so what counts is the picture after any moves.
    const auto see = [&](std::initializer_list<size_t> which) {
        for (size_t i = 0; i < 4; ++i) gallery.shown[i]->SetEnabled(std::ranges::count(which, i) > 0);
        std::string seen;
        for (int frame = 0; frame < 3; ++frame) {
            gallery.Frame();
            seen.clear();
            for (size_t i : which) seen += gallery.At(float(i) - 4, -3);
        }
        return seen;
    };
    enlarge(2, 1900);
    enlarge(3, 2050);
    EXPECT_EQ(see({0, 2}), "rb");
    EXPECT_EQ(see({2, 3}), "br"); // in two layers
    EXPECT_EQ(see({2}), "b");
    enlarge(1, 200);
    EXPECT_EQ(see({1, 2}), "gb"); // the second takes the place of the largest
    EXPECT_EQ(see({0, 1}), "rg"); // one in each layer
    EXPECT_EQ(see({0, 1, 3}), "rgr");
    EXPECT_EQ(Atlas::LayerCount(), 2);
}

TEST(Atlas, ALargeTextureIsSentWholeAndSoIsWhatChangesOfIt) {
    constexpr int side = 1000, bands = 8;
    Gallery gallery(1, side);
    const Ref<Texture> texture = gallery.shown[0]->sprite->GetTexture();
    // Looks at the middle of each band from the bottom up. The picture spans -3.5 to -2.5, so band
    // 0 is seen at -3.4375 and band 7 at -2.5625.
    const auto see = [&] {
        std::string seen;
        for (int band = 0; band < bands; ++band) seen += gallery.At(-4, -3.5f + (float(band) + 0.5f) / bands);
        return seen;
    };
    Camera::Main()->halfHeight = 1;
    Camera::Main()->transform->SetPosition({-4, -3, -10});
    EXPECT_EQ(see(), "rrrrrrrr");
    // Bands are 125 rows high and take turns from green: row 124 gives 124 * 8 / 1000 = 0, green,
    // and row 125 gives 1, blue.
    for (int y = 0; y < side; ++y)
        std::fill_n(&texture->Pixels()[size_t(y * side)], side,
                    Texture::Pixel::Of(y * bands / side % 2 ? Color(0, 0, 1) : Color(0, 1, 0)));
    // The area starts at row 125, so the lowest band is changed in memory but not sent. That is
    // why the expected string begins with the old red instead of green.
    UploadArea(*texture, {0, side / bands, side, side});
    EXPECT_EQ(see(), "rbgbgbgb");
}

TEST(Atlas, IsSizedForANewSceneAndKeptWhereThatWastesLittle) {
    struct Plain : Picture {
        using Picture::Picture;
        void Read(uint8_t*) const override {}
    } picture(1000, 1000);
    Atlas::StartAnew();
    struct {
        int layersLoaded;
        bool isLarge;
        int layersMade;
    } const scenes[] = {{2, true, 2}, {15, true, 7},  {4, true, 7},
                        {2, true, 2}, {16, false, 5}, {2, false, 1}};
    // The order of the cases matters, as the array passes from one to the next: 15 layers' worth
    // makes 7, the 4 after it keeps those 7, and the 2 after that shrinks it to 2.
    for (const auto& [loaded, isLarge, made] : scenes) {
        // Widened before multiplying, so that the product is worked out in 64 bits.
        Atlas::StartAnew(int64_t(loaded) * Atlas::side * Atlas::side);
        Atlas::BeginFrame();
        Atlas::Place(picture, isLarge);
        Atlas::MakeRoom();
        EXPECT_EQ(Atlas::LayerCount(), made) << loaded;
    }
}

TEST(Atlas, KeepsHalfOfWhatIsShownSmallAndAllOnceItIsShownLarge) {
    constexpr int side = 100;
    Gallery gallery(3, side);
    Camera& camera = *Camera::Main();
    // Sets the zoom so that one unit, and so one picture, covers the given number of screen
    // pixels. On a screen 720 high, 100 pixels need a half height of 3.6.
    const auto see = [&](float pixelsWide) {
        camera.halfHeight = float(Screen::height) / 2 / pixelsWide;
        gallery.Frame();
    };
    see(side / 3);
    EXPECT_EQ(Gallery::StoredWidth(0), side) << "may change at any time";

    for (const auto& one : gallery.shown) one->sprite->GetTexture()->GetPicture()->mayChange = false;
    // Needed after the flag is cleared, because the pictures already lie in the array at full
    // width and being shown small doesn't shrink them, as the end of this test checks.
    Atlas::StartAnew();
    see(side / 3);
    EXPECT_EQ(Gallery::StoredWidth(0), side / 2);
    EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3), "rgb");
    see(side);
    EXPECT_EQ(Gallery::StoredWidth(0), side);
    see(side / 3);
    EXPECT_EQ(Gallery::StoredWidth(0), side) << "what pulses must not flip";
    EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3), "rgb");
}

TEST(Atlas, DrawsMoreThanItHoldsAndGetsSharpAgain) {
    constexpr int count = 13, side = 1100; // each needs a layer
    Gallery gallery(count, side);
    ASSERT_EQ(Gallery::Drawn().Vertices().size(), count * 4u);
    EXPECT_EQ(Gallery::Drawn().Batches().size(), 1u);
    std::string seen;
    size_t reduced = 0;
    for (int i = 0; i < count; ++i)
        if (Gallery::StoredWidth(size_t(i)) < side) reduced = size_t(i);
    // Also covers the case that no picture was reduced: the index is then still 0, picture 0 has
    // its full width, and the test stops here.
    ASSERT_LT(Gallery::StoredWidth(reduced), side);
    for (int i = 0; i < count; ++i) seen += gallery.At(Gallery::PlaceOf(i).x, Gallery::PlaceOf(i).y);
    EXPECT_EQ(seen, "rgbrgbrgbrgbr");

    for (size_t i = 0; i < count; ++i) gallery.shown[i]->SetEnabled(i == reduced);
    gallery.Run(3);
    // Index 0, not reduced, since the one picture left enabled has the only quad. Given the whole
    // array, it must return to full width.
    EXPECT_EQ(Gallery::StoredWidth(0), side);
    EXPECT_EQ(gallery.At(Gallery::PlaceOf(int(reduced)).x, Gallery::PlaceOf(int(reduced)).y),
              std::string(1, "rgb"[reduced % 3]));
}

TEST(Atlas, HalfOfAnOddWidthKeepsItsLastColumn) {
    PixelPicture picture(3, 1);
    picture.bytes = {9, 9, 9, 9, 9, 9, 9, 9, 200, 200, 200, 200};
    const auto pixels = AtlasPixels::Of(picture, 2);
    // Skips the rim: so many full padded rows below, then so many pixels at the left. Halving
    // three columns gives two, the first from the pair 9 and 9, the second from the lone 200.
    const int row = AtlasPixels::Padded(3, 2) * AtlasPixels::rim, at = AtlasPixels::rim;
    EXPECT_EQ((*pixels)[size_t(row + at) * 4], 9);
    EXPECT_EQ((*pixels)[size_t(row + at + 1) * 4], 200);
}

TEST(FreeRoom, BoxesOfManySizesComeAndGoWithoutOverlapOrWaste) {
    constexpr int side = 2112, sheets = 4;
    // A fixed seed gives the same boxes in each run, so a failure can be repeated.
    Random::Seed(1);
    FreeRoom room(side);
    std::vector<FreeRoom::Box> boxes;
    auto rectOf = [](const FreeRoom::Box& box) {
        return Rect(float(box.x), float(box.y), float(box.width), float(box.height));
    };
    double filled = 0, sum = 0;
    int fullCount = 0;
    for (int round = 0; round < 5000; ++round) {
        // Sides are multiples of 8, from 24 up to 240, and up to 1040 in each tenth round, so that
        // large boxes must find room among small ones.
        const int longest = round % 10 == 0 ? 130 : 30;
        const auto box = room.Take(Random::Int(3, longest) * 8, Random::Int(3, longest) * 8, sheets);
        if (box) {
            ASSERT_LE(std::max(box->x + box->width, box->y + box->height), side);
            for (const FreeRoom::Box& other : boxes)
                ASSERT_FALSE(other.sheet == box->sheet && rectOf(other).Overlaps(rectOf(*box)));
            boxes.push_back(*box);
            filled += box->width * box->height;
            continue;
        }
        // The share filled is measured just when a box is refused, which is when wasted room
        // shows. The refused box is dropped, not tried again.
        sum += filled / (sheets * side * side);
        ++fullCount;
        for (int i = 0; i < 20; ++i) { // the oldest go
            filled -= boxes.front().width * boxes.front().height;
            room.GiveBack(boxes.front());
            boxes.erase(boxes.begin());
        }
    }
    // Were no box ever refused, this would be 0 / 0, which is not greater than 0.5, so the test
    // would fail instead of passing unmeasured.
    EXPECT_GT(sum / fullCount, 0.5);
    RecordProperty("filled", Text(sum / fullCount));
    for (const FreeRoom::Box& box : boxes) room.GiveBack(box);
    EXPECT_EQ(room.SheetCount(), 0);
}

TEST(Atlas, TheLowestQualityHalvesPicturesOnceCostlyChangesAreAllowed) {
    Gallery gallery(3, 1100);
    Ref<Texture> lines = Texture::New(16, 16, {0, 0, 0, 255});
    // The width is even, so steps of two hit the even columns in each row: white and black lines
    // one pixel wide.
    for (int i = 0; i < 16 * 16; i += 2) lines->Set(i % 16, i / 16, {1, 1, 1, 1});
    lines->Upload();
    gallery.shown[0]->sprite = Sprite::New(lines, {0, 0, 16, 16}, {0, 0}, 1);
    // The view is 13 units high, so 130 pixels give ten to a unit. Pixel 70 lies at 0.55, in
    // column 4 of the lines, which is white, and pixel 80 at 1.55, in black column 5. Halving
    // blends such neighbours to grey, and the difference goes.
    const auto contrastAt = [](int level, bool costlyChanges) {
        Quality::Set(level, costlyChanges);
        Ref<Texture> picture = Camera::Main()->TakePicture(130, 130);
        return std::abs(picture->Get(70, 70).r - picture->Get(80, 70).r);
    };
    const int usual = Quality::Current();
    EXPECT_GT(contrastAt(0, false), 0.7f);
    EXPECT_LT(contrastAt(0, true), 0.1f);
    EXPECT_NEAR(Camera::Main()->TakePicture(130, 130)->Get(70, 70).r, 0.5f, 0.1f); // grey, not gone
    // Comes last so that the usual quality is also back in force for the tests that follow.
    EXPECT_GT(contrastAt(usual, true), 0.7f);
}

TEST(Atlas, AChipWithTheSmallestTexturesDrawsAllHalfAsSharp) {
    auto contrastOfThinLines = [](int limit) {
        // The limit is set before Gl is closed and the gallery draws, so that what is then made
        // anew is made under it.
        Gl::LimitTextures(limit);
        Gl::Close();
        Gallery gallery(3, 1100); // the array grows on the way
        EXPECT_EQ(gallery.At(-4, -3) + gallery.At(-3, -3) + gallery.At(-2, -3), "rgb");
        Ref<Texture> lines = Texture::New(16, 16, {0, 0, 0, 255});
        for (int i = 0; i < 16 * 16; i += 2) lines->Set(i % 16, i / 16, {1, 1, 1, 1});
        lines->Upload();
        gallery.shown[0]->sprite = Sprite::New(lines, {0, 0, 16, 16}, {0, 0}, 1);
        Ref<Texture> picture = Camera::Main()->TakePicture(130, 130);
        return std::abs(picture->Get(70, 70).r - picture->Get(80, 70).r);
    };
    EXPECT_LT(contrastOfThinLines(2048), 0.1f);
    // The largest int lifts the limit again, which also keeps it from the tests that follow.
    EXPECT_GT(contrastOfThinLines(std::numeric_limits<int>::max()), 0.7f);
}
