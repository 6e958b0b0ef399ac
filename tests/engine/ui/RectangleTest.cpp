#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

using namespace Engine;

namespace {

/// Pixels and units of the UI are the same here: the canvas is 1400 wide and 700 high.
struct WideScreen {
    WideScreen() { Screen::Resize(1400, 700); }
    ~WideScreen() { Screen::Resize(1280, 720); }
};

std::string InPixels(const Rectangle& rectangle) {
    const auto corners = rectangle.WorldCorners();
    const Vec3 low = corners[0], size = corners[2] - low;
    return Text(std::round(low.x), " ", std::round(low.y), " ", std::round(size.x), " ", std::round(size.y));
}

} // namespace

TEST(Rectangle, StandsWhereItsAnchorsSay) {
    const struct {
        const char *fields, *place; // left, bottom, width, height
    } cases[] = {
        {R"("size": [100, 50])", "650 325 100 50"},
        {R"("size": [100, 50], "anchors": "TopLeft", "at": [80, -60])", "30 615 100 50"},
        {R"("size": [100, 50], "anchors": "BottomRight", "pivot": [1, 0])", "1300 0 100 50"},
        {R"("anchors": "Fill")", "0 0 1400 700"},
        {R"("anchors": "Fill", "size": [-40, -20], "at": [5, 0])", "25 10 1360 680"},
        {R"("anchors": "FillTop", "pivot": [0.5, 1], "size": [0, 80])", "0 620 1400 80"},
        {R"("anchors": [0.25, 0, 0.5, 1], "size": [10, 0], "pivot": [0, 0])", "350 0 360 700"},
        {R"("size": [100, 50], "scale": 2)", "600 300 200 100"},
    };
    WideScreen screen;
    for (const auto& one : cases) {
        Play game(Text(R"({ "UI": { "Canvas": {}, "children": { "It": { )", one.fields, " } } } }"));
        EXPECT_EQ(InPixels(game.Get<Rectangle>("It")), one.place) << one.fields;
    }
}

TEST(Rectangle, FollowsItsParentAndTheScreen) {
    WideScreen screen;
    Play game(R"({ "UI": { "Canvas": {}, "children": { "Panel": { "size": [400, 200], "children": {
        "Close": { "anchors": "TopRight", "size": [40, 40] },
        "Title": { "anchors": "FillTop", "size": [-20, 40] } } } } } })");
    game.Get<Rectangle>("Panel").SetSize({600, 200});
    EXPECT_EQ(InPixels(game.Get<Rectangle>("Close")), "980 430 40 40") << "at once, without a frame";
    EXPECT_EQ(game.Get<Rectangle>("Title").Size(), Vec2(580, 40));
    game.Get<Rectangle>("Panel").FillParent();
    EXPECT_EQ(InPixels(game.Get<Rectangle>("Close")), "1380 680 40 40");

    Screen::Resize(700, 1400); // upright, and as many units wide as it was high
    game.Frame();
    EXPECT_EQ(InPixels(game.Get<Rectangle>("Close")), "680 1380 40 40");
    Screen::Resize(350, 350); // half the size
    game.Frame();
    EXPECT_EQ(InPixels(game.Get<Rectangle>("Close")), "340 340 20 20");
}

TEST(Rectangle, CanBeSetFromEachSide) {
    WideScreen screen;
    Play game(R"({ "UI": { "Canvas": {}, "children": { "A": { "anchors": "Fill", "pivot": [0, 1] } } } })");
    auto& it = game.Get<Rectangle>("A");
    it.SetOffsets({10, 20}, {-30, -40});
    EXPECT_EQ(InPixels(it), "10 20 1360 640");
    EXPECT_EQ(it.OffsetMin(), Vec2(10, 20));
    EXPECT_EQ(it.OffsetMax(), Vec2(-30, -40));
    EXPECT_EQ(it.AnchoredPosition(), Vec2(10, -40));
    it.SetSize({100, 100});
    EXPECT_EQ(InPixels(it), "10 560 100 100") << "it stays with its pivot";
    EXPECT_EQ(it.SizeDelta(), Vec2(-1300, -600));
}

TEST(Canvas, StandsBeforeItsCameraInTheWorld) {
    WideScreen screen;
    Play game(R"({ "Camera": { "at": [10, 5], "Camera": { "halfHeight": 7 } },
        "UI": { "Canvas": { "mode": "Camera", "camera": "/Camera" }, "children": {
            "Corner": { "anchors": "TopRight", "size": [100, 100] } } } })");
    const Transform& corner = *game["Corner"].transform;
    EXPECT_NEAR(corner.Position().x, 24, 1e-4);
    EXPECT_NEAR(corner.Position().y, 12, 1e-4);
    EXPECT_NEAR(corner.WorldScale().x, 0.02, 1e-6);
    game["Camera"].transform->SetPosition({0, 0});
    EXPECT_NEAR(corner.Position().x, 14, 1e-4) << "whenever it is read";
    game.Get<Camera>("Camera").halfHeight = 3.5f;
    game.Frame();
    EXPECT_NEAR(corner.Position().x, 7, 1e-4);

    const Vec2 local = game.Get<Rectangle>("Corner").ScreenToLocal({1380, 690});
    EXPECT_NEAR(local.x, -20, 1e-3);
    EXPECT_NEAR(local.y, -10, 1e-3);
}
