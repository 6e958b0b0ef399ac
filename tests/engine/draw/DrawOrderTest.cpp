/*
 * Checks the order in which renderers are drawn, from the lowest to the topmost. The list of
 * DrawOrder::All is turned into a string of one-letter object names, first for a table of scenes
 * and then after each of a chain of changes to one scene. The last test compares the colours on
 * screen, so that the list and what is drawn cannot part ways.
 */
#include "Painted.h"

#include "engine/draw/DrawOrder.h"

using namespace Engine;

namespace {

std::string Order() {
    std::string names;
    for (const Renderer* renderer : DrawOrder::All()) names += renderer->object->name;
    return names;
}

} // namespace

TEST(DrawOrder, LayerThenOrderThenHierarchy) {
    // In the case of nested groups, H's order 5 beats C's 4 inside G, so C comes first. B's -9
    // counts inside H alone and puts it before A. D follows the whole of G, as its later sibling:
    // CBAD.
    const std::pair<const char*, const char*> cases[] = {
        {R"({ "A": { "SpriteRenderer": {} }, "B": { "SpriteRenderer": {} } })", "AB"},
        {R"({ "A": { "SpriteRenderer": {}, "order": 1 }, "B": { "SpriteRenderer": {} } })", "BA"},
        {R"({ "A": { "SpriteRenderer": {}, "order": -3010 }, "B": { "SpriteRenderer": {}, "order": -3011 } })",
         "BA"},
        // A layer counts more than any order.
        {R"({ "A": { "SpriteRenderer": {}, "layer": "OverCanvas" }, "B": { "SpriteRenderer": {}, "layer": "UI", "order": 9000 },
              "C": { "SpriteRenderer": {}, "layer": "Pick" }, "D": { "SpriteRenderer": {}, "layer": "OverDefault" } })",
         "DCBA"},
        // A group keeps its parts together: B's order counts only inside.
        {R"({ "A": { "SortingGroup": { "order": 1 }, "SpriteRenderer": {}, "children": { "B": { "SpriteRenderer": {}, "order": -5 } } },
              "C": { "SpriteRenderer": {}, "order": 2 }, "D": { "SpriteRenderer": {} } })",
         "DBAC"},
        {R"({ "G": { "SortingGroup": {}, "children": {
                "H": { "SortingGroup": { "order": 5 }, "children": { "A": { "SpriteRenderer": {} }, "B": { "SpriteRenderer": {}, "order": -9 } } },
                "C": { "SpriteRenderer": {}, "order": 4 } } },
              "D": { "SpriteRenderer": {} } })",
         "CBAD"},
        {R"({ "A": { "SpriteRenderer": {}, "active": false }, "B": { "SpriteRenderer": {} } })", "B"},
    };
    for (const auto& [scene, order] : cases) {
        Play game(scene);
        EXPECT_EQ(Order(), order) << scene;
    }
}

TEST(DrawOrder, FollowsChangesAtOnce) {
    // The steps build on one another, so a change to one shifts what the later ones expect.
    Play game(
        R"({ "A": { "SpriteRenderer": {} }, "B": { "SpriteRenderer": {} }, "C": { "SortingGroup": {}, "SpriteRenderer": {} } })");
    EXPECT_EQ(Order(), "ABC");
    game["A"].SetSiblingIndex(1);
    EXPECT_EQ(Order(), "BAC");
    game.Get<SpriteRenderer>("B").SetOrder(2);
    EXPECT_EQ(Order(), "ACB");
    game.Get<SortingGroup>("C").SetLayer("UI");
    EXPECT_EQ(Order(), "ABC");
    game["A"].SetParent(&game["C"]);
    // As a child of the group, A moves with it to the UI layer, above B's order of 2.
    EXPECT_EQ(Order(), "BCA");
    game.Get<SpriteRenderer>("B").SetEnabled(false);
    EXPECT_EQ(Order(), "CA");
    // B is disabled by now and gone from the list, but its place can still be compared.
    EXPECT_GT(DrawOrder::PlaceOf(game["C"]), DrawOrder::PlaceOf(game["B"]));
    game.Get<SortingGroup>("C").SetLayer("Uii");
    // An unknown layer name leaves the old layer in force and costs one warning.
    EXPECT_EQ(game.Get<SortingGroup>("C").Layer(), "UI");
    EXPECT_EQ(Log::Counted().warnings, 1);
}

TEST(DrawOrder, IsWhatIsSeen) {
    Painted game(R"({ "Camera": { "Camera": { "clearColor": "#000000" } },
        "Red": { "SpriteRenderer": { "color": "#FF0000" }, "order": 1 },
        "Green": { "SpriteRenderer": { "color": "#00FF00" } },
        "Blue": { "SpriteRenderer": { "color": "#0000FF" }, "at": [0.6, 0], "order": 2 } })");
    // Blue reaches from 0.1 to 1.1, so it covers red at 0.3 but not at 0. Green lies hidden under
    // red until its layer lifts it above both.
    EXPECT_EQ(game.At(0) + game.At(0.3f) + game.At(0.9f) + game.At(2), "rbb-");
    game.Get<SpriteRenderer>("Green").SetLayer("Pick");
    EXPECT_EQ(game.At(0) + game.At(0.3f) + game.At(0.9f), "ggb");
}
