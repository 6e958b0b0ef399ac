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

TEST_F(AnalyticsTest, ListenersMayRenameOrHideAScene) {
    struct : Engine::Tracked {
    } listener;
    AnalyticsManager::OnScreenViewLog.Add(
        &listener, [](std::string& name, Ref<Engine::Scene>) { name = name == "Map" ? "Town" : ""; });
    Engine::Scene::FromText("Map", "{}");
    Engine::Scene::FromText("Soccer", "{}");
    EXPECT_THAT(sent, ElementsAre("LogScreen screen=Town"));
}

TEST_F(AnalyticsTest, ReadsFieldsFromAMessage) {
    const std::pair<const char*, AnalyticsManager::Fields> rows[] = {
        {"level:3;time: 2.5 ;;name:ok:more", {{"level", 3}, {"time", 2.5f}, {"name", "ok"}}},
        {"just words ", {{"message", "just words "}}},
        {"v:1.2.3;low:-4;big:99999999999;dot:.;none: ",
         {{"v", "1.2.3"}, {"low", "-4"}, {"big", "99999999999"}, {"dot", "."}, {"none", ""}}},
        {"a:1;:;a:2", {{"a", 2}}},
        {"", {}},
    };
    for (const auto& [message, fields] : rows)
        EXPECT_EQ(AnalyticsManager::ConvertStringToFieldss(message), fields) << message;
    EXPECT_EQ(AnalyticsManager::ConvertFieldsToString(rows[0].second), "level:3;time:2.5;name:ok");
    AnalyticsManager::LogEvent(AnalyticsEvents::LevelComplete, "level:3;my time:2.5");
    EXPECT_THAT(sent, ElementsAre("LevelComplete level=3 my time=2.5"));
    EXPECT_TRUE(AnalyticsManager::validateParam("my_time"));
    EXPECT_FALSE(AnalyticsManager::validateParam("my time"));
}

TEST_F(AnalyticsTest, AnIPhoneDoesNotFollowThePlayer) {
    EXPECT_FALSE(AnalyticsSinkLog::limitUserTracking);
    Engine::Device::About().platform = Platform::IOS;
    AnalyticsSinkLog::Subscrbe();
    EXPECT_TRUE(AnalyticsSinkLog::limitUserTracking);
    EXPECT_FALSE(AnalyticsSinkLog::deviceStatsEnabled);
    AnalyticsManager::LogStartApplication();
    EXPECT_THAT(sent, ElementsAre("StartApplication")); // once, though it has subscribed twice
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
    for (const char* damaged : {"AdmobDisabled", "typesadsavailable"}) {
        Engine::Preferences::Open();
        Engine::Preferences::SetString(damaged, "no");
        Engine::Play game;
        EXPECT_EQ(AdsInterop::EnabledAds(), AdTypeFlags::Everything) << damaged;
        EXPECT_EQ(Engine::Preferences::GetString(Text(damaged, ".damaged")), "no");
    }
    AdsInterop::SetEnabledAds(AdTypeFlags::Rewarded);
    AdsInterop::SetEnabledAds(AdTypeFlags::None);
    Engine::Play next;
    EXPECT_EQ(AdsInterop::EnabledAds(), AdTypeFlags::None);
}

TEST(Ads, OnlySupportedKindsAreEnabled) {
    using ADS::AdTypeFlags;
    Engine::Preferences::Open();
    Engine::Play game;
    Ref<Witness> witness = Object::New<Witness>("Witness");
    AdsInterop::OnEnabledAdsChanged.Add(witness.Get(), &Witness::Hear);
    EXPECT_EQ(AdsInterop::InitAndGetAd(AdTypeFlags::Rewarded), AdTypeFlags::Rewarded);
    AdsInterop::SetEnabledAds(AdTypeFlags::Everything);
    EXPECT_EQ(AdsInterop::EnabledAds(), AdTypeFlags::Rewarded);
    EXPECT_EQ(witness->Count(), 1);
    AdsInterop::SetEnabledAds(AdTypeFlags::Small);
    EXPECT_EQ(AdsInterop::InitAndGetAd(AdTypeFlags::Everything), AdTypeFlags::None);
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
