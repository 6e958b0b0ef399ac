#include "engine/Engine.h"
#include "engine/Modules.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

/// A tray that things fall into, so that they end as one pile.
void Open(float width) {
    RegisterModules();
    Time::Reset();
    Scene::FromText("Bench",
                    Text(R"({ "Floor": { "at": [0, -0.5], "BoxCollider": { "size": [)", width, R"(, 1] } },
        "Left": { "at": [)",
                         -width / 2, R"(, 20], "BoxCollider": { "size": [1, 60] } },
        "Right": { "at": [)",
                         width / 2, R"(, 20], "BoxCollider": { "size": [1, 60] } } })"));
}

template <class Shape> void Drop(int count, int inRow) {
    for (int i = 0; i < count; ++i) {
        Ref<Object> thing = Object::New("Thing");
        thing->transform->SetPosition({float(i % inRow - inRow / 2) * 0.6f + float(i / inRow % 2) * 0.1f,
                                       0.5f + float(i / inRow) * 0.6f});
        thing->transform->SetScale(0.5f);
        thing->Add<Body>();
        thing->Add<Shape>();
    }
}

/// Frames of one physics step each, from the fall until the pile has settled.
template <class Shape> void Falling(benchmark::State& state, int count, int inRow) {
    Open(float(inRow) * 0.6f + 2);
    Drop<Shape>(count, inRow);
    for (int i = 0; i < 50; ++i) World::Frame(Time::stepLength); // in the thick of it
    for (auto _ : state) World::Frame(Time::stepLength);
    World::Quit();
}

} // namespace

/// Target: under 1 ms a step.
static void FallingBoxes300(benchmark::State& state) { Falling<BoxCollider>(state, 300, 30); }
BENCHMARK(FallingBoxes300)->Unit(benchmark::kMillisecond)->Iterations(300);

/// Target: under 12 ms a step.
static void FallingBalls1500(benchmark::State& state) { Falling<CircleCollider>(state, 1500, 50); }
BENCHMARK(FallingBalls1500)->Unit(benchmark::kMillisecond)->Iterations(300);

/// A finger in a club: 500 places that can be touched, some of them moving.
static void TouchAmong500(benchmark::State& state) {
    Open(100);
    std::vector<Ref<Object>> things;
    for (int i = 0; i < 500; ++i) {
        things.push_back(Object::New("Thing"));
        things.back()->transform->SetPosition({float(i % 100) - 50, float(i / 100)});
        things.back()->Add<BoxCollider>();
    }
    float way = 0;
    for (auto _ : state) {
        for (size_t i = 0; i < 20; ++i) things[i]->transform->SetY(way);
        benchmark::DoNotOptimize(Physics::At({way, 1}));
        way = way > 5 ? 0 : way + 0.01f;
    }
    World::Quit();
}
BENCHMARK(TouchAmong500)->Unit(benchmark::kMicrosecond);
