/*
 * Checks drawing with depth: perspective, meshes, and how both fit with layers, canvases and flat
 * cameras. Most scenes are built by Deep and judged by the colour letters At() returns for points
 * on the plane through the origin, so what lies nearer or farther must first be scaled to that
 * plane. Other tests compare the camera's own arithmetic, the number of draw calls, or single
 * pixels of a picture taken.
 */
#include "Painted.h"

#include "engine/device/Quality.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Gl.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/ui/HitTest.h"

using namespace Engine;

namespace {

/// Seen in perspective from 10 units before the origin, where the view is 20 high.
class Deep : public Painted {
public:
    // The objects are pasted in as further members of the scene, after the camera and before the
    // closing brace, so they are written without braces of their own.
    explicit Deep(std::string_view objects)
        : Painted(Text(R"({ "Camera": { "at": [0, 0, -10],
            "Camera": { "fieldOfView": 90, "halfHeight": 10, "clearColor": "#000000" } }, )",
                       objects, "}")) {}
};

} // namespace

TEST(Perspective, ScreenAndWorldAgreeWithThePixels) {
    Deep game(R"("Spot": { "at": [8, 4, 10], "scale": 2, "color": "#FF0000" })");
    // The spot is 20 units from the camera, twice as far as the origin, so it appears at half its
    // place and size: around {4, 2} and one unit wide. 4.9 is just beside it.
    EXPECT_EQ(game.At(4, 2) + game.At(4.9f, 2) + game.At(8, 4), "r--");
    Camera& camera = *Camera::Main();
    EXPECT_LT(Distance(camera.WorldToViewport({0, 4, 10}), Vec3(0.5f, 0.6f, 20)), 1e-3f);

    camera.transform->SetAngles({20, 10, 5});
    const Vec3 point{3, -2, 15}, screen = camera.WorldToScreen(point);
    EXPECT_LT(Distance(camera.ScreenToWorld(screen), point), 0.01f);
    // The plane at height -2, on which the point lies. The ray through its screen position must
    // therefore meet the plane in that very point.
    const Matrix floor{.up = {0, 0, 1}, .at = {0, -2, 0}};
    EXPECT_LT(Distance(camera.ScreenToPlane(screen, floor), point), 0.01f);
}

TEST(Perspective, TheNearerHidesTheFartherWhateverTheHierarchy) {
    Deep game(R"(
        "Near": { "at": [-6, 0, 0], "scale": 2, "color": "#FF0000" },
        "Far": { "at": [-12, 0, 10], "scale": 8, "color": "#00FF00" },
        "Before": { "at": [0, 3.6, -1], "color": "#FFFFFF" },
        "Slanted": { "turn": [0, 45, 0], "BoxMesh": { "size": [6, 12, 0.01], "light": 0 }, "color": "#0000FF" },
        "Crossing": { "BoxMesh": { "size": [4, 2, 0.01], "light": 0 }, "color": "#FF0000" },
        "Through": { "at": [0, -3, 0], "scale": [4, 1, 1], "color": "#00FF00", "order": 5 },
        "Hint": { "at": [2, -10, 10], "scale": 2, "color": "#FFFFFF", "layer": "UI" })");
    // Far is drawn at half size, from -8 to -4, and Near from -7 to -5, so -7.5 is covered by the
    // green one alone.
    EXPECT_EQ(game.At(-6) + game.At(-7.5f), "rg");
    EXPECT_EQ(game.At(-1) + game.At(1), "rb");         // two meshes cut through each other
    EXPECT_EQ(game.At(-1, -3) + game.At(1, -3), "gb"); // and so does a sprite
    // Before is nearer than the meshes and appears at 3.6 * 10 / 9 = 4. Hint is farther than the
    // slanted wall at {1, -5}, but its layer puts it on top.
    EXPECT_EQ(game.At(0, 4) + game.At(1, -5), "ww");
}

TEST(Perspective, LeavesOutWhatIsBehindOrBesideAndSeesWideFarAway) {
    Deep game(
        R"("Behind": { "at": [0, 0, -12], "color": "#FFFFFF" }, "Beside": { "at": [30, 0, 0], "SphereMesh": {} },
        "FarOut": { "at": [30, 0, 20], "color": "#FFFFFF" }, "FarBall": { "at": [-30, 0, 20], "SphereMesh": {} })");
    game.Frame();
    std::string seen;
    // At the origin's depth the view reaches about 17.8 units to each side, so 30 is outside; at
    // 30 units from the camera it reaches about 53, so the same 30 is inside.
    for (const Ref<Renderer>& one : World::FindAll<Renderer>())
        if (one->IsVisible()) seen += one->object->name;
    EXPECT_EQ(seen, "FarOutFarBall");
}

TEST(Perspective, ACanvasBeforeTheCameraIsSeenAndHit) {
    Deep game(R"("Wall": { "BoxMesh": { "size": [50, 50, 1], "light": 0 }, "color": "#0000FF" },
        "UI": { "Canvas": { "mode": "Camera", "camera": "/Camera" }, "children": {
            "Key": { "at": [175, 0], "size": [70, 70], "Image": { "color": "#FF0000" } } } })");
    game.Frame();
    EXPECT_EQ(game.At(5) + game.At(6.5f), "rb");
    // The same world points are used for the pixels and for the hits, so a canvas drawn in one
    // place and hit in another would fail.
    EXPECT_TRUE(HitTest(Camera::Main()->WorldToScreen({5, 0, 0})));
    EXPECT_FALSE(HitTest(Camera::Main()->WorldToScreen({6.5f, 0, 0})));
}

TEST(Mesh, ShowsTwoColoursAndItsPictureTheRightWayUp) {
    Deep game(R"("Pin": { "at": [-5, 0], "color": "#FF0000", "BoxMesh": { "size": [2, 8, 0.01], "light": 0,
        "secondColor": "#0000FF", "stripes": [[1, 2]], "dots": { "at": [0, -2], "radius": 0.6 } } },
        "Free": { "MeshRenderer": { "light": 0 } })");
    EXPECT_EQ(game.At(-5, 3) + game.At(-5, 1.5f) + game.At(-5, 0) + game.At(-5, -2), "rbrb");

    Ref<Texture> texture = Texture::New(64, 64, {0, 255, 0, 255});
    // Fills the lower left quarter with red. The ribbon is 8 long with two repeats, so the red
    // starts again at 4, which is why {5, -1} is red and {3, -1} green.
    for (int i = 0; i < 32 * 32; ++i) texture->Set(i % 32, i / 32, {1, 0, 0, 1});
    texture->Upload();
    auto& free = game.Get<MeshRenderer>("Free");
    free.sprite = Sprite::New(texture);
    free.repeats = {2, 1};
    free.SetMesh(Mesh::Ribbon(std::vector<Vec3>{{0, 0}, {8, 0}}, 4, {0, 0, -1}));
    EXPECT_EQ(game.At(1, -1) + game.At(1, 1) + game.At(3, -1) + game.At(5, -1) + game.At(5, 3), "rggr-");
    // The triangle names vertices 0 to 2 of a mesh that has none, and this must be refused.
    EXPECT_THROW(free.SetMesh({.triangles = {0, 1, 2}}), std::out_of_range);
}

TEST(Mesh, IsLitFromTheUpperRightWithAVioletShadeAlsoWhenMirrored) {
    for (float mirror : {1.f, -1.f}) {
        Deep game(R"("Ball": { "SphereMesh": { "radius": 6 } })");
        game["Ball"].transform->SetScale({mirror, 1, 1});
        Ref<Texture> picture = Camera::Main()->TakePicture(100, 100);
        // From 10 units away a ball of radius 6 looks 7.5 units in radius, or 37.5 pixels at five
        // to a unit. The shaded pixel is about 35 from the middle, just inside the lower left
        // edge.
        const Color lit = picture->Get(65, 70), shaded = picture->Get(26, 23);
        EXPECT_GT(lit.g, 0.95f);
        EXPECT_NEAR(shaded.g, 0.75f, 0.08f);
        EXPECT_GT(shaded.b, shaded.g + 0.1f);
    }
}

TEST(Mesh, EqualOnesShareACallAndKeepTheirPlaces) {
    std::string row; // red and blue by turns, each farther than the one before
    // Two rows of 18, from -9 to 8. The growing depth makes the colours alternate from near to
    // far, so equal boxes are never neighbours in depth and still have to share calls.
    for (int i = 0; i < 36; ++i)
        row += Text(i ? "," : "", R"("Box)", i,
                    R"(": { "BoxMesh": { "size": [0.9, 2, 0.01], "light": 0 }, "at": [)", i % 18 - 9, ",",
                    i / 18 * 4, ",", i * 0.001f, R"(], "color": ")", i % 2 ? "#0000FF" : "#FF0000", R"(" })");
    Deep game(row);
    EXPECT_EQ(game.At(-9) + game.At(-8) + game.At(7, 4) + game.At(8, 4) + game.At(0, 2), "rbrb-");
    // A frame is drawn first, so the calls are counted for the current pass. Each colour needs two
    // calls, 16 boxes and then 2.
    game.Frame();
    EXPECT_EQ(Gl::CallsFor(*Drawing::Passes().front()), 4) << "18 of each colour, 16 in a call";
}

TEST(Mesh, SeeThroughOnesAreNotTakenOutOfTheirTurn) {
    Deep game(R"(
        "Far": { "at": [0, 0, 4], "BoxMesh": { "light": 0, "seeThrough": true }, "color": "#FF0000" },
        "Between": { "at": [0, 0, 2], "BoxMesh": { "light": 0, "seeThrough": true }, "color": "#0000FF" },
        "Near": { "BoxMesh": { "light": 0, "seeThrough": true }, "color": "#FF0000" })");
    // Far and Near are equal and could share a call, but drawn together ahead of Between they
    // would leave blue on top.
    EXPECT_EQ(game.At(0), "r");
}

TEST(Mesh, KeepsItsPlaceInTheOrderOfAFlatCamera) {
    Painted game(R"({ "Camera": { "at": [0, 0, -10], "Camera": { "clearColor": "#000000" } },
        "Under": { "at": [0, 0, -5], "scale": 8, "color": "#00FF00" },
        "Ball": { "SphereMesh": { "radius": 2, "light": 0 }, "color": "#FF0000" },
        "Over": { "at": [0, 0, 5000], "color": "#0000FF" } })");
    // Depth would reverse this: Under is the nearest to the camera and Over is 5000 units off. In
    // a flat view the order of the hierarchy decides, the sphere included.
    EXPECT_EQ(game.At(0) + game.At(1.5f) + game.At(3) + game.At(5), "brg-");
}

TEST(Camera, DrawsAndMeasuresWithMatricesOfItsOwn) {
    Painted game(
        R"({ "Camera": { "Camera": { "clearColor": "#000000" } }, "Spot": { "at": [2, 0, 3], "color": "#FF0000" } })");
    Camera& camera = *Camera::Main();
    // A depth of 3 moves the spot down by 3. The small z keeps forward from running exactly along
    // up, which would make the matrix singular.
    camera.ownView = Matrix{.forward = {0, -1, 0.001f}}; // depth shows as height
    EXPECT_EQ(game.At(2, 0) + game.At(2, -3), "-r");
    // Doubles x ahead of the usual flat projection, so the spot goes from 2 to 4 while its height
    // stays.
    camera.ownProjection = Matrix4(Matrix{.right = {2, 0, 0}}) *
                           Matrix4::Flat({-6.5f * 16 / 9, -6.5f, -1}, {6.5f * 16 / 9, 6.5f, 1});
    EXPECT_EQ(game.At(2, -3) + game.At(4, -3), "-r");
    EXPECT_NEAR(camera.WorldToViewport({2, 0, 3}).y, 0.5f - 3.f / 13, 1e-4f);
}

TEST(SpriteRenderer, TintAndColourMultiply) {
    Painted game(
        R"({ "Camera": { "Camera": {} }, "Hoop": { "color": "#FFFF00", "SpriteRenderer": { "tint": "#00FFFF" } } })");
    EXPECT_EQ(game.At(0), "g");
}

TEST(Perspective, EdgesOfMeshesAreSmoothedAsTheQualitySays) {
    Deep game(
        R"("Box": { "turn": [0, 0, 20], "BoxMesh": { "size": [8, 8, 0.01], "light": 0 }, "color": "#FF0000" })");
    // Counts pixels whose red lies between 0.2 and 0.8, which are those an edge covers in part.
    // The box is turned so that its edges cut across pixels, and the check of the middle makes
    // sure it was drawn at all.
    const auto halfCoveredAt = [](int level) {
        Quality::Set(level, false);
        constexpr int side = 64;
        const Ref<Texture> picture = Camera::Main()->TakePicture(side, side);
        EXPECT_GT(picture->Get(side / 2, side / 2).r, 0.9f);
        int count = 0;
        for (int i = 0; i < side * side; ++i)
            count += std::abs(picture->Get(i % side, i / side).r - 0.5f) < 0.3f;
        return count;
    };
    const int usual = Quality::Current();
    EXPECT_EQ(halfCoveredAt(0), 0);
    EXPECT_GT(halfCoveredAt(1), 10);
    // Last on purpose: it also puts the usual quality back.
    EXPECT_GT(halfCoveredAt(usual), 10);
}
