/*
 * Times the engine's basic work: frames with idle components, frames with waiting coroutines,
 * loading a scene from text, and raising an event. The first three open a scene through the same
 * helper and end with World::Quit. The benchmark library may call each function several times, so
 * the setup has to be repeatable.
 */
#include "engine/Engine.h"
#include "engine/Modules.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

struct Idle : Component {
    void OnFrame() override {}
};

struct Sleeper : Component {
    // One wait lasts 60,000 frames of 1/60 s, so the timed frames measure waiting rather than
    // resuming.
    Steps Sleep() {
        for (;;) co_await Seconds(1000);
    }
};

void Open(std::string_view scene) {
    RegisterModules();
    SceneLoad::waitForThread = true;
    Scene::FromText("Bench", scene);
}

} // namespace

/// Target: 10,000 idle objects under 0.5 ms a frame.
static void IdleObjects(benchmark::State& state) {
    Open("{}");
    for (int i = 0; i < 10'000; ++i) Object::New<Idle>("Idle");
    World::Frame(1.0 / 60);
    for (auto _ : state) World::Frame(1.0 / 60);
    World::Quit();
}
BENCHMARK(IdleObjects)->Unit(benchmark::kMillisecond);

/// Target: 2,000 waiting step machines under 0.3 ms a frame.
static void WaitingMachines(benchmark::State& state) {
    Open("{}");
    for (int i = 0; i < 2'000; ++i) {
        Ref<Sleeper> sleeper = Object::New<Sleeper>("Sleeper");
        sleeper->Start(sleeper->Sleep());
    }
    World::Frame(1.0 / 60);
    for (auto _ : state) World::Frame(1.0 / 60);
    World::Quit();
}
BENCHMARK(WaitingMachines)->Unit(benchmark::kMillisecond);

/// Target: a scene of 1,000 objects loaded in under 20 ms.
static void SceneOfThousandObjects(benchmark::State& state) {
    std::string text = "{";
    // 250 groups with three children each make the 1,000 objects. Each group, the last too, ends
    // with a comma, which the scene reader has to accept.
    for (int i = 0; i < 250; ++i)
        text +=
            Text("\"Group", i, "\": { \"at\": [", i,
                 ", 2], \"children\": { \"A\": { \"at\": [1, 1] }, \"B\": { \"turn\": 30, \"tag\": \"x\" }, "
                 "\"C\": { \"scale\": [1, 2, 1], \"active\": false } } },\n");
    text += "}";
    Open("{}");
    for (auto _ : state) Scene::FromText("Bench", text), World::Frame(1.0 / 60);
    World::Quit();
}
BENCHMARK(SceneOfThousandObjects)->Unit(benchmark::kMillisecond);

static void RaiseEvent(benchmark::State& state) {
    struct Ear : Tracked {
        int heard = 0;
        void Hear(int sound) { heard += sound; }
    } ear;
    // Declared after ear, so it is destroyed first and does not outlive its listener.
    Event<int> event;
    event.Add(&ear, &Ear::Hear);
    for (auto _ : state) event.Raise(1);
    benchmark::DoNotOptimize(ear.heard);
}
BENCHMARK(RaiseEvent);
