#include "Play.h"
#include "foundation/spare/curves/SplineMesh.h"

using namespace Engine;

namespace {

/// Two straight sections of three units: to the right, then up.
constexpr const char* corner = R"({ "Way": { "at": [10, 0],
    "CubicBezierSpline": { "controlPoints": [[0, 0], [1, 0], [2, 0], [3, 0], [3, 1], [3, 2], [3, 3]] },
    "SplineMesh": { "path": ".", "lineWidth": 0.5, "divisionsPerCurve": 6, "uvTiling": 4 } } })";

bool IsNear(Vec3 a, Vec3 b) { return Distance(a, b) < 1e-4f; }

} // namespace

TEST(Spline, TellsOfItsSections) {
    Play game(corner);
    const auto& way = game.Get<CubicBezierSpline>("Way");
    const struct {
        float t;
        int section;
        Vec3 across;
    } rows[] = {
        {0, 1, {0, -0.3f}},    {0.05f, 1, {0, -0.3f}}, {0.25f, 1, {0, -0.6f}}, {0.5f, 2, {0.3f, -0.3f}},
        {0.97f, 2, {0.3f, 0}}, {1, 3, {0.3f, 0}},      {1.5f, 4, {}}};
    for (const auto& row : rows) {
        EXPECT_EQ(way.GetCurveSectionNumber(row.t), row.section) << row.t;
        EXPECT_TRUE(IsNear(way.PerpendicularOfPoint(row.t), row.across)) << row.t;
    }
    EXPECT_EQ(way.GetControlPoint(2), Vec3(3, 3));
    EXPECT_EQ(way.GetControlPoint(3), Vec3());
    EXPECT_THROW(way.GetPointInCurve(2, 0), std::out_of_range);

    const std::vector<Vec3> drawn = way.GetDrawingPoints();
    ASSERT_EQ(drawn.size(), 61u);
    EXPECT_TRUE(IsNear(drawn[45], {13, 1.5f}));
    EXPECT_TRUE(IsNear(way.LocalToWorldPoints(drawn)[45], {3, 1.5f}));
}

TEST(CatmullRomSpline, RunsBetweenItsInnerPoints) {
    Play game(R"({ "Way": { "CatmullRomSpline": { "controlPoints": [[0, 0], [1, 1], [2, 1], [3, 0]] } } })");
    const auto& way = game.Get<CatmullRomSpline>("Way");
    EXPECT_TRUE(IsNear(way.GetPointInCurve(0, 0), {1, 1}));
    EXPECT_TRUE(IsNear(way.GetPointInCurve(0, 0.5f), {1.5f, 1.125f}));
    EXPECT_TRUE(IsNear(way.GetPointInCurve(0, 1), {2, 1}));
}

TEST(SplineMesh, LaysARibbonAlongTheCurve) {
    Play game(corner);
    game.Frame();
    const auto corners = [&] { return game.Get<MeshRenderer>("Way").GetMesh().corners; };
    ASSERT_EQ(corners().size(), 12u * 6);
    EXPECT_TRUE(IsNear(corners()[0].at, {0, 0.5f}));
    EXPECT_TRUE(IsNear(corners()[2].at, {0.5f, -0.5f}));
    EXPECT_EQ(corners()[5 * 6].part, Vec2(0.25f, 1));
    EXPECT_EQ(corners()[5 * 6 + 2].part, Vec2(0.5f, 0));

    auto& ribbon = game.Get<SplineMesh>("Way");
    ribbon.path->controlPoints.resize(4);
    game.Frame();
    EXPECT_EQ(corners().size(), 12u * 6);
    ribbon.isRealTime = true;
    game.Frame();
    EXPECT_EQ(corners().size(), 6u * 6);
    ribbon.divisionsPerCurve = 0;
    EXPECT_THROW(ribbon.Build(), std::out_of_range);
}
