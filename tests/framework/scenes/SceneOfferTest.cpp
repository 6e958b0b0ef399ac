#include "SceneGame.h"

#include "engine/device/Device.h"
#include "framework/scenes/SceneOfferBase.h"
#include "framework/scenes/SleeplessSceneOffer.h"

namespace KOZ {

using SceneManagement::SceneOfferBase;
using SceneManagement::SleeplessSceneOffer;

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
    offer->OnComplete();
    RunUntilDone();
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
    SceneLoader::SimulateTransition("Test", {&links, [&] { story = "back"; }}, 0);
    game.Run(1);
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
    SceneLoader::AddOffer(std::make_shared<SleeplessSceneOffer>(std::vector<std::string>{"Soccer"}));
    Go("Hall");
    EXPECT_EQ(sleeps, 60);
    Go("Soccer");
    EXPECT_EQ(sleeps, Engine::Device::neverSleep);
}

} // namespace KOZ
