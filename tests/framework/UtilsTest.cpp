#include "framework/Utils.h"

#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Veil.h"
#include "framework/DoSmoothInstruction.h"
#include "framework/scenes/Scenes.h"

#include "framework/spare/utility/BufferManager.h"
#include <gmock/gmock.h>

namespace KOZ {

using testing::ElementsAre;
using testing::FloatNear;

// The order, and how many numbers it draws.
TEST(Utils, ShufflesInTheSameWayEverywhere) {
    const std::vector<int> list{0, 1, 2, 3, 4, 5, 6, 7};
    Random::Seed(3);
    EXPECT_THAT(Utils::Shuffle(list), ElementsAre(1, 6, 3, 2, 0, 7, 4, 5));
    EXPECT_EQ(Random::Int(0, 1000), 745);

    Random::Seed(3);
    const int first = Random::Int(0, 1000);
    Random::Seed(3);
    Utils::Shuffle(std::vector{1}); // draws none
    EXPECT_EQ(Random::Int(0, 1000), first);
}

TEST(Utils, FindsValuesByName) {
    EXPECT_EQ(Utils::ToEnum("mainmenu", Scenes::None), Scenes::MainMenu);
    EXPECT_EQ(Utils::ToEnum<Scenes>("RURERedar_connectpair"), Scenes::RurerEdar_ConnectPair);
    EXPECT_EQ(Utils::ToEnum("InitScene", Scenes::Map), Scenes::Map);
    EXPECT_EQ(Utils::ToEnum("", Scenes::Map), Scenes::Map);
}

TEST(Utils, CleansTexts) {
    EXPECT_EQ(Utils::UnencodeHtml("a&#39;b&#1234;c"), "abc");
    EXPECT_EQ(Utils::UnencodeHtml("a&#39;b&#39 c"), "ab&#39 c");
    EXPECT_EQ(Utils::ConvertToString({"x", "y"}), "Length = 2\n0:\tx\n1:\ty\n");
}

TEST(Utils, TellsHowLongAgoSomethingWas) {
    Engine::Preferences::Open();
    std::chrono::system_clock::time_point now = std::chrono::sys_days(std::chrono::year(2026) / 2 / 27);
    Engine::Device::Replace().now = [&] { return now; };
    EXPECT_TRUE(Utils::HasTimePassed("seen", 2));
    EXPECT_FALSE(Utils::HasTimePassed("seen", 2, false));
    Utils::SetCurrentTimeToPref("seen");
    now += std::chrono::hours(47);
    EXPECT_FALSE(Utils::HasTimePassed("seen", 2));
    now += std::chrono::hours(2);
    EXPECT_TRUE(Utils::HasTimePassed("seen", 2));
    Engine::Preferences::SetString("seen", "yesterday");
    EXPECT_FALSE(Utils::HasTimePassed("seen", 2, false));
    Engine::Device::Replace().now = {};
}

TEST(Utils, FadesWhileTheGameIsPaused) {
    Engine::Play game(R"({ "Panel": { "active": false, "Group": { "opacity": 0 } } })");
    Ref<Witness> witness = Object::New<Witness>("Witness");
    Ref<Object> panel = Engine::Scene::Active()->Roots().front(); // it can't be found by name yet
    Ref<Engine::Group> group = panel->Get<Engine::Group>();
    Time::SetScale(0);
    witness->Start(Utils::FadeAction(group, 1, 1, {witness.Get(), &Witness::Hear}));
    EXPECT_TRUE(panel->IsActive());
    game.Run(0.5);
    EXPECT_NEAR(group->opacity, 0.5f, 0.04f);
    EXPECT_EQ(witness->Count(), 0);
    game.Run(0.6);
    EXPECT_EQ(group->opacity, 1);
    EXPECT_EQ(witness->Count(), 1);
    witness->Start(Utils::FadeAction(group, 0, 0));
    EXPECT_FALSE(panel->IsActive());
    Time::SetScale(1);
}

struct SmoothTest : testing::Test {
    Engine::Play game;
    Ref<Witness> witness = Object::New<Witness>("Witness");
    std::vector<float> values;

    Callback<float> Note() {
        return {witness.Get(), [this](float value) { values.push_back(value); }};
    }
    Callback<> Hear() { return {witness.Get(), &Witness::Hear}; }
};

TEST_F(SmoothTest, GoesThereAndBack) {
    game.Frame();
    witness->Start(DoSmoothInstruction(0, 1, 0.5f, Note()).SetLoop(2, true).OnComplete(Hear()));
    EXPECT_THAT(values, ElementsAre(FloatNear(1 / 30.f, 1e-5f))); // moves with the first step
    game.Run(0.5);
    EXPECT_EQ(*std::max_element(values.begin(), values.end()), 1);
    EXPECT_EQ(witness->Count(), 0);
    game.Run(0.55);
    EXPECT_EQ(values.back(), 0);
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(SmoothTest, IsThereAtOnceWithoutTime) {
    witness->Start(DoSmoothInstruction(0, 1, 0, Note()).OnComplete(Hear()));
    EXPECT_THAT(values, ElementsAre(1));
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(SmoothTest, MovesPointsInAStraightLine) {
    std::vector<Vec3> places;
    Callback<Vec3> note(witness.Get(), [&](Vec3 place) { places.push_back(place); });
    witness->Start(DoSmoothInstruction({0, 0, 0}, {3, 4, 0}, 1, note).SetUnscaleTime(true));
    Time::SetScale(0);
    game.Run(0.5);
    EXPECT_NEAR(places.back().Length(), 2.5f, 0.1f);
    EXPECT_NEAR(places.back().x * 4, places.back().y * 3, 1e-4f);
    game.Run(0.6);
    EXPECT_EQ(places.back(), Vec3(3, 4, 0));
    Time::SetScale(1);
}

TEST(Utils, CopiesListsAndWritesMaps) {
    const std::vector list = Utils::CopyAndAddToEnd(std::vector{1, 2}, 3);
    EXPECT_THAT(Utils::CopyAndRemoveAt(list, 1), ElementsAre(1, 3));
    for (int outside : {-1, 3}) EXPECT_EQ(Utils::CopyAndRemoveAt(list, outside), list);
    EXPECT_EQ(Utils::ConvertToString(std::map<std::string, int>{{"hats", 2}}), "Length = 1\nhats:\t2\n");
}

TEST(Utils, DrawsItsIdentifierOnce) {
    Engine::Play game;
    const std::string uid = Utils::GetUID();
    EXPECT_EQ(uid.size(), 36u);
    EXPECT_EQ(Engine::Preferences::GetString("UID"), uid);
    EXPECT_EQ(Utils::GetUID(), uid);
}

TEST(BufferManager, GivesOnlyWhatIsOfTheKindAskedFor) {
    BufferManager::SetVar("doll", "Ana");
    EXPECT_EQ(BufferManager::GetVar<std::string>("doll"), "Ana");
    EXPECT_EQ(BufferManager::GetVar("doll", 7), 7);
    BufferManager::RemoveVar("doll");
    EXPECT_EQ(BufferManager::GetVar<std::string>("doll", "nobody"), "nobody");
}

TEST(ObsoletedTemplate, ComplainsAndHides) {
    LogLines log;
    Engine::Play game(
        R"({ "Shelf": { "children": { "Bell": { "ObsoletedTemplateComponent": { "comment": "take the gong" } } } } })");
    game.Frame();
    EXPECT_FALSE(game["Shelf"].Find("Bell")->IsActive());
    EXPECT_TRUE(log.Has(Log::Type::Error, "Game object Bell on scene Test are obsoleted: take the gong"));
}

} // namespace KOZ
