#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Veil.h"

using namespace Engine;

namespace {

/// A canvas of 700 x 700 units before a camera; plain images are read back as colours.
struct Pictures : testing::Test {
    Pictures() { Screen::Resize(700, 700); }
    ~Pictures() override { Screen::Resize(1280, 720); }

    /// What the camera shows at points of the canvas, counted from its middle: a letter for each pure colour,
    /// "-" for black.
    static std::string See(std::initializer_list<Vec2> points) {
        Ref<Texture> picture = Camera::Main()->TakePicture(140, 140);
        std::string seen;
        for (const Vec2 point : points) {
            const Color color = picture->Get(int(70 + point.x / 5), int(70 + point.y / 5));
            seen += color.r > 0.7f && color.g > 0.7f     ? 'w'
                    : color.r > 0.7f                     ? 'r'
                    : color.g > 0.7f                     ? 'g'
                    : color.b > 0.7f                     ? 'b'
                    : color.r + color.g + color.b < 0.2f ? '-'
                                                         : '?';
        }
        return seen;
    }
    static std::string Scene(std::string_view elements) {
        return Text(R"({ "Camera": { "Camera": { "clearColor": "#000000", "halfHeight": 3.5 } },
            "UI": { "Canvas": { "mode": "Camera", "camera": "/Camera" }, "children": { )",
                    elements, " } } }");
    }
};

} // namespace

TEST_F(Pictures, HaveTheUiInTheirOwnShapeAndAsItIsNow) {
    Play game(Scene(R"("All": { "anchors": "Fill", "Image": { "color": "#FF0000" } },
        "Row": { "size": [700, 20], "HorizontalLayout": {}, "children": {
            "A": { "size": [100, 20], "Image": { "color": "#00FF00" } } } })"));
    game.Frame();
    Camera& camera = *Camera::Main();
    game.Get<HorizontalLayout>("Row").padding.left = 300;
    const Vec3 before = game.Get<Rectangle>("All").WorldCorners()[0];
    const Ref<Texture> wide = camera.TakePicture(280, 140);
    EXPECT_EQ(wide->Get(1, 70), Color(1, 0, 0));
    EXPECT_EQ(wide->Get(140, 70), Color(0, 1, 0));
    EXPECT_EQ(wide->Get(75, 70), Color(1, 0, 0));
    const Ref<Texture> tall = camera.TakePicture(70, 140);
    EXPECT_EQ(tall->Get(35, 70), Color(0, 1, 0));
    EXPECT_EQ(tall->Get(35, 73), Color(1, 0, 0)); // the row is 2 pixels high here
    EXPECT_EQ(game.Get<Rectangle>("All").WorldCorners()[0], before);
}

TEST_F(Pictures, WithoutRoomForTheirShapeAreNotSeenAndNotTurnedOver) {
    Play game(Scene(R"("Frame": { "size": [100, 100], "children": { "It": {
        "anchors": "Fill", "size": [-300, -300], "Image": { "sprite": "ui/white", "keepsShape": true, "color": "#FF0000" } } } })"));
    game.Frame();
    EXPECT_EQ(See({{0, 0}, {50, 50}, {-50, -50}}), "---");
}

TEST_F(Pictures, AreFilledInPart) {
    const struct {
        const char* fill;
        float amount;
        const char*
            seen; // left, right, top, bottom; then the corners from the upper right on, with the clock
    } cases[] = {
        {"Whole", 0, "rrrrrrrr"},        {"Right", 0, "--------"},
        {"Right", 0.4f, "r-----rr"},     {"Left", 0.4f, "-r--rr--"},
        {"Up", 0.4f, "---r-rr-"},        {"Down", 0.4f, "--r-r--r"},
        {"Clockwise", 0.2f, "--.-r---"}, // a point: on the edge
        {"Clockwise", 0.4f, "-r.-rr--"}, {"Clockwise", 0.95f, "rr.rrrrr"},
        {"Clockwise", 1, "rrrrrrrr"},    {"CounterClockwise", 0.2f, "--.----r"},
    };
    for (const auto& one : cases) {
        Play game(Scene(Text(R"("It": { "size": [200, 200], "color": "#FF0000", "Image": { "fill": ")",
                             one.fill, R"(", "fillAmount": )", one.amount, " } }")));
        const std::string seen =
            See({{-80, 0}, {80, 0}, {0, 80}, {0, -80}, {85, 85}, {85, -85}, {-85, -85}, {-85, 85}});
        for (size_t i = 0; i < seen.size(); ++i)
            if (one.seen[i] != '.')
                EXPECT_EQ(seen[i], one.seen[i]) << one.fill << " " << one.amount << " point " << i;
    }
}

TEST_F(Pictures, ShowWhatGroupsAndClipAreasLeave) {
    Play game(Scene(R"(
        "Clip": { "size": [200, 200], "ClipArea": {}, "Group": {}, "children": {
            "Turned": { "turn": 45, "size": [400, 100], "color": "#FF0000", "Image": {} },
            "Free": { "at": [150, 0], "size": [60, 60], "color": "#00FF00", "Image": { "isClipped": false } } } })"));
    EXPECT_EQ(See({{0, 0}, {90, 90}, {110, 110}, {90, -90}, {150, 0}}), "rr--g");
    game.Get<Group>("Clip").SetOpacity(0);
    EXPECT_EQ(See({{0, 0}, {150, 0}}), "--");
}

TEST_F(Pictures, ShareOneOrderWithTheWorld) {
    Play game(Scene(
        R"("Panel": { "size": [400, 400], "color": "#FF0000", "Image": {} }, "Sign": { "size": [100, 100], "color": "#0000FF", "Image": {} })"));
    Ref<SpriteRenderer> doll = Object::New<SpriteRenderer>("Doll");
    doll->sprite =
        Sprite::New(Texture::New(8, 8, {0, 255, 0, 255}), {0, 0, 8, 8}, {0.5f, 0.5f}, 4); // 2 units wide
    EXPECT_EQ(See({{0, 0}, {80, 0}, {150, 0}}), "ggr") << "the doll is the last in the hierarchy";
    doll->SetOrder(-1);
    EXPECT_EQ(See({{0, 0}, {80, 0}, {150, 0}}), "brr");
    doll->SetLayer("OverCanvas");
    game["UI"].Get<Canvas>()->SetOrder(1900);
    EXPECT_EQ(See({{0, 0}, {80, 0}, {150, 0}}), "ggr");
}
