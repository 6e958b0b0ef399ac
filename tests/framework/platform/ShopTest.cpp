#include "framework/platform/ConstSettings.h"
#include "framework/platform/QualitySettingsMenu.h"
#include "framework/spare/platform/ExternalLinks.h"

#include "OwnContent.h"
#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/device/Quality.h"
#include "framework/KOZSettings.h"
#include "framework/store/InAppReview.h"

#include <gmock/gmock.h>

namespace KOZ {

using Engine::Device::Platform;
using testing::ElementsAre;

/// A device that writes down which pages it was asked to open.
struct ShopTest : testing::Test {
    const Platform before = Engine::Device::About().platform;
    TemporaryFolder cache;
    std::vector<std::string> opened;

    ShopTest() {
        Engine::Folders::SetCache(cache.path);
        Engine::Device::Replace().openUrl = [this](const std::string& url) {
            opened.push_back(url);
            return true;
        };
    }
    ~ShopTest() override {
        Engine::Folders::SetCache({});
        Engine::Device::Replace().openUrl = nullptr;
        Engine::Device::About().platform = before;
    }
    static void Be(Platform platform) { Engine::Device::About().platform = platform; }
};

TEST_F(ShopTest, TheGamesPageDependsOnTheDevice) {
    Engine::Play game;
    Be(Platform::Linux);
    Services::InAppReview::OpenBrowser();
    EXPECT_TRUE(opened.empty());
    Be(Platform::Android);
    Services::InAppReview::OpenBrowser();
    EXPECT_THAT(opened, ElementsAre("market://details?id=fourclubs&referrer=utm_source%3DOpenSelf"
                                    "%26utm_medium%3Dkoz_referral"));
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(ShopTest, AnIPhoneNeedsTheGamesNumberInItsShop) {
    Be(Platform::IOS);
    const struct {
        const char* remembered;
        const char* page; ///< its start; none is opened when empty
    } rows[] = {
        {"", ""},
        {"{ damaged", ""},
        {R"({ "trackId": "123456", "bundleId": "othergame" })", ""},
        {R"({ "trackId": "123456", "bundleId": "fourclubs", "version": "12.1" })",
         "https://app123456.fourclubs.example/?link=https://apps.apple.com/app/id123456&ibi=123456&"},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.remembered);
        if (*row.remembered)
            Engine::Files::Write(Engine::Folders::Cache() / "AppStoreInfo.json", row.remembered);
        Engine::Play game;
        opened.clear();
        Log::ResetCounts();
        Services::InAppReview::OpenBrowser();
        EXPECT_EQ(opened.size(), *row.page ? 1u : 0u);
        EXPECT_EQ(Log::Counted().errors, *row.page ? 0 : 1);
        if (!opened.empty()) EXPECT_THAT(opened[0], testing::StartsWith(row.page));
    }
}

TEST_F(ShopTest, LinksTellWhoSentThePlayer) {
    Engine::Play game;
    Be(Platform::Android);
    EXPECT_EQ(ConstSettings::GetUTMLink("dolls", "", "banner"), "market://details?id=dolls");
    EXPECT_EQ(ConstSettings::GetUTMLink("dolls", "us", "", "may"),
              "market://details?id=dolls&referrer=utm_source%3Dus%26utm_campaign%3Dmay");
    Be(Platform::IOS);
    EXPECT_THAT(
        ConstSettings::GetUTMLink("42", "us", "banner", "may", "dolls"),
        testing::EndsWith("/id42&ibi=dolls&isi=42&utm_source=us&utm_medium=banner&utm_campaign=may&efr=1"));
    EXPECT_THAT(ConstSettings::GetUTMLink("42", "us"), testing::EndsWith("/id42&utm_source=us&efr=1"));
    EXPECT_EQ(ConstSettings::GetUTMLink("4", "us"), "");
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(ShopTest, IconsStayInTheirFolder) {
    const std::filesystem::path data = Engine::Folders::Data();
    Engine::Folders::SetData(cache.path);
    const std::filesystem::path folder = std::filesystem::path(cache.path) / "KOZPromo";
    EXPECT_EQ(ConstSettings::GetStorageIconPath("dolls/en"), folder / "dolls.png");
    EXPECT_EQ(ConstSettings::GetStorageIconPath("../../up").parent_path(), folder);
    EXPECT_TRUE(std::filesystem::is_directory(folder));
    EXPECT_TRUE(ConstSettings::GetStorageIconPath("").empty());
    Engine::Folders::SetData(data);
}

TEST_F(ShopTest, PoliciesComeFromTheSettings) {
    OwnContent content{{"settings/ProjectSettings.json", R"({ "KOZSettingsData": {
        "android_policy_url": "https://a.example/policy", "ios_policy_url": "https://i.example/policy",
        "ios_terms_url": "https://i.example/terms" } })"}};
    constexpr auto links = R"({ "Canvas": { "Canvas": {}, "children": {
        "Policy": { "size": [80, 80], "Image": {}, "OpenPolicyURL": {} },
        "Terms": { "at": [200, 0], "size": [80, 80], "Image": {}, "OpenPolicyURL": { "openTermsOfUse": true } },
        "Home": { "at": [-200, 0], "size": [80, 80], "Image": {},
            "OpenURL": { "URL": "https://a.example/", "overrideForIOS": "https://i.example/" } } } } })";
    for (Platform platform : {Platform::Android, Platform::IOS}) {
        Be(platform);
        Engine::Play game(links);
        game.Frame();
        for (const char* name : {"Policy", "Terms", "Home"})
            if (World::FindObject(name)) game.Tap(name);
    }
    EXPECT_THAT(opened,
                ElementsAre("https://a.example/policy", "https://a.example/", "https://i.example/policy",
                            "https://i.example/terms", "https://i.example/"));
}

TEST(Versions, AreNumbers) {
    const std::pair<const char*, std::uint32_t> rows[] = {{"1.2.3", 123}, {"2.10.4", 2104},     {"", 1},
                                                          {"beta", 1},    {"99999.99999.9", 1}, {"v3b7", 37}};
    for (const auto& [text, number] : rows) EXPECT_EQ(ConstSettings::GetVersionNumber(text), number) << text;

    KOZSettingsData settings;
    EXPECT_EQ(settings.AssetsVersion(), 1u);
    EXPECT_EQ(settings.AssetsVersionFolder(), "");
    settings.custom_global_assets_version = 7;
    EXPECT_EQ(settings.AssetsVersionFolder(), "7");
    settings.custom_global_assets_version = 0;
    EXPECT_EQ(settings.AssetsVersion(),
              ConstSettings::GetVersionNumber(Engine::Device::About().applicationVersion));
}

TEST(ExternalLink, MakesRoomForOtherViews) {
    Engine::Play game(
        R"({ "Link": { "ExternalLinkComponent": {} }, "Low": { "ExternalLinkComponent": { "is_static": true } } })");
    Ref<Witness> witness = Object::New<Witness>("Witness");
    auto& link = game.Get<ExternalLinkComponent>("Link");
    link.OnExternalLinkShow.Add(witness.Get(), [w = witness.Get()] { w->heard.push_back("show"); });
    link.OnExternalLinkHide.Add(witness.Get(), [w = witness.Get()] { w->heard.push_back("hide"); });
    Ref<Object> panel = Object::New("Panel");
    panel->Add<ExternalLinkComponent>();
    panel->SetActive(false);
    game["Low"].SetActive(false);
    EXPECT_THAT(witness->heard, ElementsAre("hide", "show"));
}

TEST(QualityMenu, StepsThroughTheLevelsAndRemembersThem) {
    namespace Quality = Engine::Quality;
    const int highest = int(Quality::Names().size()) - 1, usual = Quality::Current();
    Engine::Preferences::Open();
    Engine::Preferences::SetInt("QualitySettingsLevel", 0);
    Engine::Play game(R"({ "Canvas": { "Canvas": {}, "children": {
        "Quality": { "template": "Developer/Quality", "size": [600, 70] } } } })");
    game.Frame();
    EXPECT_EQ(Quality::Current(), 0);
    auto width = [&] {
        return game["Fill"].Get<Engine::Rectangle>()->Size().x /
               game["Level"].Get<Engine::Rectangle>()->Size().x;
    };
    EXPECT_FLOAT_EQ(width(), 0);
    game.Tap("More");
    EXPECT_FLOAT_EQ(width(), 1 / float(highest));
    EXPECT_EQ(game.Get<Engine::Label>("Name").text, Quality::Names()[1]);
    EXPECT_EQ(Quality::Current(), 0);
    for (int taps = 0; taps < highest + 2; ++taps) game.Tap("More");
    game.Tap("Less");
    EXPECT_EQ(Engine::Preferences::GetInt("QualitySettingsLevel"), highest - 1);
    game["Quality"].SetActive(false);
    EXPECT_EQ(Quality::Current(), highest - 1);
    Quality::Set(usual);
}

TEST(QualityMenu, IsNotNeededForASavedLevelToCount) {
    const int usual = Engine::Quality::Current();
    Engine::Preferences::Open();
    Engine::Preferences::SetInt("QualitySettingsLevel", 0);
    Engine::Play game("{}");
    EXPECT_EQ(Engine::Quality::Current(), 0);
    EXPECT_TRUE(Engine::Quality::HalvesPictures());
    Engine::Quality::Set(usual);
}

TEST(QualityMenu, ADamagedLevelIsPutAsideAndChangesNothing) {
    const int usual = Engine::Quality::Current();
    for (const char* damaged : {"high", "", "-1", "99"}) {
        Engine::Preferences::Open();
        Engine::Preferences::SetString("QualitySettingsLevel", damaged);
        Engine::Play game(R"({ "Canvas": { "Canvas": {}, "children": {
            "Quality": { "template": "Developer/Quality", "size": [600, 70] } } } })");
        game.Frame();
        EXPECT_EQ(Engine::Quality::Current(), usual) << damaged;
        EXPECT_EQ(Engine::Preferences::GetString("QualitySettingsLevel.damaged", "none"), damaged);
    }
}

} // namespace KOZ
