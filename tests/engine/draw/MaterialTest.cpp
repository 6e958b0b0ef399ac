/*
 * Writes small shader programs into a temporary folder, loads them as materials through a scene
 * and checks the colours that come out. Values can sit on a renderer or on a material, and the
 * tests follow how they are set, copied, put back and let go. The content folders are set back
 * once the scene and its materials are loaded.
 */
#include "Painted.h"
#include "engine/draw/MeshRenderer.h"

#include "TemporaryFolder.h"

using namespace Engine;

TEST(Material, ColoursWhatItsProgramSays) {
    TemporaryFolder folder;
    folder.Write("materials/swap.glsl", R"(
        uniform float much;
        uniform vec4 tint;
        uniform sampler2D paper;
        vec4 Shade(vec4 picture, vec2 part, vec2 place) {
            return mix(picture, tint, much) * texture(paper, place);
        })");
    folder.Write("materials/broken.glsl", "vec4 Shade(");
    Content::SetFolders({folder.path});
    Painted game(R"({ "Camera": { "Camera": { "clearColor": "#000000" } },
        "A": { "at": [-2, 0], "SpriteRenderer": { "material": "swap", "values": { "much": 1, "tint": "#FF0000" } } },
        "B": { "at": [0, 0], "SpriteRenderer": { "material": "swap" } }, "C": { "at": [2, 0], "SpriteRenderer": {} },
        "Red": { "at": [-2, 2], "BoxMesh": { "light": 0, "material": "swap", "values": { "much": 1, "tint": "#FF0000" } } },
        "Blue": { "at": [0, 2], "BoxMesh": { "light": 0, "material": "swap", "values": { "much": 1, "tint": "#0000FF" } } } })");
    const Ref<Material> broken = Resources::Load<Material>("broken");
    Content::SetFolders({"content", "build/content"});
    SpriteRenderer &a = game.Get<SpriteRenderer>("A"), &b = game.Get<SpriteRenderer>("B");
    ASSERT_TRUE(a.material);
    const Ref<Texture> paper = Texture::New(2, 2, {255, 255, 255, 255});
    for (SpriteRenderer* one : {&a, &b}) one->values.SetTexture("paper", paper);
    for (const char* box : {"Red", "Blue"}) game.Get<MeshRenderer>(box).values.SetTexture("paper", paper);
    // Both boxes share one program and differ only in tint, so a value leaking from one to the
    // other would give two equal letters.
    EXPECT_EQ(game.At(-2, 2) + game.At(0, 2), "rb") << "meshes too, and equal ones keep their own values";
    const auto row = [&] { return game.At(-2) + game.At(0) + game.At(2); };
    // B sets neither much nor tint: much counts as 0, and mix leaves its white picture as it is.
    EXPECT_EQ(row(), "rww");
    // The values can be read, changed and put back.
    const MaterialValues old = a.values;
    EXPECT_EQ(a.values.GetFloat("much"), 1);
    a.values.SetColor("tint", {0, 0, 1, 1});
    a.values.SetTexture("paper", Texture::New(2, 2, {0, 0, 255, 255}));
    EXPECT_EQ(row(), "bww");
    // The copy must bring back the paper too: a red tint on the blue paper would multiply to black
    // and read as "-".
    a.values = old;
    EXPECT_EQ(row(), "rww");
    Ref<Material> own = b.material->Copy();
    // B's renderer holds only the paper, so much and tint are taken from its material; A goes on
    // with the values of its own renderer.
    own->values.SetFloat("much", 1);
    own->values.SetColor("tint", {0, 1, 0, 1});
    b.material = own;
    EXPECT_EQ(row(), "rgw");
    b.material = broken;
    // A sprite whose program does not compile is shown as if it had no material.
    EXPECT_EQ(row(), "rww");
    // The row above takes three photos with the broken material, yet the error is counted once.
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST(Material, LetsGoOfTheTexturesOfWhatIsNoLongerShown) {
    TemporaryFolder folder;
    folder.Write("materials/plain.glsl",
                 "vec4 Shade(vec4 picture, vec2 part, vec2 place) { return picture; }");
    Content::SetFolders({folder.path});
    Painted game(R"({ "Camera": { "Camera": {} }, "Plain": { "SpriteRenderer": {} },
        "Water": { "order": 1, "SpriteRenderer": { "material": "plain" } } })");
    Content::SetFolders({"content", "build/content"});
    // Held by a plain reference and not by a Ref, so that the test does not itself keep the
    // texture in use.
    Texture& waves = *Texture::New(2, 2, {0, 0, 255, 255});
    game.Get<SpriteRenderer>("Water").values.SetTexture("waves", &waves);
    game.Frame();
    // The program never reads "waves", but a texture set on a shown renderer is in use all the
    // same.
    EXPECT_TRUE(waves.IsUsed());
    Destroy(&game["Water"]);
    game.Run(0.1);
    EXPECT_FALSE(waves.IsUsed());
}
