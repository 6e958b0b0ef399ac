/*
 * Draws a line in a small scene and reads colours back at chosen points, to pin how a picture is
 * laid along it. A picture with two different halves shows both where each piece lies and which
 * way it faces. The last test lets an Imprint take the line's look several times and then outlive
 * the line.
 */
#include "Painted.h"

#include "engine/draw/Imprint.h"
#include "engine/draw/Line.h"

using namespace Engine;

namespace {

constexpr const char* scene = R"({ "Camera": { "Camera": { "halfHeight": 2, "clearColor": "#000000" } },
    "It": { "Line": { "startWidth": 1, "endWidth": 1, "points": [[-2, 0], [-0.3, 0], [2, 0]] }, "Imprint": {} } })";

/// Its left half is red, its right one blue.
Ref<Sprite> Halves() {
    Ref<Texture> texture = Texture::New(32, 8, {255, 0, 0, 255});
    for (int x = 16; x < 32; ++x)
        for (int y = 0; y < 8; ++y) texture->Set(x, y, {0, 0, 1, 1});
    texture->Upload();
    return Sprite::New(texture);
}

// The scene's line ends at x = 2, so the last letter tells what is seen beyond its end.
std::string Row(Painted& game) {
    return game.At(-1.5f) + game.At(-0.5f) + game.At(0.5f) + game.At(1.5f) + game.At(2.3f);
}

} // namespace

TEST(Line, StretchesItsPictureOrRepeatsIt) {
    Painted game(scene);
    Line& line = game.Get<Line>("It");
    line.sprite = Halves();
    EXPECT_EQ(Row(game), "rrbb-");
    // Pictures of length 2 now lie on -2 to 0 and on 0 to 2, so the colour changes at every unit.
    line.tileLength = 2;
    EXPECT_EQ(Row(game), "rbrb-");
}

TEST(Line, ThreadsOnlyWholePicturesAndNoneStandsOnItsHead) {
    Painted game(scene);
    Line& line = game.Get<Line>("It");
    line.sprite = Halves();
    line.startWidth = line.endWidth = line.tileLength = 1;
    line.isThreaded = true;
    for (const bool isLeftwards : {false, true}) {
        SCOPED_TRACE(isLeftwards);
        // Pictures are centred on the start and on each tileLength after it, here on -1 and 0; the
        // first covers -1.5 to -0.5.
        line.points = {{-1, 0}, {0.9f, 0}}; // the third has no room yet
        if (isLeftwards) line.points = {{0, 0}, {-1.9f, 0}};
        EXPECT_EQ(game.At(-1.7f) + game.At(-1.25f) + game.At(-0.75f) + game.At(-0.25f) + game.At(0.25f) +
                      game.At(0.7f),
                  "-rbrb-");
    }
    line.points = {{0, 0}};
    EXPECT_EQ(Row(game), "-r---") << "a mere point has one";
    EXPECT_EQ(game.At(0.25f), "b");
}

TEST(Line, PassesOverATrembleAndRoundsItsEnds) {
    Painted game(scene);
    Line& line = game.Get<Line>("It");
    // The doubled point and the step back of about 0.07, less than calm, must not raise a spike;
    // the loop below looks just beyond the half width of 0.5.
    line.points = {{-2, 0}, {0, 0}, {0, 0}, {-0.05f, 0.05f}, {2, 0}};
    line.calm = 0.2f;
    line.joint = Halves();
    EXPECT_EQ(Row(game), "wwwwb");
    for (float x = -0.6f; x < 0.6f; x += 0.2f) EXPECT_EQ(game.At(x, 0.6f) + game.At(x, -0.6f), "--") << x;
}

TEST(Imprint, GoesOnShowingWhatIsGoneAndTakesMore) {
    Painted game(scene);
    Line& line = game.Get<Line>("It");
    Imprint& imprint = game.Get<Imprint>("It");
    line.sprite = Halves();
    imprint.Take(line);
    EXPECT_EQ(Row(game), "rrbb-");

    // Red now covers 0 to 0.6, so the letter at 0.5 turns red, while 1.5 keeps the blue of the
    // first take.
    line.points = {{0, 0}, {1.2f, 0}};
    imprint.Take(line);
    line.points = {{2, 0}, {3, 0}};
    line.sprite = nullptr;
    imprint.Take(line);
    DestroyNow(&line);
    EXPECT_EQ(Row(game), "rrrbw");
    imprint.SetEnabled(false);
    EXPECT_EQ(Row(game), "-----");
}
