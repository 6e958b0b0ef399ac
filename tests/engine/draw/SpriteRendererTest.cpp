/*
 * Looks at sprites through the camera after changing how they are drawn: mirrored, turned over,
 * tiled, sliced, or moved by Smoothing. The framed picture has a rim and one odd corner, so its
 * edges and its direction can be read from a few points.
 */
#include "Painted.h"

#include "engine/draw/DrawnPlace.h"

using namespace Engine;

namespace {

/// 8 x 8 pixels, one unit wide: a red rim of one pixel around white; the lower left pixel is blue.
Ref<Sprite> Framed() {
    Ref<Texture> texture = Texture::New(8, 8, {255, 255, 255, 255});
    for (int i = 0; i < 8; ++i)
        for (auto [x, y] : {std::pair(i, 0), {i, 7}, {0, i}, {7, i}}) texture->Set(x, y, {1, 0, 0, 1});
    // Must come after the loop, which paints all four corners red.
    texture->Set(0, 0, {0, 0, 1, 1});
    texture->Upload();
    return Sprite::New(texture, {0, 0, 8, 8}, {0.5f, 0.5f}, 8);
}

} // namespace

TEST(SpriteRenderer, ChangesItsSizeAsTold) {
    Painted game(
        R"({ "Camera": { "Camera": { "halfHeight": 2, "clearColor": "#000000" } }, "It": { "SpriteRenderer": {} } })");
    SpriteRenderer& it = game.Get<SpriteRenderer>("It");
    it.sprite = Framed();
    // One pixel is 0.125 wide, so the rim covers -0.5 to -0.375 and 0.44 falls within it on either
    // side.
    const auto row = [&](float y) {
        return game.At(-1.45f, y) + game.At(-0.44f, y) + game.At(0, y) + game.At(0.44f, y) +
               game.At(1.45f, y);
    };
    EXPECT_EQ(row(0), "-rwr-");
    EXPECT_EQ(row(-0.44f), "-brr-");
    it.mirrored = true;
    EXPECT_EQ(row(-0.44f), "-rrb-");
    it.upsideDown = true;
    EXPECT_EQ(row(0.44f), "-rrb-");
    it.mirrored = it.upsideDown = false;

    it.mode = SpriteRenderer::Mode::Tiled;
    // Three tiles meet at -0.5 and 0.5, so the points at -0.44 and 0.44 still hit the rim of the
    // middle one.
    it.size = {3, -1}; // the height stays its own
    EXPECT_EQ(it.Bounds(), Rect(-1.5f, -0.5f, 3, 1));
    EXPECT_EQ(row(0), "rrwrr");
    it.mode = SpriteRenderer::Mode::Sliced;
    // Zero is a real width and shows nothing, unlike a negative one, which stands for the
    // picture's own.
    it.size.x = 0; // an empty bar
    EXPECT_EQ(row(0), "-----");
}

TEST(Smoothing, MovesOnlyThePicture) {
    Painted game(R"({ "Camera": { "Camera": { "clearColor": "#000000" } },
        "Ball": { "at": [2, 0], "children": { "Spot": { "at": [1, 0], "SpriteRenderer": {} } } } })");
    Transform& ball = *game["Ball"].transform;
    // The ball is drawn at 2 - 3 = -1 and turned a quarter, which carries the spot from its right
    // to above it, at (-1, 1).
    Smoothing::Set(ball, {-3, 0}, 90);
    EXPECT_EQ(game.At(3) + game.At(-1, 1), "-w");
    EXPECT_EQ(game["Spot"].transform->Position(), Vec3(3, 0));
    // Drops the shift, so the spot is seen again where its transform has been all along.
    Smoothing::Renew();
    EXPECT_EQ(game.At(3) + game.At(-1, 1), "w-");
}
