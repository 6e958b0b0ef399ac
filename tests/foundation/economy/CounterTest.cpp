#include "Loudness.h"
#include "engine/device/Preferences.h"
#include "engine/draw/Particles.h"
#include "foundation/economy/CollectorCounterView.h"
#include "foundation/economy/DiamondsAccrual.h"
#include "foundation/economy/ResourceViewInteractive.h"
#include "framework/audio/AudioController.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace GameResources;
using AnimatedAccrualConsumption::ResourceViewInteractive;
using Game::Scripts::AnimatedObjectsFlightModule::CollectorCounterView;

namespace {

constexpr auto camera = R"("Camera": { "Camera": {}, "tag": "MainCamera" })";

/// The counter of the clubs, and a player with 100 diamonds.
struct Counter : testing::Test {
    std::shared_ptr<Resource> diamonds = ResourceSystem::GetResource(ResourceType::Diamonds);
    Play game{(Preferences::Open(), diamonds->SetCount(100),
               Text("{ ", camera, R"(, "Diamonds": { "template": "UI/Diamonds" } })"))};
    Label& digits = *game["Counter"].GetBelow<Label>();
    Rectangle& counter = game.Get<Rectangle>("Counter");

    Counter() { game.Run(0.1); }
    void Earn(int count) {
        diamonds->SetCount(diamonds->Count() + count);
        ResourceViewInteractive::Accrue(count, ResourceType::Diamonds, {});
    }
    void Spend(int count) {
        diamonds->SetCount(diamonds->Count() - count);
        ResourceViewInteractive::Consume(count, ResourceType::Diamonds, {});
    }
    bool IsInView() const { return counter.AnchoredPosition().y < 0; }
    /// What the digits show one after the other, until nothing has changed for a second.
    std::vector<std::string> Shown() {
        std::vector<std::string> all{digits.text};
        for (int still = 0; still < 60 || IsInView(); ++still) {
            game.Frame();
            if (all.back() != digits.text) all.push_back(digits.text), still = 0;
        }
        return all;
    }
};

} // namespace

TEST_F(Counter, CountsEachDiamondAsItLands) {
    EXPECT_FALSE(IsInView());
    Earn(3);
    game.Run(0.3);
    EXPECT_TRUE(IsInView());
    game.Run(1.2);
    EXPECT_EQ(digits.text, "100");
    game.Run(0.1); // in view after 0.25 s, apart after 0.3 s more, there after another second
    EXPECT_EQ(digits.text, "101");
    game.Run(0.1);
    EXPECT_EQ(digits.text, "102");
    EXPECT_THAT(Shown(), testing::ElementsAre("102", "103"));
    EXPECT_FALSE(IsInView());
}

TEST_F(Counter, CountsAlsoWhileMoreIsEarnedAllTheTime) {
    for (int i = 0; i < 12; ++i, game.Run(0.2)) Earn(1);
    EXPECT_GT(std::stoi(digits.text), 102);
    EXPECT_EQ(Shown().back(), "112");
}

TEST_F(Counter, AGreatRewardIsNoLouderThanAVoice) {
    Loudness loudness(game);
    KOZ::AudioController::PlayVoice("variduv_16");
    const float voice = loudness.During(2);
    Earn(30);
    const float reward = loudness.During(4);
    EXPECT_LT(reward, voice);
    EXPECT_GT(reward, voice / 4);
}

TEST_F(Counter, SpendsBeforeItEarns) {
    Earn(5);
    Spend(25);
    ResourceViewInteractive::Accrue(50, ResourceType::Eggs, {});
    const std::vector<std::string> shown = Shown();
    EXPECT_THAT(std::vector(shown.begin(), shown.begin() + 5),
                testing::ElementsAre("100", "98", "95", "93", "90"));
    EXPECT_EQ(shown.back(), "80");
}

TEST_F(Counter, ShowsTheTruthInTheEnd) {
    Earn(5);
    game.Run(1);
    diamonds->SetCount(7); // without a flight
    EXPECT_EQ(Shown().back(), "7");
}

TEST_F(Counter, ASwitchedOffCounterHearsNothing) {
    game["Diamonds"].SetActive(false);
    Earn(5);
    game["Diamonds"].SetActive(true);
    game.Run(1);
    EXPECT_FALSE(IsInView());
}

// The doll creator switches it off while it is open.
TEST_F(Counter, GoesAlsoWhileItIsSwitchedOff) {
    Earn(5);
    game.Run(1);
    EXPECT_TRUE(IsInView());
    game["Diamonds"].SetActive(false);
    game.Run(1);
    game["Diamonds"].SetActive(true);
    game.Run(3);
    EXPECT_FALSE(IsInView());
    EXPECT_EQ(digits.text, "105");
}

// In a club the world moves along before one camera, and the panel stands before another.
TEST_F(Counter, DiamondsStartWhereTheyWereEarned) {
    Camera& world = *Camera::Main();
    world.transform->SetPosition({30, 2, -10});
    auto ui = Object::New<Camera>("UI camera");
    ui->halfHeight = 3;
    auto& panel = game.Get<Other::DiamondsAccrual>("Diamonds");
    panel.SetMainCamera();
    panel.SetUICamera(ui);

    const Vec3 wish{33, 1, 0};
    ResourceViewInteractive::Accrue(1, ResourceType::Diamonds, wish);
    Ref<Object> diamond;
    while (!(diamond = World::FindObject("Diamond"))) game.Frame();
    const Vec3 from = world.WorldToScreen(wish), seen = ui->WorldToScreen(diamond->transform->Position());
    EXPECT_NEAR(seen.x, from.x, 5);
    EXPECT_NEAR(seen.y, from.y, 5);
    game.Run(1.3);
    const Vec3 icon = game["Picture"].transform->Position(), there = diamond->transform->Position();
    EXPECT_NEAR(there.x, icon.x, 0.1);
    EXPECT_NEAR(there.y, icon.y, 0.1);
}

TEST(CollectorCounter, RisesByEqualParts) {
    struct Case {
        int amount;
        std::vector<int> shown;
    };
    const Case cases[] = {{30, {43, 46, 49, 52, 55, 58, 61, 64, 67, 70}},
                          {25, {42, 45, 47, 50, 52, 55, 57, 60, 62, 65}},
                          {2, {41, 42}},
                          {0, {}}};
    for (const Case& test : cases) {
        Play game(Text("{ ", camera, R"(, "UI": { "Canvas": {}, "children": { "Counter": {
            "label": "", "ResourceItemFactory": { "template": "@UI/FlyingDiamond" }, "CollectorCounterView": { "text": "." } } } } })"));
        auto& counter = game.Get<CollectorCounterView>("Counter");
        int completed = 0;
        Connections links;
        counter.OnCompleted.Add(&links, [&] { ++completed; });
        counter.SetCount(40);
        counter.PlayCollectAnimation(test.amount, {});
        std::vector<int> shown;
        for (int frame = 0; frame < 150; ++frame) {
            game.Frame();
            if (counter.Count() != (shown.empty() ? 40 : shown.back())) shown.push_back(counter.Count());
            if (frame == 76) EXPECT_TRUE(shown.empty()) << "too early";
        }
        EXPECT_EQ(shown, test.shown);
        EXPECT_EQ(completed, 1);
        EXPECT_EQ(std::stoi(game.Get<Label>("Counter").text), counter.Count());

        counter.PlayCollectAnimation(10, {});
        game.Run(0.5);
        const Label& digits = game.Get<Label>("Counter");
        const std::string before = digits.text;
        Destroy(&counter); // in the middle of a flight; its digits stay, and would show what still lands
        game.Run(3);
        EXPECT_EQ(digits.text, before);
        EXPECT_EQ(completed, 1);
        EXPECT_EQ(Log::Counted().errors, 0);
    }
}

TEST_F(Counter, TellsOfEachFlightAndEachIcon) {
    auto& view = game.Get<ResourceViewInteractive>("Counter");
    std::string told;
    Connections links;
    view.OnAnimationStart.Add(&links, [&] { told += "("; });
    view.OnResourceSpawn.Add(&links, [&] { told += "s"; });
    view.OnResourceCollected.Add(&links, [&] { told += "c"; });
    view.OnAnimationComplete.Add(&links, [&] { told += ")"; });
    for (const auto& [change, events] : {std::pair{3, "(sssccc)"}, {-2, "(sscc)"}, {0, "()"}}) {
        change < 0 ? Spend(-change) : Earn(change);
        game.Run(3);
        EXPECT_EQ(std::exchange(told, ""), events);
    }
}

TEST_F(Counter, AnotherTemplateReplacesTheIdleIcons) {
    auto& icons = game.Get<AnimatedAccrualConsumption::ResourceItemFactory>("Counter");
    const Ref<Transform> diamond = icons.GetItem();
    diamond->object->SetActive(false);
    EXPECT_EQ(icons.GetItem(), diamond);
    diamond->object->SetActive(false);
    icons.SetTemplate(Object::New("Heart")->transform);
    EXPECT_EQ(icons.GetItem()->object->name, "Heart");
}

TEST(CollectorCounter, SparklesWhenAllHaveArrived) {
    Play game(Text("{ ", camera, R"(, "UI": { "Canvas": {}, "children": { "Counter": {
        "label": "", "ResourceItemFactory": { "template": "@UI/FlyingDiamond" }, "CollectorCounterView": { "text": "." },
        "PlayParticleOnCollectorComplete": { "collectorCounterView": ".", "particleSystem": "/Sparks" } } } },
        "Sparks": { "Particles": { "duration": 0.3, "life": [0.1, 0.1] } } })"));
    game.Get<CollectorCounterView>("Counter").PlayCollectAnimation(5, {});
    game.Run(1.6);
    EXPECT_FALSE(game.Get<Particles>("Sparks").IsPlaying());
    game.Run(0.2);
    EXPECT_TRUE(game.Get<Particles>("Sparks").IsPlaying());
}
