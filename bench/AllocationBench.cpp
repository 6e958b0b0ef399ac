/*
 * Counts the heap allocations that a lively little scene makes per frame. The global operator new
 * is replaced by one that adds to a counter. The benchmark notes the counter after a warm-up and
 * divides its growth by the number of timed frames.
 */
#include "engine/Engine.h"
#include "engine/Modules.h"
#include "engine/tween/Tween.h"

#include <benchmark/benchmark.h>
#include <cstdlib>

using namespace Engine;

namespace {

// One count for each thread, so what other threads allocate is left out and no lock is needed.
thread_local long allocations = 0;

} // namespace

// The default new[] ends up here too, so arrays are counted; direct calls of malloc are not.
void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

/// Target: no allocation in a frame in which nothing is created, though much moves.
static void FramesWithoutNews(benchmark::State& state) {
    RegisterModules();
    SceneLoad::waitForThread = true;
    Scene::FromText("Bench", R"({ "Camera": { "Camera": {} },
        "Doll": { "WorldSkeleton": { "data": "doll", "skin": "body/light", "animation": "idle_1" } },
        "Floor": { "BoxCollider": { "size": [20, 1] } }, "Sign": { "text": "<b>Hello</b>" },
        "Ball": { "at": [0, 3], "Body": {}, "CircleCollider": { "radius": 0.3, "bounce": 1 } },
        "Sparks": { "Particles": { "sprites": ["effects/star"] } },
        "UI": { "Canvas": {}, "children": { "Row": { "size": [300, 100], "HorizontalLayout": {}, "children": {
            "A": { "size": [50, 50], "Image": {} }, "B": { "size": [50, 50], "label": "B" } } } } } })");
    Tween::MoveX(World::FindObject("Sign")->transform, 3, 1).BackAndForth();
    // 300 frames make five seconds of play, so what is allocated at the start falls before the
    // count is noted.
    for (int i = 0; i < 300; ++i) World::Frame(1.0 / 60);
    const long before = allocations;
    for (auto _ : state) World::Frame(1.0 / 60);
    state.counters["allocations"] = double(allocations - before) / double(state.iterations());
    World::Quit();
}
BENCHMARK(FramesWithoutNews)->Unit(benchmark::kMicrosecond);
