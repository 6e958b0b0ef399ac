/*
 * Times only the simulation steps of a ball running into ten pins. Every pass loads the scene anew
 * with the clock stopped and sets the ball's place and speed by hand. Then it raises onSimulate
 * itself instead of running whole frames.
 */
#include "engine/Engine.h"
#include "game/Modules.h"
#include "physics3d/Body3D.h"

#include <benchmark/benchmark.h>

using namespace Engine;

/// The second in which the ball goes through ten pins. Target: under 0.5 ms a step.
static void StrikeWithTenPins(benchmark::State& state) {
    constexpr int steps = 50;
    RegisterGame();
    SceneLoad::waitForThread = true;
    for (auto _ : state) {
        state.PauseTiming();
        World::Quit();
        Scene::Load("ShowroomDepth");
        while (!World::FindObject("Ball")) World::Frame(Time::stepLength);
        World::Frame(Time::stepLength);
        Body3D& ball = *World::FindObject("Ball")->Get<Body3D>();
        ball.transform->SetPosition({0.2f, 0.55f, 9.5f});
        ball.velocity = {0, 0, 18};
        state.ResumeTiming();
        for (int i = 0; i < steps; ++i) World::onSimulate.Raise(Time::stepLength);
    }
    // An inverted rate, so it shows the time for one step: if the 50 steps of a pass take 20 ms,
    // it is 0.4 ms.
    state.counters["step"] = {steps,
                              benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert};
    World::Quit();
}
BENCHMARK(StrikeWithTenPins)->Unit(benchmark::kMillisecond)->Iterations(20);
