/*
 * Times many animated dolls at two depths. DollsMove builds a rig in code and drives skeletons and
 * animation states by themselves, without a world; DollsInAScene loads the game's rig and runs
 * whole frames. In the first, all dolls share one rig while each has its own skeleton and state,
 * and a pass goes from time to pose to the places of the drawn pictures.
 */
#include "engine/Engine.h"
#include "engine/Modules.h"
#include "engine/draw/Display.h"
#include "engine/skeleton/WorldSkeleton.h"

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
        // The bones form a binary tree in which a parent comes before its children: bones 1 and 2
        // hang on 0, bones 3 and 4 on 1.
        bone.parent = i == 0 ? -1 : (i - 1) / 2;
        bone.rest[0] = {{0.3f, 0.4f}, 10};
    }
    auto skin = std::make_shared<Skin>("skin");
    for (int i = 0; i < slots; ++i) {
        // There are more slots than bones, so slots 24 to 39 share bones 0 to 15 with earlier
        // ones.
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
            // Eight keys are spread over the whole length: key 0 is at 0 s, key 7 at 2 s with the
            // value 35.
            for (int key = 0; key < keys; ++key)
                turn.keys.push_back({2.f * key / (keys - 1), {float(key * 5), 0}});
            if (i % 3 == 0) {
                animation.curves[0].push_back(turn);
                // push_back may have moved the list to new memory and left turn dangling, so the
                // copy is reached through back().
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
        // The start times differ too: doll 149 begins at 1.937 s, still within the 2 s of each
        // animation.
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

/// Target: 150 dolls, each with its own animation, under 2 ms a frame. The game's own dolls, dressed, with
/// all that a frame does but OpenGL's calls.
void DollsInAScene(benchmark::State& run) {
    RegisterModules();
    SceneLoad::waitForThread = true;
    Scene::FromText("Bench", R"({ "Camera": { "Camera": {} } })");
    auto dress = std::make_shared<Skin>("Ana");
    const Ref<SkeletonData> data = Resources::Load<SkeletonData>("doll");
    const Rig& rig = *data->GetRig();
    // A part that the rig does not have is left out without a word.
    for (const char* part :
         {"body/light", "front_head/front_light_head", "outfits/outfit_aqua/outfit_0_aqua"})
        if (auto skin = rig.FindSkin(part)) dress->Add(*skin);
    for (int i = 0; i < run.range(0); ++i) {
        Ref<WorldSkeleton> doll = Object::New<WorldSkeleton>("Doll");
        // Rows of 25: 150 dolls fill six of them, from x = -10 to 9.2 and from y = -5 to 2.5.
        doll->transform->SetPosition({float(i % 25) * 0.8f - 10, float(i / 25) * 1.5f - 5});
        doll->data = data;
        doll->Restart();
        doll->SetSkin(dress);
        doll->Play(rig.animations[size_t(i) % rig.animations.size()].name, true);
    }
    World::Frame(1.0 / 60);
    for (auto _ : run) World::Frame(1.0 / 60);
    run.counters["pictures"] = Display::LastFrame().quads;
    World::Quit();
}
BENCHMARK(DollsInAScene)->Arg(150)->Unit(benchmark::kMillisecond);

} // namespace
