/*
 * Checks cameras from both sides: the arithmetic between screen and world, and the pixels they
 * draw. The first test needs no drawing and resizes the display for each case; the others draw a
 * scene and compare colours on screen, in a picture taken or in a texture that another camera
 * shows. Which objects count as visible is known only after a frame.
 */
#include "Painted.h"

#include "engine/draw/Display.h"

using namespace Engine;

TEST(Camera, TurnsPointsBetweenScreenAndWorld) {
    Play game(R"({ "Club": { "at": [10, 2, -10], "Camera": {} },
                   "Corner": { "Camera": { "halfHeight": 2, "depth": 1, "viewport": [0.5, 0.5, 0.5, 0.5] } } })");
    struct Case {
        const char* camera;
        Vec2 size, screen, world;
    };
    // For Club the half height is 6.5, and at 1300 by 650 the half width is 13, so the corner {0,
    // 0} is {10 - 13, 2 - 6.5}. Corner draws to the upper right quarter, whose own lower left
    // corner is {400, 200}.
    const Case cases[] = {
        {"Club", {1300, 650}, {650, 325}, {10, 2}},
        {"Club", {1300, 650}, {0, 0}, {-3, -4.5f}},
        {"Club", {1300, 650}, {1300, 650}, {23, 8.5f}},
        {"Club", {800, 800}, {800, 0}, {16.5f, -4.5f}}, // 13 units high at every aspect
        {"Corner", {800, 400}, {400, 200}, {-4, -2}},
        {"Corner", {800, 400}, {600, 300}, {0, 0}},
    };
    for (const Case& one : cases) {
        Display::Resize(int(one.size.x), int(one.size.y));
        const Camera& camera = game.Get<Camera>(one.camera);
        const Vec2 world = camera.ScreenToWorld(Vec3(one.screen)),
                   back = camera.WorldToScreen(Vec3(one.world));
        EXPECT_LT(Distance(world, one.world), 1e-3f) << world.x << " " << world.y;
        EXPECT_LT(Distance(back, one.screen), 0.1f) << back.x << " " << back.y;
    }
    // The z of a screen point is the distance from the camera, which stands at -10.
    EXPECT_FLOAT_EQ(game.Get<Camera>("Club").ScreenToWorld({0, 0, 4}).z, -6);
    EXPECT_EQ(Camera::Main(), Camera::Find("Club"));
    game["Corner"].tag = "MainCamera";
    EXPECT_EQ(Camera::Main(), Camera::Find("Corner"));
    // The display is shared, so its size is put back for later tests.
    Display::Resize(1280, 720);
}

TEST(Camera, DrawsOnlyItsObjectLayers) {
    Painted game(R"({ "Camera": { "Camera": { "clearColor": "#000000", "sees": "Default" } },
        "A": { "SpriteRenderer": {}, "at": [-2, 0] }, "B": { "SpriteRenderer": {}, "at": [2, 0], "objectLayer": "MiniMap" } })");
    EXPECT_EQ(game.At(-2) + game.At(2), "w-");
    // An empty set stands for no restriction, so both objects show.
    Camera::Main()->sees = {};
    EXPECT_EQ(game.At(-2) + game.At(2), "ww");
}

TEST(Camera, TakesPictures) {
    Painted game(
        R"({ "Off": { "active": false, "at": [5, 0], "Camera": { "halfHeight": 1, "clearColor": "#00FF00" } },
                      "Box": { "at": [5, 0.5], "SpriteRenderer": { "color": "#FF0000" } } })");
    Camera& camera = *game["Off"].Get<Camera>();
    // The camera's object is inactive and it can still take a picture. At ten pixels to a unit the
    // box covers rows 10 to 19, so row 15 is red and row 5 background.
    Ref<Texture> picture = camera.TakePicture(40, 20);
    ASSERT_EQ(picture->Width(), 40);
    EXPECT_EQ(picture->Get(20, 15), Color(1, 0, 0, 1)); // row 0 is the lowest
    EXPECT_EQ(picture->Get(20, 5), Color(0, 1, 0, 1));
    // A change of this very moment shows, and nothing else stays behind.
    game["Box"].transform->SetPosition({5, -0.5f});
    Ref<Texture> clear = camera.TakePicture(40, 20, true);
    EXPECT_EQ(clear->Get(20, 5), Color(1, 0, 0, 1));
    EXPECT_EQ(clear->Get(20, 15), Color(0, 0, 0, 0));
    // The clear picture must leave neither its transparent background nor its target on the
    // camera.
    EXPECT_EQ(camera.clearColor, Color(0, 1, 0, 1));
    EXPECT_FALSE(camera.target);
}

TEST(Camera, DrawsIntoATextureThatASpriteShows) {
    Painted game(R"({ "Main": { "tag": "MainCamera", "Camera": { "clearColor": "#000000", "depth": 1 } },
        "Film": { "at": [100, 0], "Camera": { "halfHeight": 1, "clearColor": "#0000FF" } },
        "Star": { "at": [100, 0.5], "SpriteRenderer": { "color": "#FF0000" } }, "Frame": { "SpriteRenderer": {} } })");
    Ref<Texture> film = Texture::NewTarget(100, 100);
    game.Get<Camera>("Film").target = film;
    game.Get<SpriteRenderer>("Frame").sprite =
        Sprite::New(film, {0, 0, 100, 100}, {0.5f, 0.5f}, 25); // 4 units wide
    game.Frame();
    ASSERT_TRUE(Display::SavePicture(::testing::TempDir() + "film.png"));
    // The film shows 2 units of the world on a sprite 4 wide, so the star appears doubled, from -1
    // to 1 across and 0 to 2 up. At 1.7 there is film but no star, at 3 no film.
    EXPECT_EQ(game.At(0, 1) + game.At(0, -1) + game.At(1.7f, 1) + game.At(3), "rbb-");
}

TEST(Renderer, KnowsWhetherItIsSeen) {
    Painted game(
        R"({ "Camera": { "Camera": {} }, "In": { "SpriteRenderer": {} }, "Out": { "at": [50, 0], "SpriteRenderer": {} } })");
    EXPECT_FALSE(game.Get<SpriteRenderer>("In").IsVisible());
    game.Frame();
    EXPECT_TRUE(game.Get<SpriteRenderer>("In").IsVisible());
    EXPECT_FALSE(game.Get<SpriteRenderer>("Out").IsVisible());
}
