/*
 * Checks which parts of a sprite its masks let through, by reading a row of five points across
 * wide white bars. The first test switches masks on and off in one scene without groups; the
 * second puts a mask and its sprites into each of several sorting groups.
 */
#include "Painted.h"

using namespace Engine;

namespace {

/// What is seen at -2, -1, 0, 1 and 2.
std::string Row(Painted& game, float y = 0) {
    std::string row;
    for (float x = -2; x <= 2; ++x) row += game.At(x, y);
    return row;
}

} // namespace

TEST(SpriteMask, ShowsInsideOrOutside) {
    Painted game(R"({ "Camera": { "Camera": { "clearColor": "#000000" } },
        "Plain": { "at": [0, 2], "scale": [5, 1], "SpriteRenderer": {} },
        "Inside": { "scale": [5, 1], "SpriteRenderer": { "mask": "VisibleInside" } },
        "Outside": { "at": [0, -2], "scale": [5, 1], "SpriteRenderer": { "mask": "VisibleOutside" } },
        "Left": { "at": [-1, 0], "scale": [1, 9], "SpriteMask": {} },
        "Right": { "at": [1, 0], "scale": [1, 9], "active": false, "SpriteMask": {} } })");
    // The masks are 9 high and cross all three bars, so a bar without a mask setting must stay
    // whole.
    EXPECT_EQ(Row(game, 2), "wwwww");
    EXPECT_EQ(Row(game), "-w---");
    EXPECT_EQ(Row(game, -2), "w-www");
    game["Right"].SetActive(true);
    EXPECT_EQ(Row(game), "-w-w-");
    EXPECT_EQ(Row(game, -2), "w-w-w");
    game["Left"].SetActive(false);
    game["Right"].SetActive(false);
    // With no mask active, nothing counts as inside and everything as outside.
    EXPECT_EQ(Row(game), "-----");
    EXPECT_EQ(Row(game, -2), "wwwww");
}

// Swimmers side by side: each has its own mask, and none cuts its neighbours. Five of them need more than the
// three channels of one mask texture.
TEST(SpriteMask, CountsWithinItsGroup) {
    // Each mask crosses all five rows, so a mask that worked beyond its group would open a second
    // column in a neighbour's bar. Far is fully transparent but reaches from y = -18 to 2, so the
    // masked sprites of the groups overlap.
    std::string scene = R"({ "Camera": { "Camera": { "clearColor": "#000000" } })";
    for (int i = 0; i < 5; ++i)
        scene += Text(R"(, "Swimmer)", i, R"(": { "SortingGroup": {}, "children": {
            "Body": { "at": [0, )",
                      i - 2, R"(], "scale": [5, 1], "SpriteRenderer": { "mask": "VisibleInside" } },
            "Far": { "at": [0, -8], "scale": [1, 20], "SpriteRenderer": { "color": [0, 0, 0, 0], "mask": "VisibleInside" } },
            "Water": { "at": [)",
                      i - 2, R"(, 0], "scale": [1, 9], "SpriteMask": {} } } })");
    Painted game(scene + "}");
    const char* rows[] = {"w----", "-w---", "--w--", "---w-", "----w"};
    for (int i = 0; i < 5; ++i) EXPECT_EQ(Row(game, float(i - 2)), rows[i]);
}
