/*
 * Times frames with 2,000 tweens, first each on its own, then as parts of 200 timelines, so that
 * the two can be compared. All of them repeat, so that none ends while the clock runs.
 */
#include "engine/Modules.h"
#include "engine/tween/Timeline.h"

#include <benchmark/benchmark.h>

using namespace Engine;

/// Target: 2,000 running tweens under 0.5 ms a frame.
static void RunningTweens(benchmark::State& state) {
    RegisterModules();
    Scene::FromText("Bench", "{}");
    std::vector<Ref<Object>> balls;
    for (int i = 0; i < 500; ++i) balls.push_back(Object::New("Ball"));
    for (int i = 0; i < 2'000; ++i) {
        // Four passes share a ball and each leaves it another kind of movement: i = 5 goes to ball
        // 1 and keeps its Scale.
        Transform* ball = balls[size_t(i / 4)]->transform;
        const Tween tweens[] = {Tween::Move(ball, {5, 3}, 2), Tween::Scale(ball, 2, 1),
                                Tween::MoveLocalX(ball, 4, 3), Tween::Turn(ball, {0, 0, 90}, 1)};
        for (int kind = 0; kind < 4; ++kind)
            if (kind == i % 4)
                tweens[kind].BackAndForth();
            else
                tweens[kind].Kill();
    }
    World::Frame(1.0 / 60);
    for (auto _ : state) World::Frame(1.0 / 60);
    state.counters["tweens"] = double(Motions::All().size());
    World::Quit();
}
BENCHMARK(RunningTweens)->Unit(benchmark::kMillisecond);

/// Parts of timelines cost no more than tweens of their own.
static void RunningTimelines(benchmark::State& state) {
    RegisterModules();
    Scene::FromText("Bench", "{}");
    for (int i = 0; i < 200; ++i) {
        Transform* ball = Object::New("Ball")->transform;
        Timeline show;
        // The parts start 0.1 apart and last 1 each, so they overlap on the same ball.
        for (int part = 0; part < 10; ++part) show.At(float(part) / 10, Tween::MoveX(ball, float(part), 1));
        show.Loop();
    }
    World::Frame(1.0 / 60);
    for (auto _ : state) World::Frame(1.0 / 60);
    World::Quit();
}
BENCHMARK(RunningTimelines)->Unit(benchmark::kMillisecond);
