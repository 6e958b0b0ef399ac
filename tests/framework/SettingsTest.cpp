#include "framework/AwakeStatic.h"
#include "framework/KOZSettings.h"

#include "OwnContent.h"
#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/tween/Tween.h"
#include "framework/debug/KOZDebug.h"
#include "framework/services/PauseManager.h"

namespace KOZ {

using Engine::Tween;

TEST(Settings, OfThisGameAreComplete) {
    Engine::Play game;
    const KOZSettingsData& settings = KOZSettings::Settings();
    EXPECT_EQ(settings.first_scene_name, "Loading");
    EXPECT_EQ(settings.locale_text_format, TextFormat::JsonSingleRoot);
    EXPECT_EQ(settings.developer_menu_code.size(), 4u);
    ASSERT_EQ(settings.audio_groups.size(), 3u);
    EXPECT_TRUE(settings.audio_groups[int(StreamGroup::MUSIC)].isSoloGroup);
    EXPECT_FALSE(settings.android_policy_url.empty());
    EXPECT_EQ(Log::Counted().warnings, 0);
}

TEST(Settings, AreNotNeeded) {
    OwnContent none{};
    Engine::Play game;
    const KOZSettingsData& settings = KOZSettings::Settings();
    EXPECT_EQ(settings.first_scene_name, "MainMenu");
    EXPECT_EQ(settings.available_languages,
              (std::vector{Languages::Language::English, Languages::Language::Russian}));
    EXPECT_TRUE(AwakeStatic::enabled);
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST(Settings, CanSwitchTheServicesOff) {
    OwnContent off{{"settings/ProjectSettings.json",
                    R"({ "KOZSettingsData": { "static_awake_initialization": false } })"}};
    PauseManager::OnPause.Clear();
    LogLines log;
    Engine::Play game;
    EXPECT_TRUE(PauseManager::OnPause.IsEmpty());
    EXPECT_TRUE(std::any_of(log.entries.begin(), log.entries.end(), [](const Log::Entry& entry) {
        return entry.text.ends_with("by KOZ Settings.");
    }));
}

TEST(Pause, HoldsTweensButKeepsThoseThatStood) {
    Engine::Play game(R"({ "Ball": {}, "Stone": {} })");
    Ref<Transform> ball = game["Ball"].transform, stone = game["Stone"].transform;
    Tween rolling = Tween::MoveX(ball, 10, 10).RealTime();
    Tween resting = Tween::MoveX(stone, 10, 10).RealTime();
    game.Run(1);
    resting.Pause();
    PauseManager::OnPause.Invoke(true);
    const float ballX = ball->Position().x, stoneX = stone->Position().x;
    game.Run(1);
    EXPECT_EQ(ball->Position().x, ballX);
    PauseManager::OnPause.Invoke(false);
    game.Run(1);
    EXPECT_GT(ball->Position().x, ballX);
    EXPECT_EQ(stone->Position().x, stoneX);
}

TEST(Debug, ChannelsCanBeSilenced) {
    Engine::Play game;
    const bool development = std::exchange(Engine::Device::About().developmentBuild, false);
    LogLines log;
    Debug::Log(KOZDebug::Audio, "a");
    Debug::Log(KOZDebug::Game, "b");
    EXPECT_TRUE(log.entries.empty());
    Debug::Error(KOZDebug::Audio, "c");
    EXPECT_TRUE(log.Has(Log::Type::Error, "KOZ Audio ► c"));

    Debug::SetAll(true);
    Debug::Log(KOZDebug::SceneLoader, "d");
    EXPECT_TRUE(log.Has(Log::Type::Message, "KOZ SceneLoader ► d"));
    Debug::SetAll(false);
    EXPECT_FALSE(Debug::IsEnabled(KOZDebug::Game));
    Engine::Device::About().developmentBuild = true;
    EXPECT_TRUE(Debug::IsEnabled(KOZDebug::Game));
    EXPECT_FALSE(Debug::IsEnabled(KOZDebug::SceneLoader));
    Engine::Device::About().developmentBuild = development;
}

} // namespace KOZ
