/*
 * Draws one scene with many kinds of sprites, masks, texts and a second camera, and saves it as a
 * picture to be looked at; no expectation follows.
 */
#include "Play.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextRenderer.h"

using namespace Engine;

// There are two heart masks, one at the top level and one within a SortingGroup, with a sprite
// visible inside the first and another visible outside the second, so both directions can be
// compared side by side. The second camera has the higher depth and a viewport at the upper right,
// so it shows the scene again on top of the first.
TEST(Drawing, Look) {
    Play game(R"({ "Camera": { "Camera": { "clearColor": "#FFF3DF" } },
        "A": { "picture": "ui/button_back", "at": [-4, 0] },
        "B": { "picture": "ui/nothing_here", "at": [-2, 0] },
        "Panel": { "at": [4, 0], "SpriteRenderer": { "sprite": "ui/panel", "mode": "Sliced", "size": [6, 3] } },
        "Tiles": { "at": [-8, -3], "turn": 10, "SpriteRenderer": { "sprite": "effects/star", "mode": "Tiled", "size": [4, 2] } },
        "Mask": { "at": [2, -4], "scale": 3, "SpriteMask": { "sprite": "effects/heart" } },
        "In": { "at": [2, -4], "SpriteRenderer": { "sprite": "ui/white", "mode": "Sliced", "size": [3, 3], "color": "#FF7E66", "mask": "VisibleInside" } },
        "Out": { "at": [6, -4], "children": {
             "Group": { "SortingGroup": {}, "children": {
             "Mask": { "scale": 3, "SpriteMask": { "sprite": "effects/heart" } },
             "Out": { "SpriteRenderer": { "sprite": "ui/white", "mode": "Sliced", "size": [3, 3], "color": "#9A70F2", "mask": "VisibleOutside" } } } } } },
        "T": { "text": "Привет, Hello <b>bold</b> <color=red>red</color>!", "at": [0, 3], "TextRenderer": { "style": { "size": 1 } } },
        "T2": { "text": "Йогурт gyj <b>ÄÖ 123</b>", "at": [0, 5], "TextRenderer": { "style": { "size": 1, "outline": 0.1, "color": "#9A70F2", "shadow": [0.04, -0.1] } } },
        "T3": { "text": "Ein kleiner Text, der in vier Zeilen passt und danach endet.", "at": [-9, 3.5], "TextRenderer": { "size": [4, 3], "style": { "size": 2, "bestFit": true, "align": "TopLeft" } } },
        "Small": { "at": [8, 4], "Camera": { "halfHeight": 6.5, "depth": 2, "viewport": [0.78, 0.7, 0.2, 0.28], "clearColor": "#CDB4FF" } }
        })");
    // The scene has to run before saving, or there would be no drawn frame of it.
    game.Run(0.1);
    Display::SavePicture("/tmp/w/draw.png");
}
