#include "Play.h"
#include "clubs/dance_draw/draw/lines/CurvedLineRenderer.h"
#include "engine/draw/Trail.h"
#include "foundation/curves/LineSmoother.h"

namespace Location::DrawClub {
namespace {

using FreePainting::LineSmoother;

TEST(LineSmoother, AddsAPointForEachWholeSegmentButTheFirst) {
    const struct {
        float length, segment;
        size_t points;
    } cases[] = {{2.5f, 1, 3}, {1.9f, 1, 2}, {4, 1, 5}, {4, 0, 2}, {0, 0, 2}, {4, -1, 2}};
    for (const auto& [length, segment, points] : cases)
        EXPECT_EQ(LineSmoother::SmoothLine({{}, {length, 0, 0}}, segment).size(), points)
            << length << " " << segment;
    EXPECT_TRUE(LineSmoother::SmoothLine({}, 1).empty());
    EXPECT_EQ(LineSmoother::SmoothLine({{1, 2, 3}}, 1).size(), 1u);
}

TEST(LineSmoother, BendsRoundACorner) {
    const std::vector<Vec3> expected{{}, {1.125f, -0.125f, 0}, {2, 0, 0}, {2.125f, 0.875f, 0}, {2, 2, 0}};
    EXPECT_EQ(LineSmoother::SmoothLine({{}, {2, 0, 0}, {2, 2, 0}}, 1), expected);
}

TEST(CurvedLine, GoesThroughItsPointsAndStaysWhenCleared) {
    Engine::Play game(R"({ "namespace": "Location.DrawClub",
        "Line": { "scale": 2, "Line": {}, "CurvedLineRenderer": {} },
        "A": { "CurvedLinePoint": {} }, "B": { "at": [3, 4], "CurvedLinePoint": {} } })");
    auto& curve = game.Get<CurvedLineRenderer>("Line");
    for (const char* name : {"A", "B"}) curve.AddManualPoint(game.Get<CurvedLinePoint>(name));
    game.Run(0.1f);
    curve.Clear();
    game.Run(0.1f);
    EXPECT_NEAR(curve.GetLenght(), 5, 0.001f);
    EXPECT_EQ(game.Get<Engine::Line>("Line").points.size(), 34u);
}

TEST(Trail, StaysBehindItsObjectForItsTime) {
    Engine::Play game(R"({ "Comet": { "Trail": { "time": 1, "startWidth": 0, "endWidth": 0 } } })");
    auto& trail = game.Get<Engine::Trail>("Comet");
    game.Run(0.1f);
    trail.transform->SetPosition({3, 0, 0});
    game.Run(0.5f);
    EXPECT_EQ(trail.Bounds().x, 0);
    EXPECT_EQ(trail.Bounds().width, 3);
    game.Run(0.7f);
    EXPECT_EQ(trail.Bounds().width, 0);
}

} // namespace
} // namespace Location::DrawClub
