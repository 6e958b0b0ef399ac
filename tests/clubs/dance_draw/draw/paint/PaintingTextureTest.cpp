#include "Play.h"

#include "clubs/dance_draw/draw/paint/FreePaintingScreen.h"
#include "clubs/dance_draw/draw/paint/TransparentTextureController.h"

namespace Location::DrawClub {
namespace {

using Engine::Sprite;
using Engine::Texture;

constexpr Texture::Pixel red{255, 0, 0, 255}, blue{0, 0, 255, 255}, clear{};

Ref<Sprite> Plain(Texture::Pixel color, int side = 128) {
    return Sprite::New(Texture::New(side, side, color), {0, 0, float(side), float(side)}, {0.5f, 0.5f}, 1);
}

/// A blue picture of 128 x 128 pixels, each a unit, with its corner at 0,0.
struct Paint : testing::Test {
    Paint() {
        renderer.sprite = original;
        painting.percent = 0.5f;
        PaintingTexture::textureProcess.Add(&links, [this] { ++counted; });
        PaintingTexture::textureFinished.Add(&links, [this] { ++finished; });
        Log::ResetCounts();
    }
    int Count(Texture::Pixel color) const {
        return int(std::ranges::count(renderer.sprite->GetTexture()->Pixels(), color));
    }
    void Sweep(void (PaintingTexture::*stamp)(Vec2)) {
        for (float x = 0; x < 128; x += 16)
            for (float y = 0; y < 128; y += 16) (painting.*stamp)({x, y});
    }

    Engine::Play game{
        R"({ "namespace": "Location.DrawClub", "Canvas": { "at": [64, 64], "SpriteRenderer": {}, "PaintingTexture": {},
        "TransparentTextureController": { "mainPaintingTextureController": "." } } })"};
    PaintingTexture& painting = game.Get<PaintingTexture>("Canvas");
    TransparentTextureController& controller = game.Get<TransparentTextureController>("Canvas");
    Engine::SpriteRenderer& renderer = game.Get<Engine::SpriteRenderer>("Canvas");
    Ref<Sprite> original = Plain(blue);
    int counted = 0, finished = 0;
    Connections links;
};

TEST_F(Paint, RevealsEachPixelOnceAndTheRestAtOnceInItsOwnCopy) {
    controller.RestartTextute(Plain(red));
    for (int twice = 0; twice < 2; ++twice) painting.ChangeTextureForPainting({64, 64});
    EXPECT_EQ(Count(red), 1255) << "the circle, without its rightmost and its topmost pixel";
    EXPECT_EQ(counted, 1255);
    Sweep(&PaintingTexture::ChangeTextureForPainting);
    EXPECT_EQ(counted, 128 * 128 / 2);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(Count(red), 128 * 128);
    EXPECT_EQ(original->GetTexture()->Pixels()[0], blue);

    controller.RestartTextute(original);
    painting.ChangeTextureForPainting({64, 64});
    EXPECT_EQ(Count(red), 128 * 128 - 1255) << "a new picture goes over the old one";
}

TEST_F(Paint, ReachesHalfABrushBeyondTheLeftEdgeAndRoundsHalvesToEven) {
    for (const auto& [x, paints] : {std::pair{-9.f, true}, {-9.5f, false}, {129.f, true}, {129.5f, false}}) {
        counted = 0;
        controller.RestartTextute(Plain(red));
        painting.ChangeTextureForPainting({x, 64});
        EXPECT_EQ(counted > 0, paints) << x;
    }
}

TEST_F(Paint, ColoursWithoutEndAndCleansToAnEnd) {
    controller.RestartTextute(nullptr);
    painting.paintColor = {1, 0, 0, 1};
    Sweep(&PaintingTexture::ChangeTexture);
    EXPECT_EQ(painting.currentResultPixels, Count(red));
    EXPECT_EQ(finished, 0);
    EXPECT_EQ(painting.GetColor({1, 1}), Color(1, 0, 0, 1));
    EXPECT_EQ(painting.GetColor({-50, 1}).a, 0);

    painting.paintColor = {0, 0, 0, 0};
    painting.ChangeTextureForCleaning({64, 64});
    EXPECT_EQ(Count(clear), 1255);
    Sweep(&PaintingTexture::ChangeTextureForCleaning);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(Count(clear), 128 * 128);
}

TEST_F(Paint, RefusesToPaintUnpreparedOrAPictureOfAnotherSize) {
    painting.ChangeTextureForPainting({64, 64});
    EXPECT_EQ(Log::Counted().errors, 1);
    controller.RestartTextute(Plain(red, 16));
    EXPECT_EQ(Log::Counted().errors, 2);
    Sweep(&PaintingTexture::ChangeTextureForPainting);
    EXPECT_EQ(Count(blue), 128 * 128);
}

TEST_F(Paint, HidesItsOwnPictureUntilItIsRevealed) {
    controller.StartTextureToTransparent();
    EXPECT_EQ(Count(clear), 128 * 128);
    painting.ChangeTextureForPainting({64, 64});
    EXPECT_EQ(Count(blue), 1255);
}

TEST_F(Paint, TakesOverAPictureOfAnySizeAndFinishesByWhatWasCounted) {
    controller.RestartTextuteWithColorChanging(Plain(red, 64), {0, 1, 0, 1});
    EXPECT_EQ(Count(red), 64 * 64);
    painting.PixelsCounting(); // each counts twice now, so half of them is all
    painting.paintColor = {0, 0, 0, 0};
    Sweep(&PaintingTexture::ChangeTextureForCleaning);
    EXPECT_EQ(counted, 64 * 64);
    EXPECT_EQ(finished, 1);
}

TEST(FreePaintingScreen, ShowsNothingUntilAPictureIsSaved) {
    Engine::Play game(R"({ "namespace": "Location.DrawClub", "Frame": { "SpriteRenderer": {}, "Camera": {},
        "PrintScreenSaverController": { "name": "NeverSavedBefore", "size": [8, 4], "GCamera": "." },
        "FreePaintingScreenSaver": { "printScreenSaverController": "." },
        "FreePaintingScreenLoader": { "printScreenSaverController": ".", "spriteRenderer": "." } } })");
    game.Frame();
    const auto& shown = game.Get<Engine::SpriteRenderer>("Frame").sprite;
    EXPECT_FALSE(shown);
    game.Get<FreePaintingScreenSaver>("Frame").SetPhoto();
    game.Get<FreePaintingScreenLoader>("Frame").LoadPhoto();
    ASSERT_TRUE(shown);
    EXPECT_EQ(shown->PixelSize(), Vec2(8, 4));
}

} // namespace
} // namespace Location::DrawClub
