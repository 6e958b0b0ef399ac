#include "framework/platform/RemoteConfig.h"

#include "framework/scenes/SceneGame.h"

#include "engine/device/Device.h"

namespace KOZ::Services {

using Engine::Device::Platform;

/// Takes two seconds to learn one price.
struct SlowService : RemoteConfig::IService {
    SlowService() : IService("Prices") {}

    float Progress() const override { return 0; }
    int GetInt(const std::string& key) const override {
        return IsDone() && key == "price" ? 9 : throw RemoteConfig::KeyNotFound(key);
    }
    std::string GetString(const std::string&) const override { throw std::runtime_error("no text"); }
    bool GetBool(const std::string&) const override { return true; }
    RemoteConfig::Dictionary GetDictionary(const std::string&) const override { return {}; }
    Steps GetInstruction() override {
        co_await Seconds(2);
        OnUpdated.Raise();
    }
};

struct RemoteConfigTest : SceneGame {
    const Platform before = Engine::Device::About().platform;
    struct : Engine::Tracked {
        int calls = 0;
    } listener;

    ~RemoteConfigTest() override {
        RemoteConfig::createService = nullptr;
        Engine::Device::About().platform = before;
    }
    void Update() {
        RemoteConfig::Update({&listener, [this] { ++listener.calls; }});
    }
};

TEST_F(RemoteConfigTest, WithoutAServiceAllHaveTheirDefaults) {
    const auto breaks = []() -> std::shared_ptr<RemoteConfig::IService> { throw std::runtime_error("off"); };
    struct {
        Platform platform;
        decltype(RemoteConfig::createService) createService;
        int exceptions;
    } const cases[] = {
        {Platform::Linux, breaks, 0}, {Platform::Android, nullptr, 1}, {Platform::Android, breaks, 2}};
    for (const auto& [platform, createService, exceptions] : cases) {
        Engine::Device::About().platform = platform;
        RemoteConfig::createService = createService;
        RemoteConfig::Reset();
        EXPECT_FALSE(RemoteConfig::IsUpdated());
        EXPECT_EQ(RemoteConfig::GetInt("x", 5), 5);
        EXPECT_THROW(RemoteConfig::GetInt("x", 5, true), RemoteConfig::KeyNotFound);
        EXPECT_TRUE(RemoteConfig::IsUpdated());
        EXPECT_EQ(Log::Counted().exceptions, exceptions);
        Update();
    }
    EXPECT_EQ(listener.calls, 3);
}

TEST_F(RemoteConfigTest, AChangeOfScenesWaitsForAPhonesService) {
    RunUntilDone();
    Engine::Device::About().platform = Platform::IOS;
    RemoteConfig::createService = [] { return std::make_shared<SlowService>(); };
    Update();
    RemoteConfig::UpdateWhileSceneLoading();
    EXPECT_EQ(RemoteConfig::GetInt("price", 5), 5);
    EXPECT_EQ(listener.calls, 0);
    SceneLoader::SwitchToScene("Map");
    EXPECT_GT(RunUntilDone(), 2);
    EXPECT_EQ(listener.calls, 1);
    EXPECT_EQ(RemoteConfig::GetInt("price", 5), 9);
    EXPECT_EQ(RemoteConfig::GetString("price", "free"), "free");
}

} // namespace KOZ::Services
