#include "Play.h"

#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"

using namespace Engine;

namespace {

/// The children of "It", each as left, bottom, width, height within its area.
std::string Places(Play& game) {
    const auto& parent = game.Get<Rectangle>("It");
    std::string all;
    for (const Object* child : parent.object->Children()) {
        const Rectangle& one = *Rectangle::Of(*child);
        const Vec2 at = Vec2(child->transform->LocalPosition()) + one.Area().Min() - parent.Area().Min(),
                   size = one.Size();
        all += Text(all.empty() ? "" : ", ", std::round(at.x), " ", std::round(at.y), " ", std::round(size.x),
                    " ", std::round(size.y));
    }
    return all;
}

} // namespace

TEST(Layout, PlacesChildren) {
    const struct {
        const char *layout, *places;
    } cases[] = {
        // Three children of 30 x 20, 50 x 40 and 20 x 20 in a rectangle of 300 x 200.
        {R"("HorizontalLayout": { "padding": 10, "spacing": 5 })",
         "10 170 30 20, 45 150 50 40, 100 170 20 20"},
        {R"("HorizontalLayout": { "spacing": 5, "align": "Center" })",
         "95 90 30 20, 130 80 50 40, 185 90 20 20"},
        {R"("HorizontalLayout": { "align": "BottomRight" })", "200 0 30 20, 230 0 50 40, 280 0 20 20"},
        {R"("HorizontalLayout": { "padding": [0, 10, 30, 20], "fillsAlong": true, "fillsAcross": true })",
         "0 20 90 170, 90 20 90 170, 180 20 90 170"},
        {R"("VerticalLayout": { "padding": [10, 20, 0, 0], "spacing": 10 })",
         "10 160 30 20, 10 110 50 40, 10 80 20 20"},
        {R"("VerticalLayout": { "spacing": 10, "align": "Bottom", "fillsAcross": true })",
         "0 80 300 20, 0 30 300 40, 0 0 300 20"},
        {R"("GridLayout": { "cell": [120, 50], "spacing": 10 })",
         "0 150 120 50, 130 150 120 50, 0 90 120 50"},
    };
    for (const auto& one : cases) {
        Play game(Text(R"({ "It": { "size": [300, 200], )", one.layout, R"(, "children": {
            "A": { "size": [30, 20] }, "B": { "size": [50, 40], "pivot": [0, 1] }, "C": { "size": [20, 20], "anchors": "Fill" } } } })"));
        game.Get<Rectangle>("C").SetSize({20, 20});
        Layout::UpdateAll();
        EXPECT_EQ(Places(game), one.places) << one.layout;
    }
}

TEST(Layout, KnowsWhoCounts) {
    Play game(R"({ "It": { "size": [300, 100], "HorizontalLayout": { "fillsAlong": true }, "children": {
        "Free": { "size": [10, 10], "LayoutItem": { "isIgnored": true } },
        "Gone": { "size": [10, 10], "active": false },
        "Fixed": { "size": [10, 10], "LayoutItem": { "share": 0, "size": [60, 100] } },
        "One": { "size": [10, 10] }, "Two": { "size": [10, 10], "LayoutItem": { "share": 2 } } } } })");
    Layout::UpdateAll();
    EXPECT_EQ(Places(game), "145 45 10 10, 145 45 10 10, 0 0 60 100, 60 90 80 10, 140 90 160 10");
    game["It"].Find("Gone")->SetActive(true);
    game.Frame();
    EXPECT_EQ(game.Get<Rectangle>("One").Size().x, 60);
}

TEST(Layout, LeavesWhatWasMovedSinceUntilSomethingChanges) {
    Play game(
        R"({ "It": { "size": [300, 100], "HorizontalLayout": {}, "children": { "A": { "size": [30, 100] }, "B": { "size": [30, 100] } } } })");
    game.Frame();
    game["B"].transform->SetLocalPosition({0, 0});
    game.Frame();
    EXPECT_EQ(Places(game), "0 0 30 100, 135 0 30 100") << "a finger may carry it away";
    game.Get<Layout>("It").Rebuild();
    EXPECT_EQ(Places(game), "0 0 30 100, 30 0 30 100");
    game.Get<Rectangle>("A").SetWidth(50);
    game.Frame();
    EXPECT_EQ(Places(game), "0 0 50 100, 50 0 30 100");
}

TEST(Layout, FitsItsRectangleToWhatItHolds) {
    Play game(R"({ "Page": { "size": [400, 600], "VerticalLayout": { "fillsAcross": true }, "children": {
        "It": { "VerticalLayout": { "padding": 10, "spacing": 5, "fillsAcross": true }, "FitContent": { "width": false }, "children": {
            "Picture": { "size": [50, 80] },
            "Words": { "FitContent": { "width": false }, "Label": { "text": "one two three four five six seven eight", "style": { "size": 40 } } } } },
        "Next": { "size": [100, 100] } } } })");
    game.Frame();
    const auto& words = game.Get<Rectangle>("Words");
    const float line = game.Get<Label>("Words").NaturalSize(0).y;
    EXPECT_EQ(words.Size().x, 380);
    EXPECT_GE(words.Size().y, line * 2) << "it was wrapped at the width that the column gave it";
    EXPECT_NEAR(game.Get<Rectangle>("It").Size().y, 80 + 5 + words.Size().y + 20, 1e-3);
    EXPECT_NEAR(game["Next"].transform->LocalPosition().y, 300 - game.Get<Rectangle>("It").Size().y - 50,
                1e-3);
}
