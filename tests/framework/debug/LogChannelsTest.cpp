#include "framework/debug/KOZDebug.h"

#include "OwnContent.h"
#include "engine/device/Device.h"
#include "framework/Witness.h"

namespace KOZ {

TEST(LogChannels, NameTheTargetByItsOwnClass) {
    Engine::Play game;
    LogLines log;
    const Component& target = *Object::New<Witness>("Somebody");
    Debug::SetEnabled(KOZDebug::Audio, true);
    Debug::Log(KOZDebug::Audio, target, ": hello");
    Debug::SetAll(false);
    Debug::Log(KOZDebug::Audio, target, ": hush");
    EXPECT_TRUE(log.Has(Log::Type::Message, "KOZ Audio ► Witness: hello"));
    EXPECT_EQ(log.entries.size(), 1u);
}

TEST(LogChannels, ReachTheTerminalWhenSomebodySwitchedThemOn) {
    OwnContent content{
        {"settings/ProjectSettings.json",
         R"({ "KOZSettingsData": { "first_scene_name": "Hall", "scene_loader_debug": true } })"}};
    Engine::Play game;
    const bool development = std::exchange(Engine::Device::About().developmentBuild, true);
    testing::internal::CaptureStderr();
    Debug::Log(KOZDebug::Game, "by itself");
    Debug::Log(KOZDebug::SceneLoader, "by the settings");
    Debug::SetAll(true);
    Debug::Log(KOZDebug::Game, "by the menu");
    Debug::SetAll(false);
    EXPECT_EQ(testing::internal::GetCapturedStderr(),
              "KOZ SceneLoader ► by the settings\nKOZ Game ► by the menu\n");
    Engine::Device::About().developmentBuild = development;
}

TEST(LogChannels, MarkTheEndOfATrace) {
    LogLines log;
    Log::Exception(std::runtime_error("no"), "Bell", "Ring\nPeal");
    EXPECT_EQ(log.entries.at(0).trace, "Ring\nPeal\n^^^");
}

} // namespace KOZ
