/*
 * Measures the game's own dolls: how long it takes to dress one again, how much memory sixty of
 * them take, and how long a club's whole offer takes to build. The dolls come from one helper,
 * which adds the skeleton, initializes it for the character, puts on the initial skin and then
 * starts the idle animation. The last two benchmarks open and quit a world in each pass, so their
 * times include that as well.
 */
#include "characters/closet/SkinsDataForClub.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinVariantSetter.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "game/Modules.h"

#include <benchmark/benchmark.h>
#include <malloc.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;

namespace {

Ref<Object> NewDoll(Character character) {
    Ref<Object> doll = Object::New("Doll");
    doll->Add<WorldSkeleton>();
    doll->Add<SkeletonAnimationInitializer>()->Initialize(character);
    doll->Add<SkinVariantSetter>()->SetSkinVariant(
        character, CharactersSkeletonDataAssetLoader::GetInitialSkin(character));
    doll->Get<WorldSkeleton>()->Play("idle_1", true);
    return doll;
}

/// While a finger drags something to wear, in every frame.
void DollIsDressed(benchmark::State& run) {
    RegisterGame();
    Scene::FromText("Bench", "{}");
    auto skin = CharactersSkeletonDataAssetLoader::GetInitialSkin(Character::Leila);
    Ref<SkinVariantSetter> dresser = NewDoll(Character::Leila)->Get<SkinVariantSetter>();
    // From the second pass on she already wears this, so a shortcut for unchanged looks in
    // SetSkinVariant would leave nothing to measure.
    for (auto _ : run) dresser->SetSkinVariant(Character::Leila, skin, {"props/book"});
    World::Quit();
}
BENCHMARK(DollIsDressed)->Unit(benchmark::kMicrosecond);

/// A full club, without the pictures, which all dolls share.
void SixtyDolls(benchmark::State& run) {
    RegisterGame();
    for (auto _ : run) {
        Scene::FromText("Bench", "{}");
        // One doll comes before the memory is noted, so that what she loads for all to share does
        // not count.
        NewDoll(Character::Mira);
        World::Frame(1 / 60.0);
        // mallinfo2 belongs to glibc and tells the bytes in use, so this benchmark is tied to that
        // library.
        const size_t before = mallinfo2().uordblks;
        // Characters 0 to 35 come once and 0 to 23 a second time: doll 40 is character 4.
        for (int i = 0; i < 60; ++i) NewDoll(Character(i % 36));
        World::Frame(1 / 60.0);
        // Each pass overwrites the value, so the last one is reported.
        run.counters["MB"] = double(mallinfo2().uordblks - before) / 1e6;
        World::Quit();
    }
}
BENCHMARK(SixtyDolls)->Unit(benchmark::kMillisecond);

/// All that a club offers, as when the avatar creator opens for the first time.
void ClubOffersAll(benchmark::State& run) {
    RegisterGame();
    for (auto _ : run) {
        Scene::FromText("Bench",
                        R"({ "UI": { "Canvas": {}, "children": { "List": { "GridLayout": {} } } } })");
        const auto club = Resources::Load<SkinsDataForClub>("Characters/SPORT_CLUB");
        int count = 0;
        for (const auto& kind : club->Variants())
            for (const auto& thing : kind.Variants)
                ++count, Copy(*thing->object, World::FindObject("List").Get());
        World::Frame(1 / 60.0);
        run.counters["things"] = count;
        World::Quit();
        Resources::UnloadUnused();
    }
}
BENCHMARK(ClubOffersAll)->Unit(benchmark::kMillisecond);

} // namespace
