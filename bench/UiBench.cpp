/*
 * Times the user interface in three states: layout alone, layout with the draw list, and whole
 * frames in which nothing changes. All three use a shelf of nested rows written out as scene text,
 * and one frame runs before the timing. The first two change the spacing of the row layouts in
 * each pass, so that there is always something to work out.
 */
#include "engine/Engine.h"
#include "engine/Modules.h"
#include "engine/draw/Drawing.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

/// A column of 25 rows with 19 pictures each, and their rows: 500 rectangles.
void OpenShelf() {
    std::string rows;
    for (int row = 0; row < 25; ++row) {
        std::string pictures;
        for (int i = 0; i < 19; ++i)
            pictures += Text(i ? ", " : "", "\"", i, R"(": { "size": [20, 20], "Image": {} })");
        rows += Text(row ? ", " : "", "\"Row", row,
                     R"(": { "size": [600, 22], "HorizontalLayout": { "spacing": 2 }, "children": { )",
                     pictures, " } }");
    }
    RegisterModules();
    SceneLoad::waitForThread = true;
    Scene::FromText(
        "Bench",
        Text(
            R"({ "UI": { "Canvas": {}, "children": { "All": { "anchors": "Fill", "VerticalLayout": {}, "children": { )",
            rows, " } } } } }"));
    World::Frame(1.0 / 60);
}

} // namespace

/// Every size changes, every place is worked out anew.
static void RebuildUi(benchmark::State& state) {
    OpenShelf();
    // Found once, before the clock runs, so the search is not measured.
    std::vector<Ref<RowLayout>> layouts = World::FindAll<RowLayout>();
    float spacing = 0;
    for (auto _ : state) {
        // Goes 0.01, 0.02 and so on to about 1 and then back to 0, so each pass has another
        // spacing than the one before.
        spacing = spacing < 1 ? spacing + 0.01f : 0;
        for (Ref<RowLayout>& layout : layouts) layout->spacing = spacing;
        Layout::UpdateAll();
        // Asks for the last row, whose place depends on the rows above it.
        benchmark::DoNotOptimize(World::FindObject("Row24")->transform->Position());
    }
    World::Quit();
}
BENCHMARK(RebuildUi)->Unit(benchmark::kMicrosecond);

/// The draw list included.
static void RebuildAndDrawUi(benchmark::State& state) {
    OpenShelf();
    std::vector<Ref<RowLayout>> layouts = World::FindAll<RowLayout>();
    float spacing = 0;
    for (auto _ : state) {
        spacing = spacing < 1 ? spacing + 0.01f : 0;
        for (Ref<RowLayout>& layout : layouts) layout->spacing = spacing;
        Canvas::UpdateAll();
        Drawing::Build();
    }
    World::Quit();
}
BENCHMARK(RebuildAndDrawUi)->Unit(benchmark::kMicrosecond);

/// Nothing changes.
static void RestingUi(benchmark::State& state) {
    OpenShelf();
    for (auto _ : state) World::Frame(1.0 / 60);
    World::Quit();
}
BENCHMARK(RestingUi)->Unit(benchmark::kMicrosecond);
