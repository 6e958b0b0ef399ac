#include "framework/localization/LocalizationManager.h"

#include "OwnContent.h"
#include "WaveFile.h"
#include "WebServer.h"
#include "engine/device/FakeJava.h"
#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "framework/KOZSettings.h"
#include "framework/localization/LangButton.h"
#include "framework/localization/LangToggle.h"
#include "framework/localization/LoadableLangText.h"
#include "framework/localization/SlidingPanel.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/services/CoroutineHandler.h"

#include <gmock/gmock.h>
#include <set>

namespace KOZ {

using Engine::Device::Platform;
using Language = Languages::Language;
using Localization::LocalizationText;

static std::string Settings(const std::string& languages, const std::string& more = "") {
    return Text(R"({ "KOZSettingsData": { "available_languages": [)", languages,
                R"(], "locale_text_format": "JsonSingleRoot")", more, " } }");
}
static std::string Table(const std::string& hello) {
    return Text(R"({ "data": [ { "key": "hello", "text": ")", hello,
                R"(" }, { "key": "hello", "text": "second" } ] })");
}

struct LanguageTest : testing::Test {
    const int deviceBefore = Engine::Device::About().language;
    const Platform platformBefore = Engine::Device::About().platform;
    std::unique_ptr<Engine::Play> game;
    std::unique_ptr<OwnContent> content;

    LanguageTest() { Engine::Preferences::Open(); }
    ~LanguageTest() override {
        game = nullptr;
        Engine::Device::About().language = deviceBefore;
        Engine::Device::About().platform = platformBefore;
        Engine::Java::Use(nullptr);
    }
    void Begin(const std::string& settings, int device = int(Language::English),
               std::string_view scene = "{}") {
        game = nullptr;
        content = nullptr;
        content.reset(new OwnContent{{"settings/ProjectSettings.json", settings},
                                     {"texts/LanguageText/Textenglish.json", Table("Hello")},
                                     {"texts/LanguageText/Textrussian.json", Table("Привет")},
                                     {"sounds/MultiLanguage/English/Voice.wav", Ramp(0.1)},
                                     {"sounds/MultiLanguage/Russian/Voice.wav", Ramp(0.2)},
                                     {"sounds/NonLanguage/voice.wav", Ramp(0.3)},
                                     {"sounds/NonLanguage/Bell.wav", Ramp(0.3)}});
        Engine::Device::About().language = device;
        game = std::make_unique<Engine::Play>(scene);
    }
    static std::string Hello() { return LocalizationManager::GetString("hello"); }
};

TEST_F(LanguageTest, FollowsTheDeviceAtTheFirstStart) {
    auto java = std::make_shared<FakeJava>();
    java->answers = {
        {"java/util/Locale.getDefault", [&](const auto&) { return java->Make("locale"); }},
        {"java/util/Locale.US", [&](const auto&) { return java->Make("US"); }},
        {"locale.getDisplayLanguage", [](const auto&) { return std::string("hindi"); }},
    };
    Engine::Java::Use(java);
    const struct {
        const char* offered;
        int device;
        Language expected;
        Platform platform = Platform::Linux;
    } rows[] = {
        {R"("English", "Russian")", 30, Language::Russian},
        {R"("English", "Russian")", int(Language::Ukrainian), Language::Russian},
        {R"("English", "Russian")", int(Language::Japanese), Language::English},
        {R"("English", "German")", int(Language::Ukrainian), Language::English},
        {R"("Russian", "German")", int(Language::Japanese), Language::Russian},
        {R"("English", "Spanish")", int(Language::Catalan), Language::Spanish},
        {R"("English", "Chinese")", 41, Language::Chinese},
        {R"("English", "Hindi")", 42, Language::English},
        {R"("English", "Hindi")", 42, Language::Hindi, Platform::Android},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(Text(row.offered, " on ", row.device));
        Engine::Preferences::DeleteAll();
        Engine::Device::About().platform = row.platform;
        Begin(Settings(row.offered), row.device);
        EXPECT_EQ(Languages::GetLanguage(), row.expected);
        EXPECT_EQ(Engine::Preferences::GetInt("CurrentLanguage"), int(row.expected));
    }
    Engine::Preferences::DeleteAll();
    java->answers.clear();
    Begin(Settings(R"("English", "Hindi")"), 42);
    EXPECT_EQ(Languages::GetLanguage(), Language::English); // a phone that does not answer
}

TEST_F(LanguageTest, ChangesTextsAndSoundsAtOnceAndIsRemembered) {
    Begin(Settings(R"("English", "Russian")"));
    auto witness = Object::New<Witness>("Witness");
    LocalizationManager::OnLanguageLoaded.Add(witness.Get(), &Witness::Hear);
    EXPECT_EQ(Hello(), "Hello");
    EXPECT_FLOAT_EQ(LocalizationManager::GetSound("VOICE")->Length(), 0.1f);

    Languages::SetLanguage(Languages::GetNextLanguage());
    EXPECT_EQ(Hello(), "Привет");
    EXPECT_FLOAT_EQ(LocalizationManager::GetSound("voice")->Length(), 0.2f);
    EXPECT_EQ(LocalizationManager::GetSound("bell")->Name(), "Bell");
    EXPECT_EQ(witness->Count(), 1);
    Languages::SetLanguage(Language::Russian);
    EXPECT_EQ(witness->Count(), 1);
    Languages::SetLanguage(Language::German); // is not offered: those who asked show the old one again
    EXPECT_EQ(Languages::GetLanguage(), Language::Russian);
    EXPECT_EQ(witness->Count(), 2);

    Begin(Settings(R"("English", "Russian")"));
    EXPECT_EQ(Hello(), "Привет");
    EXPECT_EQ(Languages::GetNextLanguage(), Language::English);
    EXPECT_EQ(Log::Counted().errors, 0);
    EXPECT_EQ(LocalizationManager::GetString("bye"), "####");
    EXPECT_EQ(LocalizationManager::GetString("bye", "Bye"), "Bye");
    EXPECT_EQ(Log::Counted().errors, 0);
    EXPECT_EQ(LocalizationManager::GetString("bye", ""), "####");
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(LanguageTest, IsChosenByItsExactName) {
    Begin(Settings(R"("English", "Russian")"), int(Language::Turkish));
    auto witness = Object::New<Witness>("Witness");
    Languages::OnLangChange.Add(witness.Get(), &Witness::Hear);
    for (const char* name : {"russian", "German", "Russian"}) Languages::SetLanguageByName(name);
    EXPECT_EQ(Languages::GetLanguageName(), "Russian");
    EXPECT_EQ(witness->Count(), 1);
    EXPECT_TRUE(Languages::IsMuslim()); // goes by the device
}

TEST_F(LanguageTest, SoundsCanBeAddedUnderFreeNames) {
    Begin(Settings(R"("English", "Russian")"));
    const auto add = [](const char* name, bool multilanguage) {
        auto* clip = new Engine::SoundClip("");
        clip->path = name;
        Resources::Adopt(*clip);
        LocalizationManager::AddSound(clip, multilanguage);
        return Ref<Engine::SoundClip>(clip);
    };
    const auto spoken = add("Wow", true), shared = add("WOW", false);
    EXPECT_EQ(Log::Counted().errors, 0);
    add("wow", true);
    add("bell", false);
    LocalizationManager::AddSound(nullptr, true);
    EXPECT_EQ(Log::Counted().errors, 3);
    EXPECT_EQ(LocalizationManager::GetSound("wow"), spoken);
    EXPECT_EQ(LocalizationManager::GetSound("bell")->Name(), "Bell");
    Languages::SetLanguage(Language::Russian);
    EXPECT_EQ(LocalizationManager::GetSound("wow"), shared);
}

TEST_F(LanguageTest, DownloadedContentHasToBringItsOwnStorage) {
    Begin(Settings(R"("English", "Russian")", R"(, "asset_bundle_storage_enabled": true)"),
          int(Language::German));
    LogLines log;
    EXPECT_EQ(Languages::GetLanguage(), Language::German);
    EXPECT_EQ(Hello(), "####");
    EXPECT_FALSE(LocalizationManager::GetSound("bell"));
    EXPECT_TRUE(log.Has(Log::Type::Error, "KOZ Localization ► You try to get the AudioClip [bell] early."));
    Languages::SetLanguage(Language::English);
    EXPECT_FALSE(Engine::Preferences::Has("CurrentLanguage"));

    LocalizationManager::Initialize(std::make_unique<Localization::LocalizationResources>(),
                                    Language::Russian);
    EXPECT_EQ(Hello(), "Привет");
    EXPECT_TRUE(LocalizationManager::GetSound("bell"));
}

TEST_F(LanguageTest, MissingTextsAreReplacedByTheMainLanguages) {
    Begin(Settings(R"("English", "German")"), int(Language::German));
    EXPECT_EQ(Languages::GetLanguage(), Language::German);
    EXPECT_EQ(Hello(), "Hello");
    EXPECT_EQ(LocalizationManager::LoadedTextLang(), Language::English);
    EXPECT_EQ(Log::Counted().warnings, 1);
}

/// In the start scene tables only queue, so that a player can change the language faster than they come.
TEST_F(LanguageTest, LateTextsOfAnotherLanguageAreNotInstalled) {
    for (Language last : {Language::English, Language::Russian}) {
        Begin(Settings(R"("English", "Russian")"));
        Engine::Scene::FromText(SceneLoaderBase::zeroScene, "{}");
        auto witness = Object::New<Witness>("Witness");
        Languages::SetLanguage(Language::Russian);
        Languages::SetLanguage(Language::English);
        Languages::SetLanguage(last);
        LocalizationManager::OnLanguageLoaded.Add(witness.Get(), &Witness::Hear);
        CoroutineHandler::Start(SceneLoaderBase::LoadResourcesAction());
        game->Run(0.2);
        EXPECT_EQ(Hello(), last == Language::English ? "Hello" : "Привет");
        if (last == Language::Russian) EXPECT_GE(witness->Count(), 1); // the texts came after the change
    }
}

TEST_F(LanguageTest, DownloadedTextsAreKept) {
    TemporaryFolder cache;
    Engine::Folders::SetCache(cache.path);
    const std::string file = Text("CachedText/Textenglish", Engine::Device::About().applicationVersion, ".t");
    struct FromOwnServer : Localization::LoadableLangText {
        using LoadableLangText::LoadableLangText;
        WebServer server{Table("From the web")};
        Engine::WebRequest Download(const std::string&) const override {
            return Engine::WebRequest(server.root + "/page");
        }
    };
    Begin(Settings(R"("English")"));
    const auto download = std::make_shared<FromOwnServer>("https://localhost:1/Textenglish",
                                                          TextFormat::JsonSingleRoot, [](auto) {});
    download->LoadAsync();
    for (int i = 0; i < 10'000 && !download->IsDone(); ++i) game->Frame(), usleep(1000);

    const std::string remote =
        R"(, "localized_text_path": { "prefix": "https://localhost:1/Text", "postfix": "" })";
    Begin(Settings(R"("English")", remote));
    EXPECT_EQ(Hello(), "From the web");

    cache.Write(file, "half a fi");
    Begin(Settings(R"("English")", remote));
    for (int i = 0; i < 500 && Log::Counted().warnings < 2; ++i) game->Frame(), usleep(1000);
    EXPECT_EQ(Hello(), "####"); // nobody answers at that address
    EXPECT_FALSE(std::filesystem::exists(cache.path + "/" + file));
    Engine::Folders::SetCache({});
}

TEST_F(LanguageTest, TablesMayBeJsonXmlOrCsv) {
    const struct {
        const char* content;
        TextFormat format;
        const char* hello; ///< none: it is no table
    } rows[] = {
        {R"({ "version": 2, "data": [ { "key": "hello", "text": "Hi" } ] })", TextFormat::JsonSingleRoot,
         "Hi"},
        {R"({ "data": )", TextFormat::JsonSingleRoot, nullptr},
        {R"(<LocalizationText><data><String key="hello" text="Hi &amp; bye"/></data></LocalizationText>)",
         TextFormat::XmlSingleRoot, "Hi & bye"},
        {"<LocalizationText>", TextFormat::XmlSingleRoot, nullptr},
        {"Keys,Russian,English\r\n\r\n,left,out\n\r hello ,Привет,\"Hi, \\you \"\r", TextFormat::Obsolete,
         "Hi, you"},
        {"Keys,English\nhello,\"007\"", TextFormat::Obsolete, "7"},
        {"Keys,English\nhello,2.50,more", TextFormat::Obsolete, "2.5"},
        {"Keys,English\nhello,infinity", TextFormat::Obsolete, "infinity"},
        {"Keys,Russian\nhello,Привет", TextFormat::Obsolete, nullptr},
        {"Keys,English\nhello,Hi\nbye", TextFormat::Obsolete, nullptr},
        {"Keys,English", TextFormat::Obsolete, nullptr},
        {"", TextFormat::Obsolete, nullptr},
    };
    for (const auto& row : rows) {
        auto table = LocalizationText::Parse(row.content, row.format, "English");
        ASSERT_EQ(table.has_value(), row.hello != nullptr) << row.content;
        if (table) EXPECT_EQ(table->Get("hello", "none"), row.hello);
    }
}

TEST_F(LanguageTest, ThisGameHasEachTextInEachLanguage) {
    game = std::make_unique<Engine::Play>();
    std::set<std::string> first;
    for (const Language language : KOZSettings::Settings().available_languages) {
        const std::string table = KOZSettings::Settings().localized_text_path.PathResource(language);
        SCOPED_TRACE(table);
        const auto file = Resources::Load<Engine::TextAsset>(table);
        ASSERT_TRUE(file);
        const auto texts = LocalizationText::Parse(file->text, TextFormat::JsonSingleRoot);
        ASSERT_TRUE(texts);
        std::set<std::string> keys;
        for (const auto& entry : texts->data) {
            EXPECT_TRUE(keys.insert(entry.key).second) << entry.key << " stands there twice";
            EXPECT_NE(entry.text, "") << entry.key;
        }
        if (first.empty()) first = keys;
        std::vector<std::string> missingOrUnknown;
        std::ranges::set_symmetric_difference(keys, first, std::back_inserter(missingOrUnknown));
        EXPECT_THAT(missingOrUnknown, testing::IsEmpty());
    }
}

// ---- what is seen of it ----

TEST_F(LanguageTest, LabelsFollowTheLanguage) {
    Begin(Settings(R"("English", "Russian")"), 10, R"({ "Canvas": { "Canvas": {}, "children": {
        "Title": { "Label": { "text": "title" }, "LanguageTextKey": { "text_key": "hello" } },
        "Other": { "Label": { "text": "as drawn" }, "LanguageTextKey": { "text_key": "missing" } } } } })");
    Engine::Label& title = game->Get<Engine::Label>("Title");
    EXPECT_EQ(title.text, "Hello");
    Languages::SetLanguage(Language::Russian);
    EXPECT_EQ(title.text, "Привет");
    title.object->SetActive(false);
    Languages::SetLanguage(Language::English);
    title.object->SetActive(true);
    EXPECT_EQ(title.text, "Hello");
    EXPECT_EQ(game->Get<Engine::Label>("Other").text, "as drawn");
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(LanguageTest, ALabelMayGoByAnAlias) {
    Engine::Device::About().language = int(Language::English);
    game = std::make_unique<Engine::Play>(R"({ "Canvas": { "Canvas": {}, "children": {
        "Go": { "Label": { "text": "as drawn" }, "LanguageText": { "alias": "play_btn" } } } } })");
    EXPECT_EQ(game->Get<Engine::Label>("Go").text, "Play");
    Languages::SetLanguage(Language::Russian);
    EXPECT_EQ(game->Get<Engine::Label>("Go").text, "Играть");
    Engine::Preferences::DeleteAll();
}

TEST_F(LanguageTest, AButtonMakesOneSwitchForEachLanguage) {
    Begin(Settings(R"("English", "Russian")"), 10, R"({ "Canvas": { "Canvas": {}, "children": {
        "List": { "ToggleGroup": {}, "children": { "Old": {} } },
        "Switch": { "Image": {}, "Toggle": {}, "LangToggle": {} },
        "Button": { "Image": {}, "LangButton": { "toggles_parrent": "../List", "toggle_template": "../Switch",
            "lang_array": ["a/russian", "a/English", "a/flower", "b/Russian"] } } } } })");
    auto& button = game->Get<Localization::LangButton>("Button");
    button.SpawnToggles();
    game->Frame();
    ASSERT_EQ((*game)["List"].Children().size(), 2u);
    game->Get<Engine::Toggle>("Russian").Set(true);
    EXPECT_EQ(Languages::GetLanguage(), Language::Russian);
    EXPECT_EQ(button.GetLangSprite(Language::Russian)->path, "b/Russian");
    EXPECT_EQ(Log::Counted().errors, 1); // the flower, once
}

TEST_F(LanguageTest, APanelOffersTheLanguages) {
    Begin(Settings(R"("English", "German", "Russian")"), 30, R"({ "Canvas": { "Canvas": {}, "children": {
        "Panel": {
            "size": [200, 300],
            "SlidingPanel": { "slide_direction": [0, -1], "Rotator": "Arrow" },
            "children": {
                "Arrow": {},
                "List": {
                    "size": [200, 100],
                    "ScrollView": { "content": "Content", "horizontal": false },
                    "children": { "Content": { "size": [200, 500], "ToggleGroup": {}, "children": {
                        "en": { "Toggle": { "group": ".." }, "LangToggle": { "lang": "English" } },
                        "de": { "Toggle": { "group": ".." }, "LangToggle": { "lang": "German" } },
                        "fr": { "Toggle": { "group": ".." }, "LangToggle": { "lang": "French" } },
                        "ru": { "Toggle": { "group": ".." }, "LangToggle": { "lang": "Russian" } } } } }
                }
            }
        } } } })");
    game->Frame();
    EXPECT_FALSE(World::FindObject("fr"));
    EXPECT_TRUE(game->Get<Engine::Toggle>("ru").IsOn());

    auto& panel = game->Get<Engine::Rectangle>("Panel");
    auto tap = [&] { (*game)["Panel"].Get<Localization::SlidingPanel>()->ShowMenu(); };
    tap();
    game->Run(0.25);
    EXPECT_NEAR(panel.AnchoredPosition().y, -150, 15);
    game->Run(0.3);
    EXPECT_FLOAT_EQ(panel.AnchoredPosition().y, -300);
    EXPECT_NEAR(game->Get<Engine::ScrollView>("List").VerticalPosition(), 0, 0.01); // the last is in view
    EXPECT_NEAR(std::abs((*game)["Arrow"].transform->LocalAngles().z), 180, 0.1);
    tap();
    game->Run(0.25);
    tap(); // on its way back
    game->Run(0.6);
    EXPECT_FLOAT_EQ(panel.AnchoredPosition().y, -300);

    game->Get<Engine::Toggle>("en").Set(true);
    EXPECT_EQ(Languages::GetLanguage(), Language::English);
    EXPECT_FALSE(game->Get<Engine::Toggle>("ru").IsOn());
}

} // namespace KOZ
