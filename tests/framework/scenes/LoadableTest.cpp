#include "SceneGame.h"

#include "framework/scenes/PathInfo.h"

namespace KOZ {

namespace {

/// Work that takes a while, unless it fails.
struct Download : LoadableObject {
    int begun = 0;
    float seconds = 0.2f, progress = 0;
    bool fails = false;

    explicit Download(std::string name, std::int64_t bytes = 0) : LoadableObject(std::move(name)) {
        contentLength = bytes;
    }
    float Progress() const override { return progress; }

protected:
    Steps GetInstruction() override {
        ++begun;
        co_await Seconds(seconds / 2);
        progress = 0.5f;
        if (fails) throw std::runtime_error("the line is dead");
        co_await Seconds(seconds / 2);
        progress = 1;
    }
};

using Loadable = SceneGame;

} // namespace

TEST_F(Loadable, IsDoneBehindTheDarkScreenOneAfterTheOther) {
    auto first = std::make_shared<Download>("first"), second = std::make_shared<Download>("second");
    first->seconds = second->seconds = 1;
    std::vector<float> progress;
    Connections links;
    SceneLoader::OnLoadProgressChange.Add(&links, [&](float now) { progress.push_back(now); });
    first->LoadForNextScene();
    second->LoadForNextScene();
    game.Run(1);
    EXPECT_EQ(first->begun, 0);
    SceneLoader::SwitchToScene("Map", 0);
    game.Run(0.9);
    EXPECT_EQ(first->begun, 1);
    EXPECT_EQ(second->begun, 0);
    EXPECT_NEAR(progress.back(), 0.25f, 0.05f);
    game.Run(1);
    EXPECT_NEAR(progress.back(), 0.75f, 0.05f);
    EXPECT_EQ(Current(), "Test");
    game.Run(0.3);
    EXPECT_EQ(Current(), "Map");
}

TEST_F(Loadable, ThatFailsHoldsNobodyUp) {
    for (bool beginsBefore : {false, true}) {
        auto broken = std::make_shared<Download>("broken");
        broken->fails = true;
        if (beginsBefore) broken->LoadAsync();
        broken->LoadForNextScene().LoadForNextScene(); // twice in the list
        SceneLoader::SwitchToScene("Map", 0);
        EXPECT_LT(RunUntilDone(), 0.5);
        EXPECT_TRUE(broken->IsDone());
        EXPECT_EQ(broken->begun, 1);
    }
    EXPECT_EQ(Log::Counted().exceptions, 2);
}

TEST_F(Loadable, BeginsOnceAndGoesOnWhenTheChangeIsStopped) {
    auto table = std::make_shared<Download>("table");
    table->seconds = 1;
    table->LoadForNextScene();
    SceneLoader::SwitchToScene("Map", 0);
    game.Run(0.3);
    TransitionHandler::Stop();
    SceneLoader::SwitchToScene("Soccer", 0);
    EXPECT_NEAR(RunUntilDone(), 0.75, 0.1);
    EXPECT_EQ(table->begun, 1);
}

TEST_F(Loadable, WaitsInTheStartSceneAndBeginsAtOnceElsewhere) {
    auto here = std::make_shared<Download>("here");
    here->LoadOnZeroScene();
    EXPECT_EQ(here->begun, 1);
    Engine::Scene::FromText("InitScene", "{}");
    auto there = std::make_shared<Download>("there");
    there->LoadOnZeroScene();
    EXPECT_EQ(there->begun, 0);
    SceneLoader::SwitchToScene("Map", 0);
    RunUntilDone();
    EXPECT_TRUE(there->IsDone());
    there->LoadOnZeroScene();
    EXPECT_TRUE(HasError("LoadableObject already loaded, but you try call LoadOnZeroScene()."));
}

TEST_F(Loadable, CanBeNeededBySomeScenesOnly) {
    auto balls = std::make_shared<Download>("balls"), clubs = std::make_shared<Download>("clubs");
    balls->SetNecessaryFor({"Soccer"});
    clubs->SetNecessaryFor({"Soccer"}).ClearNecessaryAll();
    SceneLoader::SwitchToScene("Map", 0);
    RunUntilDone();
    EXPECT_FALSE(balls->IsDone());
    SceneLoader::SwitchToScene("Soccer", 0);
    RunUntilDone();
    EXPECT_TRUE(balls->IsDone());
    EXPECT_FALSE(clubs->IsDone());
}

TEST_F(Loadable, MayBeWithdrawnByAnOfferThatIsAskedBefore) {
    struct Withdrawal : ISceneOffer {
        LoadableObject& what;
        explicit Withdrawal(LoadableObject& what) : what(what) {}
        int Priority() const override { return what.Priority() + 1; }
        OfferReply TryShow(const std::string&, const std::string&) override {
            what.ClearNecessaryAll();
            return OfferReply::Skipped;
        }
    };
    auto balls = std::make_shared<Download>("balls");
    balls->SetNecessaryFor({});
    SceneLoader::AddOffer(std::make_shared<Withdrawal>(*balls));
    SceneLoader::SwitchToScene("Soccer", 0);
    RunUntilDone();
    EXPECT_EQ(balls->begun, 0);
}

TEST(LoadableObject, TellsBytes) {
    constexpr std::int64_t kb = 1024, gb = kb * kb * kb;
    const struct {
        std::int64_t current, total;
        const char* text;
    } cases[] = {{0, 500, "0/500 b"},
                 {1536, 2 * kb, "1.5/2 Kb"},
                 {1572864, 3355443, "1.5/3.2 Mb"},
                 {gb, 5000 * gb, "1/5000 Gb"}};
    for (const auto& one : cases) EXPECT_EQ(LoadableObject::BytesToString(one.current, one.total), one.text);
    EXPECT_EQ(Download("no size").GetProgressBytesString(), "");
    Download half("half", 3 * kb);
    half.progress = 0.5f;
    EXPECT_EQ(half.GetProgressBytesString(), "1.5/3 Kb");
}

TEST(PathInfo, NamesTheFileOfALanguage) {
    OwnContent content{{"settings/ProjectSettings.json", R"({ "KOZSettingsData": {
        "localized_local_storage": ["English"], "global_bundle_storage_path": "https://a.b/all/" } })"}};
    Engine::Play game;
    using Language = Languages::Language;
    const struct {
        PathInfo path;
        Language language;
        const char* whole;
    } cases[] = {{{"LanguageText/Text", ""}, Language::Russian, "LanguageText/Textrussian"},
                 {{"LanguageText/Text", ".x"}, Language::None, "LanguageText/Text.x"},
                 {{"https://a.b/c/Texts/T", ""}, Language::Russian, "https://a.b/c/Texts/Trussian"},
                 {{"https://a.b/c/Texts/T", ""}, Language::English, "Texts/Tenglish"},
                 {{"main", "/x"}, Language::None, "https://a.b/all//x"}};
    for (const auto& one : cases) {
        EXPECT_EQ(one.path.PathResource(one.language), one.whole);
        EXPECT_EQ(one.path.IsHttps(one.language), std::string(one.whole).starts_with("https"));
    }
}

} // namespace KOZ
