/*
 * Asks the physics world what lies at a point, in an area or along a line, and compares the names
 * and distances with values worked out by hand. Most scenes are asked without running a frame, so
 * a query has to take in moved, switched, copied and destroyed objects by itself. The last test
 * also splits outlines into convex parts directly.
 */
#include "Play.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"

namespace Engine {
namespace {

// The names keep the order of the results, so a comparison checks the sorting as well. Nothing
// found gives an empty string.
std::string Names(const std::vector<Ref<Collider>>& found) {
    std::string names;
    for (const Ref<Collider>& one : found) names += (names.empty() ? "" : " ") + one->object->name;
    return names;
}

/// Questions see what this very frame has changed, without a step in between.
TEST(Queries, KnowEveryChangeAtOnce) {
    Play game(
        R"({ "Room": { "children": { "Cup": { "at": [2, 0], "CircleCollider": { "radius": 0.5, "trigger": true } } } },
                   "Doll": { "at": [8, 0], "Body": { "gravityScale": 0 }, "BoxCollider": {} } })");
    EXPECT_EQ(Names(Physics::At({2, 0})), "Cup");
    game["Room"].transform->Move({3, 0});
    EXPECT_EQ(Names(Physics::At({2, 0})), "");
    EXPECT_EQ(Names(Physics::At({5.4f, 0})), "Cup");
    game["Room"].transform->SetScale({-2, 1, 1});
    // The room is at 3, so the cup goes to 3 - 2 * 2 = -1. Its radius grows to 1 with the x scale,
    // and it now reaches from -2 to 0.
    EXPECT_EQ(Names(Physics::At({-1.9f, 0})), "Cup");
    game.Get<Collider>("Cup").SetOffset({0, 7});
    EXPECT_EQ(Names(Physics::At({-1, 7})), "Cup");
    game.Get<Collider>("Cup").SetEnabled(false);
    EXPECT_EQ(Names(Physics::At({-1, 7})), "");
    game.Get<Collider>("Cup").SetEnabled(true);
    EXPECT_EQ(Names(Physics::At({-1, 7})), "Cup");
    game["Room"].SetActive(false);
    EXPECT_EQ(Names(Physics::At({-1, 7})), "");
    game["Doll"].transform->SetPosition({-4, -4});
    EXPECT_EQ(Names(Physics::At({-4.4f, -4.4f})), "Doll");
    game["Doll"].transform->SetAngles({0, 0, 45});
    // The point is 0.57 from the centre. Towards its corner the box reached 0.71, but after the
    // turn a side faces the point, just 0.5 away.
    EXPECT_EQ(Names(Physics::At({-4.4f, -4.4f})), "");
    Copy(game["Doll"])->transform->SetPosition({0, 0});
    // The copy has kept the turn, so its corner points up to 0.71. An unturned box would end at
    // 0.5.
    EXPECT_EQ(Names(Physics::At({0, 0.6f})), "Doll");
    DestroyNow(&game["Doll"]);
    EXPECT_EQ(Names(Physics::At({-4, -4})), "");
}

TEST(Queries, FrontMostFirst) {
    Play game(
        R"({ "Back": { "picture": "none", "order": 1, "BoxCollider": {} }, "Front": { "picture": "none", "order": 5, "BoxCollider": {} },
                   "Middle": { "picture": "none", "order": 2, "BoxCollider": {} }, "Zone": { "BoxCollider": { "trigger": true } },
                   "Far": { "at": [3, 0], "BoxCollider": {} } })");
    // The highest order comes first, and the zone without a picture comes last.
    EXPECT_EQ(Names(Physics::At({0, 0})), "Front Middle Back Zone");
    game["Zone"].layer = 3;
    // The filter is a mask with one bit per layer, so bit 3 leaves just the zone.
    EXPECT_EQ(Names(Physics::At({0, 0}, {1u << 3})), "Zone");
}

TEST(Queries, Areas) {
    Play game(R"({ "A": { "BoxCollider": {} }, "B": { "at": [2, 0], "CapsuleCollider": { "size": [1, 3] } },
                   "C": { "at": [4, 0], "EdgeCollider": { "points": [[0, -2], [0, 2]] } } })");
    struct {
        std::vector<Ref<Collider>> found;
        const char* names;
    } const cases[] = {
        {Physics::InCircle({1, 0}, 0.45f), ""},         {Physics::InCircle({1, 0}, 0.51f), "A B"},
        {Physics::InCircle({2.6f, 1.6f}, 0.3f), ""}, // beside the capsule's round end
        {Physics::InBox({3.5f, 0}, {0.9f, 1}), ""},     {Physics::InBox({3.5f, 0}, {0.9f, 1}, 90), "C"},
        {Physics::InCapsule({1, 1}, {0.5f, 1.2f}), ""}, {Physics::InCapsule({1, 1}, {1.2f, 0.5f}), "B"},
        {Physics::InBox({2, 0}, {9, 9}), "A B C"},
    };
    for (const auto& one : cases) EXPECT_EQ(Names(one.found), one.names);
}

TEST(Queries, Casts) {
    Play game(
        R"({ "Own": { "BoxCollider": {} }, "Tree": { "at": [4, 0], "CircleCollider": { "radius": 1, "trigger": true } },
                   "Wall": { "at": [8, 0], "BoxCollider": { "size": [2, 2] } }, "High": { "at": [6, 1.2], "BoxCollider": { "size": [1, 1] } } })");
    std::vector<RayHit> line = Physics::CastLine({0, 0}, {20, 0});
    ASSERT_EQ(line.size(), 3u);
    struct {
        const char* name;
        float distance;
        Vec2 point;
    } const expected[] = {{"Own", 0, {0, 0}}, {"Tree", 3, {3, 0}}, {"Wall", 7, {7, 0}}};
    // The line starts inside Own, which gives distance 0, the start itself as the point, and a
    // normal against the line. High begins at y = 0.7, so the line passes below it.
    for (size_t i = 0; i < 3; ++i) {
        EXPECT_EQ(line[i].collider->object->name, expected[i].name);
        EXPECT_NEAR(line[i].distance, expected[i].distance, 1e-3);
        EXPECT_LT(Distance(line[i].point, expected[i].point), 1e-3);
        EXPECT_LT(Distance(line[i].normal, {-1, 0}), 1e-3);
    }
    EXPECT_EQ(Physics::CastLine({0, 0}, {0, 0}).size(), 1u); // the point itself

    std::array<RayHit, 3> hits;
    // The length of the direction doesn't matter: the wall's right side at 9 is 11 units away, not
    // 11 / 5. The ray ends at 8, before the tree.
    EXPECT_EQ(Physics::CastRay({20, 0}, {-5, 0}, 12, hits), 1);
    EXPECT_NEAR(hits[0].distance, 11, 1e-3);
    EXPECT_EQ(hits[1].distance, 0);
    // Its upper side meets the corner of High, which the middle passes. That leaves no room for the wall.
    ASSERT_EQ(Physics::CastCircle({0.8f, 0}, 0.8f, {1, 0}, 20, hits), 3);
    EXPECT_EQ(hits[0].collider->object->name, "Own");
    EXPECT_EQ(hits[0].distance, 0);
    EXPECT_EQ(hits[1].collider->object->name, "Tree");
    // The centres are 3.2 apart and the radii add up to 1.8, which leaves 1.4.
    EXPECT_NEAR(hits[1].distance, 1.4, 1e-3);
    EXPECT_EQ(hits[2].collider->object->name, "High");
    // The corner is at 5.5, 0.7. The circle's centre runs along y = 0, so they meet when it is
    // sqrt(0.8² - 0.7²) short of 5.5 in x.
    EXPECT_NEAR(hits[2].distance, 5.5 - 0.8 - std::sqrt(0.64 - 0.49), 1e-3);
    EXPECT_LT(Distance(hits[2].point, {5.5f, 0.7f}), 1e-3);
}

/// Without a size of their own, colliders are as large as the picture: here 2 by 1 units from its lower left
/// corner.
TEST(Queries, CollidersFitThePicture) {
    Play game(R"({ "Thing": { "SpriteRenderer": {} } })");
    game.Get<SpriteRenderer>("Thing").sprite = Sprite::New(Texture::New(200, 100), {0, 0, 200, 100}, {0, 0});
    for (const char* type : {"BoxCollider", "CapsuleCollider", "PolygonCollider"}) {
        SCOPED_TRACE(type);
        auto* collider = dynamic_cast<Collider*>(game["Thing"].AddComponent(*Class::Find(type)));
        // The points to the right and left are at half height, where the capsule's round ends
        // reach as far out as the box.
        EXPECT_EQ(Names(Physics::At({1.9f, 0.5f})), "Thing");
        EXPECT_EQ(Names(Physics::At({-0.1f, 0.5f})), "");
        EXPECT_EQ(Names(Physics::At({1, 1.1f})), "");
        // Otherwise the next type would be found together with this one, and the name would appear
        // twice.
        DestroyNow(collider);
    }
}

/// Holes stay open, and the parts of a shape count as one.
TEST(Queries, ConcaveOutlinesWithHoles) {
    Play game(R"({ "Ring": { "PolygonCollider": { "outlines": [ [[-3, -3], [3, -3], [3, 3], [0, 1], [-3, 3]],
                                                                [[-1, -2], [1, -2], [1, -0.5], [-1, -0.5]] ] } } })");
    // The second outline is a hole, and the first has a notch down to 0, 1. So 0, 0 is solid
    // between them, 0, -1 is in the hole and 0, 2 in the notch. The count would exceed 1 if a
    // collider were listed once per part.
    struct {
        Vec2 point;
        size_t count;
    } const cases[] = {{{0, 0}, 1},     {{0, -1}, 0},    {{0, 2}, 0},  {{2.5f, 2}, 1},
                       {{-2.5f, 2}, 1}, {{0, -2.5f}, 1}, {{2, -1}, 1}, {{4, 0}, 0}};
    for (const auto& one : cases)
        EXPECT_EQ(Physics::At(one.point).size(), one.count) << one.point.x << ", " << one.point.y;

    std::vector<Vec2> circle;
    for (int i = 0; i < 24; ++i)
        circle.push_back({std::cos(float(i) * pi / 12), std::sin(float(i) * pi / 12)});
    // Cutting the 24 corners into triangles would take 22 parts, so pieces have to be joined into
    // larger convex ones.
    EXPECT_LE(ConvexParts({circle}).size(), 5u);
    EXPECT_EQ(ConvexParts({{{0, 0}, {1, 0}, {1, 1}, {0, 1}}}).size(), 1u);
    // An empty outline, a single point and a line enclose no area, so they give no parts.
    EXPECT_EQ(ConvexParts({{}, {{1, 1}}, {{0, 0}, {2, 0}}}).size(), 0u);
}

} // namespace
} // namespace Engine
