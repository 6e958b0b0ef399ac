/*
 * Times how the draw list is built, by calling Drawing::Build directly instead of a whole
 * World::Frame. One helper opens a scene with a camera and as many sprites as asked, and hands
 * back references to them. The last benchmark asks for none and adds texts instead.
 */
#include "engine/Engine.h"
#include "engine/Modules.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextRenderer.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

std::vector<Ref<SpriteRenderer>> OpenWithSprites(int count) {
    RegisterModules();
    SceneLoad::waitForThread = true;
    Scene::FromText("Bench", R"({ "Camera": { "Camera": {} } })");
    Ref<Sprite> sprite = Sprite::New(Texture::New(40, 40, {255, 0, 0, 255}));
    std::vector<Ref<SpriteRenderer>> all;
    for (int i = 0; i < count; ++i) {
        all.push_back(Object::New<SpriteRenderer>("Sprite"));
        all.back()->sprite = sprite;
    }
    return all;
}

} // namespace

/// Target: 4,000 sprites that all move, built and sorted under 1 ms. With 1 they change their order as well.
static void MovingSprites(benchmark::State& state) {
    std::vector<Ref<SpriteRenderer>> all = OpenWithSprites(4'000);
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        for (int i = 0; i < int(all.size()); ++i) {
            // Grows by 0.07 each frame and by 0.13 from one sprite to the next: in frame 1 sprite
            // 0 has 0.07 and sprite 2 has 0.33.
            const float part = float(frame * 7 + i * 13) * 0.01f;
            all[size_t(i)]->transform->SetLocalPosition({std::sin(part) * 10, std::cos(part * 0.7f) * 6});
            // The lower a sprite, the greater its order: at y = 6 it is -600, at y = -6 it is 600.
            if (state.range(0)) all[size_t(i)]->SetOrder(int(std::cos(part * 0.7f) * -600));
        }
        Drawing::Build();
    }
    all.clear();
    World::Quit();
}
BENCHMARK(MovingSprites)->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

/// One new object a frame costs a new numbering of all.
static void SpritesThatComeAndGo(benchmark::State& state) {
    std::vector<Ref<SpriteRenderer>> all = OpenWithSprites(4'000);
    for (auto _ : state) {
        // Made and destroyed within one pass, so Build finds the same 4,000 sprites each time,
        // though the set has changed twice in between.
        DestroyNow(Object::New<SpriteRenderer>("New"));
        Drawing::Build();
    }
    all.clear();
    World::Quit();
}
BENCHMARK(SpritesThatComeAndGo)->Unit(benchmark::kMillisecond);

/// 100 texts of 20 letters that stay as they are.
static void Texts(benchmark::State& state) {
    OpenWithSprites(0);
    for (int i = 0; i < 100; ++i) Object::New<TextRenderer>("Text")->text = "Twenty letters, all.";
    for (auto _ : state) Drawing::Build();
    World::Quit();
}
BENCHMARK(Texts)->Unit(benchmark::kMillisecond);
