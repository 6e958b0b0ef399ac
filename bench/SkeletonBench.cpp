#include "engine/skeleton/AnimationState.h"

#include "engine/data/Text.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

constexpr int bones = 24, slots = 40, keys = 8;

/// A doll's size: every bone turns and every third also moves.
std::shared_ptr<const Rig> DollRig() {
    auto rig = std::make_shared<Rig>();
    rig->mix = 0.15f;
    for (int i = 0; i < bones; ++i) {
        Bone& bone = rig->bones.emplace_back();
        bone.name = Text("bone", i);
        bone.parent = i == 0 ? -1 : (i - 1) / 2;
        bone.rest[0] = {{0.3f, 0.4f}, 10};
    }
    auto skin = std::make_shared<Skin>("skin");
    for (int i = 0; i < slots; ++i) {
        rig->slots.push_back({Text("slot", i), i % bones, "picture"});
        rig->pictures.push_back(Text("picture", i));
        skin->Add({i, "picture", "picture", {i, i}});
    }
    rig->skins.push_back(skin);
    for (const char* name : {"idle", "walk", "dance", "wave"}) {
        RigAnimation& animation = rig->animations.emplace_back();
        animation.name = name;
        animation.length = 2;
        for (int i = 0; i < bones; ++i) {
            auto& turn = animation.curves[0].emplace_back(i, RigAnimation::Channel::Turn);
            for (int key = 0; key < keys; ++key)
                turn.keys.push_back({2.f * key / (keys - 1), {float(key * 5), 0}});
            if (i % 3 == 0) {
                animation.curves[0].push_back(turn);
                animation.curves[0].back().channel = RigAnimation::Channel::Move;
            }
        }
    }
    rig->Finish();
    return rig;
}

/// All that 150 dolls do in a frame before they are drawn: time, pose, places of all bones and pictures.
void DollsMove(benchmark::State& run) {
    struct Doll {
        Skeleton skeleton;
        AnimationState state;
        explicit Doll(const std::shared_ptr<const Rig>& rig) : skeleton(rig), state(rig) {}
    };
    auto rig = DollRig();
    std::vector<std::unique_ptr<Doll>> dolls;
    for (int i = 0; i < run.range(0); ++i) {
        dolls.push_back(std::make_unique<Doll>(rig));
        dolls.back()->skeleton.SetSkin(rig->skins[0]);
        dolls.back()->state.Set(0, rig->animations[i % 4].name, true)->SetTime(0.013f * i);
    }
    for (auto _ : run)
        for (auto& doll : dolls) {
            doll->state.Update(1 / 60.f);
            doll->state.Apply(doll->skeleton);
            Vec2 sum;
            doll->skeleton.ForEachDrawn([&](const Skeleton::Drawn& drawn) { sum += drawn.place.at; });
            benchmark::DoNotOptimize(sum);
        }
}
BENCHMARK(DollsMove)->Arg(150)->Unit(benchmark::kMillisecond);

} // namespace
