#include "bake/Cache.h"
#include "ContentFolder.h"

#include <atomic>
#include <thread>

using namespace std::chrono_literals;

namespace Bake {
namespace {

class CacheTest : public ContentFolder {
protected:
    /// True when it had to be made.
    bool Ask(const Cache& cache, uint64_t key) const {
        const std::string bytes = Engine::Text("\n", key, std::string(1000, '\0'));
        bool made = false;
        EXPECT_EQ(cache.Get(key,
                            [&] {
                                made = true;
                                std::this_thread::sleep_for(20ms);
                                return bytes;
                            }),
                  bytes);
        return made;
    }
};

TEST_F(CacheTest, WhatManyAskForAtOnceIsMadeOnce) {
    std::atomic<int> made = 0;
    std::vector<std::jthread> bakes;
    for (int i = 0; i < 8; ++i) bakes.emplace_back([&] { made += Ask(Cache(out), UINT64_MAX); });
    bakes.clear();
    EXPECT_EQ(made, 1);
}

TEST_F(CacheTest, WhatFailedOrIsDamagedIsMadeAnew) {
    const Cache cache(out);
    EXPECT_THROW(cache.Get(1, []() -> std::string { throw std::runtime_error("broken"); }),
                 std::runtime_error);
    EXPECT_TRUE(Ask(cache, 1));
    std::filesystem::resize_file(FilesIn(out, ".baked").at(0), 500);
    EXPECT_TRUE(Ask(cache, 1));
    EXPECT_FALSE(Ask(cache, 1));
}

TEST_F(CacheTest, AFolderThatCannotBeMadeOnlyCostsTime) {
    const Cache cache(content / "art/kit.svg/cache");
    EXPECT_TRUE(Ask(cache, 1));
    EXPECT_TRUE(Ask(cache, 1));
    cache.Trim();
}

TEST_F(CacheTest, WhatWasNotAskedForTheLongestMakesRoom) {
    const Cache cache(out, 2500);
    for (const uint64_t key : {1, 2, 3, 1}) Ask(cache, key);
    cache.Trim();
    EXPECT_FALSE(Ask(cache, 1));
    EXPECT_FALSE(Ask(cache, 3));
    EXPECT_TRUE(Ask(cache, 2));
}

} // namespace
} // namespace Bake
