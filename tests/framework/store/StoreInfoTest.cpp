#include "framework/store/ApplicationInfoLoader.h"

#include "OwnContent.h"
#include "WebServer.h"
#include "framework/Witness.h"

#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "framework/KOZSettings.h"
#include "framework/spare/store/AccountInfo.h"

#include <gmock/gmock.h>

namespace KOZ::AppStore {

using Engine::Device::Platform;
using testing::ElementsAre;
using Info = std::optional<ApplicationInfo>;

constexpr auto icon =
    R"(<img src="https://i.example/logo=w48"> <img src="https://i.example/icon=w240-h480">)";

static std::string Page(const std::string& description = "Dolls", const std::string& version = "2.15.0") {
    return Text(icon,
                R"(<h1 itemprop="name"><span>Four Clubs&#33;</span></h1> <a href="/store/apps/dev?id=77">)",
                R"(<b data-screenshot-item-index="0"><img srcset="https://i.example/shot 2x"></b>)",
                R"(<meta itemprop="description" content=")", description, R"("> <i>Current Version</i><b>)",
                version, "</b>");
}

struct StoreInfoTest : testing::Test, Engine::Tracked {
    const Platform before = std::exchange(Engine::Device::About().platform, Platform::Android);
    const std::filesystem::path workingFolder = std::filesystem::current_path();
    TemporaryFolder cache;
    OwnContent content{{"settings/ProjectSettings.json", R"({ "KOZSettingsData": {} })"},
                       {"texts/AndroidAppStoreInfo.json", R"({ "trackName": "Shipped" })"}};
    std::optional<Engine::Play> game;
    std::optional<WebServer> server;
    std::vector<std::string> heard;
    LogLines log;

    StoreInfoTest() {
        Engine::Preferences::Open();
        Engine::Folders::SetCache(cache.path);
        std::filesystem::current_path(cache.path);
        game.emplace();
    }
    ~StoreInfoTest() override {
        std::filesystem::current_path(workingFolder);
        Engine::Folders::SetCache({});
        Engine::Device::Replace().now = nullptr;
        Engine::Device::About().platform = before;
    }

    /// Both shops answer everything with that page.
    void Serve(std::string page, const char* path = "/page") {
        server.emplace(std::move(page));
        auto& settings = const_cast<KOZSettingsData&>(KOZSettings::Settings());
        settings.android_store_host = settings.ios_store_host = settings.ios_lookup_host =
            Text(server->root, path, '#'); // what follows is not sent
    }
    ApplicationInfo::Result Listen() {
        return {this, [this](const Info& info) { heard.push_back(info ? info->trackName : "none"); }};
    }
    void WaitFor(size_t answers) {
        for (int i = 0; i < 20'000 && heard.size() < answers; ++i) game->Frame(), usleep(1000);
    }
    static Info Parse(const std::string& page) {
        return ApplicationInfoLoader(Platform::Android, {}).ParseAndroidPage(page);
    }
};

TEST_F(StoreInfoTest, ReadsAnAndroidPage) {
    const Info info = Parse(Page());
    ASSERT_TRUE(info);
    EXPECT_EQ(info->artworkUrl100, "https://i.example/icon=w240-h480");
    EXPECT_EQ(info->trackName, "Four Clubs");
    EXPECT_EQ(info->artistId, "store/apps/dev?id=77");
    EXPECT_EQ(info->ImageURL(), "https://i.example/shot");
    EXPECT_EQ(info->description, "Dolls");
    EXPECT_EQ(info->version, "2.15.0");
    EXPECT_EQ(Parse(Page("", "12.1"))->version, "12.1");

    const auto letters = [](int count) {
        std::string text;
        for (; count > 0; --count) text += "ж";
        return text;
    };
    EXPECT_EQ(Parse(Page(letters(100)))->description, letters(100));
    EXPECT_EQ(Parse(Page(letters(101)))->description, letters(95) + "...");
}

TEST_F(StoreInfoTest, APageThatBreaksOffGivesWhatItHas) {
    const std::string page = Page();
    for (size_t length = std::strlen(icon); length < page.size(); ++length)
        ASSERT_TRUE(Parse(page.substr(0, length))) << length;
    EXPECT_EQ(Parse(icon)->version, "");
}

TEST_F(StoreInfoTest, APageWithoutAnIconIsKeptToBeLookedAt) {
    EXPECT_TRUE(Parse(std::string(350'000, ' ') + Page() + std::string(150'000, ' ')));
    EXPECT_FALSE(Parse(Page() + std::string(500'000, ' '))); // the head of a long page is not read
    EXPECT_FALSE(Parse(R"(<img src="cat)"));
    EXPECT_TRUE(log.Has(Log::Type::Warning, "Parse wrong Applciation page"));
    EXPECT_EQ(Engine::Files::Read("LastPageAdContent.data"), R"(<img src="cat)");
}

TEST_F(StoreInfoTest, ReadsALookUp) {
    const std::pair<const char*, const char*> rows[] = {
        {R"({ "results": [ { "trackId": "123" }, { "trackId": "9" } ] })", "123"},
        {R"({ "resultCount": 1, "results": [ { "trackId": 6450000001 } ] })", "6450000001"},
        {R"({ "results": [] })", "none"},
        {"<html>", "none"},
    };
    for (const auto& [answer, id] : rows) {
        const Info info = ApplicationInfoLoader::ParseiOSPage(answer);
        EXPECT_EQ(info ? info->trackId : "none", id) << answer;
    }
}

TEST_F(StoreInfoTest, AsksInTheShopsOwnWords) {
    using Language = Languages::Language;
    EXPECT_EQ(ApplicationInfoLoader::GetAndroidAppInfoURL("dolls", Language::Czech),
              "/store/apps/details?id=dolls&hl=cs");
    EXPECT_EQ(ApplicationInfoLoader::GetiOSAppInfoURL("dolls", Language::Czech), "/cz/lookup?bundleId=dolls");
    EXPECT_EQ(ApplicationInfoLoader::GetiOSAppInfoURLByiTunesId("42", Language::Hindi), "/us/lookup?id=42");
    Serve("", "/echo");
    ApplicationInfo::UpdateCurrent(Listen());
    WaitFor(1);
    EXPECT_THAT(Engine::Files::Read("LastPageAdContent.data"),
                testing::HasSubstr("User-Agent: Mozilla/5.0 (Windows;"));
}

TEST_F(StoreInfoTest, TheShopIsAskedOnceInTwoDays) {
    auto now = std::chrono::system_clock::now();
    Engine::Device::Replace().now = [&] { return now; };
    EXPECT_EQ(ApplicationInfo::GetCurrent()->trackName, "Shipped");
    Serve(Page());
    const Engine::WebRequest* request = ApplicationInfo::UpdateCurrent(Listen());
    EXPECT_TRUE(request);
    EXPECT_EQ(ApplicationInfo::UpdateCurrent(Listen(), true), request);
    WaitFor(2);
    EXPECT_THAT(heard, ElementsAre("Four Clubs", "Four Clubs"));
    EXPECT_EQ(ApplicationInfo::GetCurrent()->bundleId, "fourclubs");

    ApplicationInfo::Reset(); // as the next start does
    now += std::chrono::hours(24);
    EXPECT_FALSE(ApplicationInfo::UpdateCurrent(Listen()));
    EXPECT_EQ(heard.at(2), "Four Clubs");
    std::filesystem::remove(Engine::Folders::Cache() / "AppStoreInfo.json");
    EXPECT_EQ(ApplicationInfo::GetCurrent()->trackName, "Four Clubs");
    EXPECT_TRUE(ApplicationInfo::UpdateCurrent(Listen(), true));
    WaitFor(4);
    now += std::chrono::hours(51);
    EXPECT_TRUE(ApplicationInfo::UpdateCurrent(Listen()));
    WaitFor(5);
}

TEST_F(StoreInfoTest, AFailureChangesNothing) {
    ApplicationInfo::UpdateCurrent(Listen()); // the settings name no host
    WaitFor(1);
    for (const char* path : {"/missing", "/cut", "/page"}) {
        Serve("", path);
        EXPECT_TRUE(ApplicationInfo::UpdateCurrent(Listen()));
        WaitFor(heard.size() + 1);
    }
    EXPECT_THAT(heard, ElementsAre("none", "none", "none", "none"));
    EXPECT_TRUE(log.Has(Log::Type::Warning, "Load Application Page error:HTTP/1.1 404"));
    EXPECT_TRUE(log.Has(Log::Type::Error, "Application info loaded empty data"));
    EXPECT_EQ(ApplicationInfo::GetCurrent()->trackName, "Shipped");
    EXPECT_FALSE(Engine::Preferences::Has("AppStoreInfoUpdateTime"));
}

TEST_F(StoreInfoTest, FindsAMakersFirstGame) {
    const auto link = [](const char* game) {
        return Text(R"(<a href="/store/apps/details?id=)", game, R"(">)");
    };
    const auto gap = [](size_t bytes) { return std::string(bytes, ' '); };
    const auto ask = [&](Platform platform) {
        AccountInfo account(platform,
                            {this, [this](const auto& id) { heard.push_back(id.value_or("none")); }});
        account.LoadMostImportantApp("77");
        WaitFor(heard.size() + 1);
        return heard.back();
    };
    Serve(link("head") + gap(190'000) + link("first") + link("second") + gap(20'000));
    EXPECT_EQ(ask(Platform::Android), "first");
    Serve(gap(195'000) + link("foot") + gap(19'000));
    EXPECT_EQ(ask(Platform::Android), "none");
    Serve(link("short"));
    EXPECT_EQ(ask(Platform::Android), "none");
    EXPECT_TRUE(log.Has(Log::Type::Warning, "Load Account page error: the answer is no page"));
    Serve("", "/missing");
    EXPECT_EQ(ask(Platform::IOS), "none");
    EXPECT_TRUE(log.Has(Log::Type::Warning, "Load Account page error:HTTP"));

    Serve(gap(16'000) + "https://i.example/us/app/dolls &quot;targetId&quot;:&quot;42&quot;" + gap(85'000));
    AccountInfo account(Platform::IOS,
                        {this, [this](const auto& id) { heard.push_back(id.value_or("none")); }});
    account.LoadMostImportantApp("77");
    const_cast<KOZSettingsData&>(KOZSettings::Settings()).ios_store_host =
        "https://i.example"; // as the page has it
    WaitFor(heard.size() + 1);
    EXPECT_EQ(heard.back(), "42");
}

} // namespace KOZ::AppStore
