#include "SceneGame.h"

#include "TemporaryFolder.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/scenes/PathInfo.h"
#include "framework/spare/scenes/LoadableAdapters.h"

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

/// Work of its own kind: it is done when the test says so.
struct Errand : ILoadable {
    Steps steps;
    bool isDone = false, failsToEnd = false;

    using ILoadable::ILoadable;
    bool IsDone() const override { return isDone; }
    float Progress() const override { return 0; }
    Steps GetEnumerator() override { return steps; }
    void Dispose() override {
        if (failsToEnd) throw std::runtime_error("stuck");
        isDone = true;
    }
};

Steps WaitAndFail(float seconds) {
    co_await Seconds(seconds);
    throw std::runtime_error("no");
}
Steps Wait(float seconds) { co_await Seconds(seconds); }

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

TEST_F(Loadable, OfAnotherKindIsWaitedForUntilItIsDoneOrItsStepsFail) {
    auto broken = std::make_shared<Errand>("broken"), silent = std::make_shared<Errand>("silent");
    broken->steps = WaitAndFail(0.2f);
    broken->failsToEnd = true;
    SceneLoader::AddLoadable(broken);
    SceneLoader::AddLoadable(silent);
    std::make_shared<LoadableEnumerator>("steps", Wait(1))->Preload();
    SceneLoader::SwitchToScene("Map", 0);
    game.Run(2);
    EXPECT_EQ(SceneLoader::FindLoadable<Errand>(), silent);
    silent->isDone = true;
    EXPECT_NEAR(RunUntilDone(), 1, 0.15);
    EXPECT_EQ(Current(), "Map");
}

TEST_F(Loadable, IsRemovedWithItsNamesakesThoughItFailsToEnd) {
    auto stuck = std::make_shared<Errand>("same"), namesake = std::make_shared<Errand>("same");
    stuck->failsToEnd = true;
    SceneLoader::AddLoadable(stuck);
    SceneLoader::AddLoadable(namesake);
    SceneLoader::SwitchToScene("Map", 0);
    game.Run(0.2);
    SceneLoader::RemoveLoadable(*stuck);
    EXPECT_TRUE(namesake->IsDone());
    EXPECT_TRUE(log.Has(Log::Type::Exception, "KOZ SceneLoader ► Loadable"));
    EXPECT_LT(RunUntilDone(), 0.2);
}

TEST_F(Loadable, IsShownOnlyWhileAChangeWaitsForIt) {
    std::make_shared<Download>("slow")->LoadForNextScene();
    for (bool waits : {false, true}) {
        SceneLoader::SimulateTransition({}, false, 0)
            ->VisibleLoading(true)
            .HandleILoadable(waits)
            .AnimationDuration(1);
        game.Run(0.1);
        EXPECT_EQ(ServiceFade::Instance()->object->Children()[0]->IsActive(), waits);
        RunUntilDone();
    }
}

TEST_F(Loadable, MayBeAnotherSceneOnItsWay) {
    Witness& witness = *Object::New<Witness>("Witness");
    const Ref<Engine::SceneLoad> load = Engine::Scene::Load("Soccer", Engine::Scene::Mode::Add);
    load->mayActivate = false;
    const auto loadable = LoadableExtensions::OnComplete(load, {&witness, &Witness::Hear});
    EXPECT_THROW(loadable->OnComplete({}), std::invalid_argument);
    loadable->LoadForNextScene();
    SceneLoader::SimulateTransition({}, false, 0);
    game.Run(1);
    EXPECT_TRUE(SceneLoader::IsLoadingLevel());
    EXPECT_EQ(witness.Count(), 0);
    load->mayActivate = true;
    EXPECT_LT(RunUntilDone(), 0.2);
    EXPECT_EQ(witness.Count(), 1);
    LoadableExtensions::OnComplete(nullptr, {&witness, &Witness::Hear});
    EXPECT_EQ(witness.Count(), 2);
}

TEST(LoadableObject, KnowsASafeAddress) {
    for (const char* good : {"https://a.b", "HTTPS://a-1.b:8443/c%20d.webm?e=f#g", "https://[::1]/a"})
        EXPECT_TRUE(Download(good).IsValidURL()) << good;
    for (const char* bad : {"", "a.b/c", "http://a.b", "https://", "https:///c", "https://a.b/c d",
                            "https://a.b:x", "https://a..b"})
        EXPECT_FALSE(Download(bad).IsValidURL()) << bad;
}

TEST(PathInfo, NamesTheBundleOfAPlatform) {
    OwnContent content{
        {"settings/ProjectSettings.json", R"({ "KOZSettingsData": { "custom_global_assets_version": 7,
        "localized_local_storage": ["English"], "global_bundle_storage_path": "https://a.b/all/" } })"}};
    Engine::Play game;
    using Language = Languages::Language;
    const PathInfo common = PathInfo::FromPostfix(".dolls", false), own = PathInfo::FromPostfix("dolls");
    EXPECT_EQ(common.Path(Language::Russian), "https://a.b/all/LinuxBundles/7/russian.dolls");
    EXPECT_EQ(common.Path(Language::English, "here", "P", "7"), "here/P/english.dolls");
    EXPECT_EQ(common.Path(Language::English, "here", "", "7", false), "https://a.b/all/7/english.dolls");
    EXPECT_EQ(common.PathResource(Language::Russian, true, true), "all/russian.dolls");
    EXPECT_EQ(own.ToString(), "dolls");
    EXPECT_TRUE(own.IsLocal());
    EXPECT_EQ(PathInfo::GetPlatformFolderName(Engine::Device::Platform::Android), "AndroidBundles");
    EXPECT_EQ(PathInfo::GetPlatformFolderName(Engine::Device::Platform::MacOS), "StandaloneOSXBundles");
}

TEST(PathInfo, ClearsOnlyOldVersionsOfThatBundle) {
    TemporaryFolder cache;
    Engine::Folders::SetCache(cache.path);
    for (const char* file : {"dolls/1", "dolls/2", "hats/1"})
        Engine::Files::Write(cache / "Bundles" / file, "x");
    for (const char* bundle : {"https://a.b/dolls", "https://a.b/", "https://a.b/..", "unknown"})
        PathInfo::ClearOtherCachedVersions(bundle, "2");
    Engine::Folders::SetCache({});
    EXPECT_FALSE(exists(cache / "Bundles/dolls/1"));
    EXPECT_TRUE(exists(cache / "Bundles/dolls/2"));
    EXPECT_TRUE(exists(cache / "Bundles/hats/1"));
}

} // namespace KOZ
