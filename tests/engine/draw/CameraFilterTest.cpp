/*
 * Draws a scene through a camera filter that mirrors the picture and tints its upper half, then
 * again with the filter disabled.
 */
#include "OwnContent.h"
#include "Painted.h"

#include "engine/draw/CameraFilter.h"

using namespace Engine;

TEST(CameraFilter, PassesTheFinishedPictureThroughItsMaterial) {
    OwnContent content{{"materials/mirror.glsl", R"(
        uniform vec4 tint;
        vec4 Shade(vec4 picture, vec2 part, vec2 place) {
            return Picture(vec2(1.0 - part.x, part.y)) * (place.y > 0.5 ? tint : vec4(1.0));
        })"}};
    Painted game(R"({
        "Camera": { "Camera": { "clearColor": "#000000" },
                    "CameraFilter": { "material": "mirror", "values": { "tint": "#00FF00" } } },
        "High": { "at": [-3, 3], "SpriteRenderer": {} },
        "Low": { "at": [-3, -3], "BoxMesh": { "light": 0 }, "color": "#FF0000" } })");
    const auto corners = [&] { return game.At(-3, 3) + game.At(3, 3) + game.At(-3, -3) + game.At(3, -3); };
    // White at the upper left arrives at the upper right times green; red arrives at the lower
    // right untinted.
    EXPECT_EQ(corners(), "-g-r");
    game.Get<CameraFilter>("Camera").SetEnabled(false);
    EXPECT_EQ(corners(), "w-r-");
}
