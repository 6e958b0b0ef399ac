#include "framework/audio/AudioToggle.h"
#include "framework/audio/ButtonClickSound.h"

#include "OwnContent.h"
#include "WaveFile.h"
#include "engine/device/FakeJava.h"
#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Toggle.h"
#include "framework/audio/AudioController.h"
#include "framework/platform/Vibration.h"

#include <gmock/gmock.h>

namespace KOZ {

using Engine::Toggle;
using Engine::Device::Platform;

constexpr auto vibratorClass = "com.zuduvedara.nativevibration.Vibration";

/// A phone that vibrates.
struct AudioWidgetsTest : testing::Test {
    OwnContent content{{"sounds/NonLanguage/Button - Click.wav", Ramp(0.1)}};
    const Platform before = std::exchange(Engine::Device::About().platform, Platform::Android);
    std::shared_ptr<FakeJava> java = std::make_shared<FakeJava>();
    std::unique_ptr<Engine::Play> game;

    AudioWidgetsTest() {
        Engine::Preferences::Open();
        Engine::Java::Use(java);
        java->answers[Text(vibratorClass, ".Vibrate")] = [](const Engine::Java::Arguments& arguments) {
            EXPECT_EQ(std::get<std::int64_t>(arguments.at(0)), 20);
            return Engine::Java::Value();
        };
    }
    ~AudioWidgetsTest() override {
        game = nullptr;
        Engine::Java::Use(nullptr);
        Engine::Device::About().platform = before;
    }
    void Begin(std::string_view scene) {
        game = nullptr;
        game = std::make_unique<Engine::Play>(scene);
    }
};

constexpr auto switches = R"({ "Canvas": { "Canvas": {}, "children": {
    "Sounds": { "size": [80, 80], "Toggle": {}, "AudioToggle": { "ToggleType": "Sounds" } },
    "Vibro": { "size": [80, 80], "Toggle": {}, "AudioToggle": { "ToggleType": "Vibro" } },
    "FX": { "size": [80, 80], "Toggle": {}, "AudioToggle": { "ToggleType": "FX" } },
    "Music": { "size": [80, 80], "Toggle": {}, "AudioToggle": { "ToggleType": "Music" } },
    "Voice": { "size": [80, 80], "Toggle": {}, "AudioToggle": { "ToggleType": "Voice" } },
    "Old": { "size": [80, 80], "Toggle": {}, "AudioToggle": {} } } } })";

TEST_F(AudioWidgetsTest, ASwitchThatIsOnSilences) {
    auto mutedGroup = [](StreamGroup group) {
        return [=] { return AudioController::GetGroup(group)->IsMuted(); };
    };
    const struct {
        const char* name;
        std::function<bool()> isSilent;
        bool isRemembered;
    } rows[] = {
        {"Sounds", [] { return AudioController::GetVolume() == 0; }, true},
        {"Vibro", [] { return !Vibration::IsEnabled(); }, true},
        {"FX", mutedGroup(StreamGroup::FX), false},
        {"Music", mutedGroup(StreamGroup::MUSIC), false},
        {"Voice", mutedGroup(StreamGroup::VOICE), false},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        Begin(switches);
        EXPECT_FALSE(game->Get<Toggle>(row.name).IsOn());
        game->Get<Toggle>(row.name).Flip();
        EXPECT_TRUE(row.isSilent());
        for (const auto& other : rows)
            if (!other.isRemembered && &other != &row) EXPECT_FALSE(other.isSilent()) << other.name;
        (*game)[row.name].SetActive(false);
        World::FindObject("Canvas")->Find(row.name)->SetActive(true); // seen again, it changes nothing
        EXPECT_TRUE(row.isSilent());

        Begin(switches);
        EXPECT_EQ(game->Get<Toggle>(row.name).IsOn(), row.isRemembered);
        if (row.isRemembered) game->Get<Toggle>(row.name).Flip();
        EXPECT_FALSE(row.isSilent());
    }
    EXPECT_FALSE(World::FindObject("Old"));
    Engine::Device::About().platform = Platform::Linux;
    Begin(switches);
    EXPECT_FALSE(World::FindObject("Vibro"));
}

TEST_F(AudioWidgetsTest, AClickIsHeardAndFeltAlsoInAPause) {
    Begin(R"({ "Canvas": { "Canvas": {}, "children": {
        "Ok": { "size": [80, 80], "Image": {}, "Button": {}, "ButtonClickSound": {} } } } })");
    LogLines log;
    AudioController::Pause(true);
    game->Frame();
    game->Tap("Ok");
    EXPECT_TRUE(log.Has(Log::Type::Message, "sound FX Button - Click"));
    EXPECT_THAT(java->called, testing::ElementsAre(Text(vibratorClass, ".Vibrate")));
    game->Run(0.2);
    EXPECT_FALSE(AudioController::IsSoundPlaying("Button - Click"));
    Vibration::SetEnabled(false, false);
    game->Tap("Ok");
    EXPECT_EQ(java->called.size(), 1u);
}

TEST_F(AudioWidgetsTest, APhoneWithoutVibratorIsAskedOnce) {
    java->answers.clear();
    Begin("{}");
    Vibration::Vibrate(20);
    EXPECT_EQ(Log::Counted().exceptions, 1);
    Vibration::SetEnabled(true, false);
    EXPECT_FALSE(Vibration::IsEnabled());
    Vibration::Cancel();
    EXPECT_EQ(Log::Counted().exceptions, 1);
}

} // namespace KOZ
