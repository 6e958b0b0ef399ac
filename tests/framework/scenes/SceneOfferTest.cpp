#include "SceneGame.h"

#include "engine/device/Device.h"
#include "framework/debug/KOZDebug.h"
#include "framework/platform/AnalyticsManager.h"
#include "framework/scenes/SleeplessSceneOffer.h"
#include "framework/spare/scenes/SceneOfferBase.h"

namespace KOZ {

using SceneManagement::SceneOfferBase;
using SceneManagement::SleeplessSceneBaseOffer;

namespace {

struct Asked : ISceneOffer {
    int priority;
    std::string& story;
    bool isValid = true;

    Asked(int priority, std::string& story) : priority(priority), story(story) {}
    int Priority() const override { return priority; }
    bool IsValid() const override { return isValid; }
    OfferReply TryShow(const std::string& from, const std::string& to) override {
        story += Text(from, "-", to, " ", priority, ", ");
        throw std::runtime_error("out of order"); // costs nobody else anything
    }
};

struct ShowBall : SceneOfferBase {
    std::vector<std::string> scenes = {"Test", "Map"};
    int Priority() const override { return 1; }
    std::string OfferScene() const override { return "Soccer"; }
    const std::vector<std::string>& ScenesList() const override { return scenes; }

    int closed = 0;
    void OnClose() override { ++closed; }
};

struct AwakeForSoccer : SleeplessSceneBaseOffer {
    std::vector<std::string> scenes = {"Soccer"};
    const std::vector<std::string>& ScenesList() const override { return scenes; }
};

/// What is registered stays so for all tests, so it is empty unless one wants it.
struct FromTheStart : ShowBall {
    static inline bool isWanted = false;
    bool IsEmpty() const override { return !isWanted; }
};
struct Unmakeable : ShowBall {
    Unmakeable() {
        if (FromTheStart::isWanted) throw std::runtime_error("no");
    }
    bool IsEmpty() const override { return true; }
};

struct SceneOffer : SceneGame {
    SceneOffer() {
        Engine::Device::Replace().internet = [this] { return net; };
        Engine::Device::Replace().sleepTimeout = [this](int seconds) { sleeps = seconds; };
    }
    ~SceneOffer() override { Engine::Device::Replace() = {}; }

    void Go(const char* target) {
        SceneLoader::SwitchToScene(target, 0);
        RunUntilDone();
    }

    Engine::Device::Reachability net = Engine::Device::Reachability::LocalNetwork;
    int sleeps = 0;
};

} // namespace

TEST_F(SceneOffer, TheMostImportantIsAskedFirst) {
    std::string story;
    std::shared_ptr<Asked> offers[] = {std::make_shared<Asked>(40, story), std::make_shared<Asked>(80, story),
                                       std::make_shared<Asked>(10, story)};
    for (auto& offer : offers) SceneLoader::AddOffer(offer);
    SceneLoader::AddOffer(offers[0]);
    Go("Map");
    EXPECT_EQ(story, "Test-Map 80, Test-Map 40, Test-Map 10, ");
    EXPECT_EQ(Current(), "Map");

    offers[0]->isValid = false;
    Go("Hall");
    offers[0]->isValid = true; // it has left the list
    story.clear();
    Go("Map");
    EXPECT_EQ(story, "Hall-Map 80, Hall-Map 10, ");
}

TEST_F(SceneOffer, CanShowItsOwnSceneOnTheWay) {
    auto offer = std::make_shared<ShowBall>();
    SceneLoader::AddOffer(offer);
    Go("Map");
    EXPECT_EQ(Current(), "Soccer");
    EXPECT_EQ(SceneLoader::GetSuspendedSceneName(), "Map");
    offer->OnComplete();
    EXPECT_EQ(offer->closed, 1);
    RunUntilDone();
    EXPECT_EQ(SceneLoader::GetSuspendedSceneName(), "");
    EXPECT_EQ(Current(), "Map");
    EXPECT_EQ(SceneLoader::GetPreviousSceneName(), "Test"); // not the offer's

    Go("Hall");
    EXPECT_EQ(Current(), "Hall"); // too soon for another one
    Go("Map");
    game.Run(66);
    net = Engine::Device::Reachability::NotReachable;
    Go("Hall");
    EXPECT_EQ(Current(), "Hall"); // only with the internet
    net = Engine::Device::Reachability::CarrierNetwork;
    Go("Map");
    Go("Hall");
    EXPECT_EQ(Current(), "Soccer");
}

TEST_F(SceneOffer, CanShowItsSceneOverTheCurrentOne) {
    auto offer = std::make_shared<ShowBall>();
    SceneLoader::AddOffer(offer);
    std::string story;
    Connections links;
    SceneLoaderBase::SimulateTransition("Test", {&links, [&] { story = "back"; }}, 0)
        ->AnimationDuration(0.5f);
    game.Run(0.4);
    EXPECT_EQ(Darkness(), 1);
    game.Run(0.6);
    EXPECT_EQ(Current(), "Soccer");
    EXPECT_EQ(Darkness(), 0);
    EXPECT_EQ(story, "");
    offer->OnComplete();
    game.Run(1);
    EXPECT_EQ(Current(), "Test");
    EXPECT_FALSE(World::FindObject("Ball"));
    EXPECT_EQ(story, "back");
    EXPECT_EQ(Darkness(), 0);
}

TEST_F(SceneOffer, SeesToItThatTheScreenStaysAwake) {
    Go("Map");
    EXPECT_EQ(sleeps, Engine::Device::neverSleep);
    auto offer = std::make_shared<AwakeForSoccer>();
    SceneLoader::AddOffer(offer);
    Go("Hall");
    EXPECT_EQ(sleeps, 60);
    Go("Soccer");
    EXPECT_EQ(sleeps, Engine::Device::neverSleep);
    offer->scenes.clear();
    Go("Soccer");
    EXPECT_EQ(sleeps, 60);
    EXPECT_FALSE(SceneLoader::FindOffer<AwakeForSoccer>());
}

TEST_F(SceneOffer, ThatIsRegisteredIsMadeOnceAndCanBeRemovedByItsClass) {
    SceneLoader::RegisterOffer<Unmakeable>();
    for (int twice = 0; twice < 2; ++twice) SceneLoader::RegisterOffer<FromTheStart>();
    Debug::SetEnabled(KOZDebug::SceneLoader, true);
    FromTheStart::isWanted = true;
    EXPECT_TRUE(SceneLoader::FindOffer<FromTheStart>());
    FromTheStart::isWanted = false;
    EXPECT_TRUE(log.Has(Log::Type::Exception, "KOZ SceneLoader ► create offer"));
    EXPECT_TRUE(log.Has(Log::Type::Message, "KOZ SceneLoader ► Initialize Scene Offers count: 1"));

    SceneLoader::AddOffer(std::make_shared<ShowBall>());
    SceneLoader::AddOffer(std::make_shared<AwakeForSoccer>());
    SceneLoader::RemoveOffers<ShowBall>();
    EXPECT_TRUE(log.Has(Log::Type::Message, "KOZ SceneLoader ► Remove Scene Offer: FromTheStart:Soccer"));
    EXPECT_FALSE(SceneLoader::FindOffer<ShowBall>());
    EXPECT_TRUE(SceneLoader::FindOffer<AwakeForSoccer>());
    Debug::SetAll(false);
}

TEST_F(SceneOffer, ASimulatedChangeReportsItsPlaceWhenThatIsAboutToBeSeen) {
    std::vector<std::string> events;
    Connections links;
    AnalyticsManager::OnLogEvent.Add(&links, [&](const std::string& name, auto&) { events.push_back(name); });
    Engine::Device::Platform& platform = Engine::Device::About().platform;
    const auto own = std::exchange(platform, Engine::Device::Platform::Android);
    SceneLoaderBase::SimulateTransition("Attic", {}, 0)->AnimationDuration(1);
    game.Run(0.9);
    EXPECT_TRUE(events.empty());
    RunUntilDone();
    EXPECT_EQ(events, std::vector<std::string>{"LogScreen"});
    platform = own;
}

} // namespace KOZ
