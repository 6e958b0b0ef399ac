/*
 * Times the preference store on disk with a long text in it: one benchmark writes and flushes a
 * small number beside that text, the other opens the store again and again. Both use the same
 * folder under the system's temporary directory and delete it at the end.
 */
#include "engine/device/Preferences.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

/// A number is saved and flushed beside a long text: how long that takes must not depend on the text.
void SmallWriteBesideALongText(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / "clubs-preferences-bench";
    // The benchmark library may call this function more than once, and each call starts without
    // the folder.
    std::filesystem::remove_all(folder);
    Preferences::Open(folder / "store.db");
    Preferences::SetString("pictures", std::string(std::size_t(state.range(0)), 'p'));
    Preferences::Flush();
    int coins = 0;
    for (auto _ : state) {
        // The number differs in each pass, so there is always something new to flush.
        Preferences::SetInt("coins", ++coins);
        Preferences::Flush();
    }
    Preferences::Open();
    std::filesystem::remove_all(folder);
}
BENCHMARK(SmallWriteBesideALongText)->Arg(0)->Arg(5'000'000)->Unit(benchmark::kMicrosecond);

void OpenAStoreWithALongText(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / "clubs-preferences-bench";
    Preferences::Open(folder / "store.db");
    Preferences::SetString("pictures", std::string(5'000'000, 'p'));
    for (auto _ : state) Preferences::Open(folder / "store.db");
    Preferences::Open();
    std::filesystem::remove_all(folder);
}
BENCHMARK(OpenAStoreWithALongText)->Unit(benchmark::kMillisecond);

} // namespace
