#include "framework/platform/AdsInterop.h"
#include "framework/platform/AnalyticsSinkLog.h"

#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"

#include <gmock/gmock.h>

namespace KOZ {

using AnalyticsLog::AnalyticsSinkLog;
using Engine::Device::Platform;
using testing::ElementsAre;

struct AnalyticsTest : testing::Test {
    Platform before = std::exchange(Engine::Device::About().platform, Platform::Android);
    std::vector<std::string> sent;
    Engine::Play game;

    AnalyticsTest() {
        usual =
            std::exchange(AnalyticsSinkLog::send, [this](const std::string& event, const auto& parameters) {
                std::string line = event;
                for (const auto& [name, value] : parameters)
                    line += std::visit([&](const auto& it) { return Text(' ', name, '=', it); }, value);
                sent.push_back(line);
            });
    }
    ~AnalyticsTest() override {
        AnalyticsSinkLog::send = usual;
        Engine::Device::About().platform = before;
    }
    decltype(AnalyticsSinkLog::send) usual;
};

TEST_F(AnalyticsTest, SendsEventsWithTheirFields) {
    AnalyticsManager::Log("Start_tutorial", "DragDoll");
    AnalyticsManager::Log(AnalyticsEvents::DownloadFromServer, "video_clip", "Done");
    AnalyticsManager::Log("Score", {{"points", 12}, {"time", 2.5f}});
    AnalyticsManager::Log("Empty", "");
    EXPECT_THAT(sent, ElementsAre("Start_tutorial message=DragDoll", "DownloadFromServer video_clip=Done",
                                  "Score points=12 time=2.5", "Empty"));
}

TEST_F(AnalyticsTest, ReportsScenesButTheEmptyOne) {
    Engine::Scene::FromText("Map", "{}");
    Engine::Scene::FromText("None", "{}");
    AnalyticsManager::game_mode = 2;
    Engine::Scene::FromText("Soccer", "{}");
    AnalyticsManager::game_mode = 0;
    EXPECT_THAT(sent, ElementsAre("LogScreen screen=Map", "LogScreen screen=Soccer_2"));
}

TEST_F(AnalyticsTest, RefusesNamesThatAreTooLong) {
    AnalyticsManager::Log(std::string(41, 'x'));
    AnalyticsManager::Log("");
    EXPECT_EQ(Log::Counted().errors, 2);
    AnalyticsManager::Log(std::string(40, 'x'));
    EXPECT_EQ(sent.size(), 1u);
}

TEST_F(AnalyticsTest, SendsNothingFromADesktop) {
    Engine::Device::About().platform = Platform::Linux;
    AnalyticsManager::Log("Start_tutorial", "DragDoll");
    EXPECT_TRUE(sent.empty());
}

TEST(Ads, RememberWhetherTheyAreWanted) {
    using ADS::AdTypeFlags;
    const struct {
        const char* key;
        int stored;
        AdTypeFlags enabled;
    } rows[] = {
        {"", 0, AdTypeFlags::Everything},
        {"AdmobDisabled", 1, AdTypeFlags::None},
        {"typesadsavailable", 0, AdTypeFlags::None},
        {"typesadsavailable", int(AdTypeFlags::Rewarded), AdTypeFlags::Everything},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(Text(row.key, ' ', row.stored));
        Engine::Preferences::Open();
        if (*row.key) Engine::Preferences::SetInt(row.key, row.stored);
        Engine::Play game;
        EXPECT_EQ(AdsInterop::EnabledAds(), row.enabled);
    }
    AdsInterop::SetEnabledAds(AdTypeFlags::Rewarded);
    AdsInterop::SetEnabledAds(AdTypeFlags::None);
    Engine::Play next;
    EXPECT_EQ(AdsInterop::EnabledAds(), AdTypeFlags::None);
}

TEST(Ads, TellWhatChanges) {
    Engine::Play game;
    Ref<Witness> witness = Object::New<Witness>("Witness");
    AdsInterop::OnFullscreenAdVisibilityChanged.Add(witness.Get(), &Witness::HearFlag);
    AdsInterop::OnMuteSoundsChanged.Add(witness.Get(), &Witness::HearFlag);
    AdsInterop::SetFullscreenAdVisible(false);
    AdsInterop::SetFullscreenAdVisible(false);
    AdsInterop::SetMuteSounds(false);
    AdsInterop::SetMuteSounds(true);
    EXPECT_THAT(witness->heard, ElementsAre("off", "off", "on"));
}

} // namespace KOZ
