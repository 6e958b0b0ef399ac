#include "Play.h"
#include "TemporaryFolder.h"

#include "engine/home/Loop.h"
#include "engine/scene/StartUp.h"

namespace Engine {

namespace {

struct SceneFiles : testing::Test {
    SceneFiles() {
        files.Write("scenes/First.json", R"({ "One": {} })");
        files.Write("scenes/Second.json", R"({ "Two": {}, "Three": {} })");
        files.Write("scenes/Broken.json", "{ \"One\": {},\n \"Two\": [ }");
        Content::SetFolders({files.path});
        Scene::SetList({"First", "Second"});
    }
    ~SceneFiles() override { Content::SetFolders({"content", "build/content"}); }
    TemporaryFolder files;
};

/// Notes down what comes when, while a test listens.
std::string* heard = nullptr;
void Hear(const char* what) {
    if (heard) *heard += what;
}

class Guest : public Component {
    void OnCreated() override { Hear("created "); }
    void OnStarted() override { Hear("started "); }
};
COMPONENT(Guest, Component)

struct Shelf : Component {
    Ref<Object> toy;
    FIELDS(toy)
};
COMPONENT(Shelf, Component)

} // namespace

TEST(StartUp, RunsBeforeAndAfterTheFirstSceneIsMade) {
    RegisterGuest();
    StartUp::BeforeFirstScene("one that fails", [] {
        Hear("before ");
        if (heard) throw std::runtime_error("on purpose");
    });
    StartUp::BeforeFirstScene("the next", [] { Hear("next "); });
    StartUp::AfterFirstScene("the last", [] { Hear("after "); });
    std::string story;
    heard = &story;
    {
        Play game(R"({ "A": { "Guest": {} } })");
        game.Frame();
        EXPECT_EQ(Log::Counted().exceptions, 1);
        Scene::FromText("Second", "{}");
    }
    heard = nullptr;
    EXPECT_EQ(story, "before next created after started ");
}

TEST_F(SceneFiles, AreLoadedWhileTheOldSceneGoesOn) {
    Play game(R"({ "Old": {}, "Music": {} })");
    Ref<Object> old = &game["Old"], music = &game["Music"];
    music->KeepAcrossScenes();
    bool wasGone = false;
    Connections links;
    Scene::onActiveChanged.Add(
        &links, [&](Ref<Scene> from, Ref<Scene> to) { wasGone = !from && !old && to->name == "Second"; });

    Ref<SceneLoad> load = Scene::Load("Second");
    load->mayActivate = false;
    game.Run(0.5);
    EXPECT_GT(load->Progress(), 0.45f);
    EXPECT_FALSE(load->IsDone());
    EXPECT_TRUE(old);
    load->mayActivate = true;
    game.Frame();
    EXPECT_TRUE(load->IsDone());
    EXPECT_TRUE(wasGone);
    EXPECT_EQ(Scene::Active()->name, "Second");
    EXPECT_EQ(Scene::Active()->index, 1);
    EXPECT_TRUE(music);
    EXPECT_TRUE(World::FindObject("Three"));
}

TEST_F(SceneFiles, CanBeAddedAndTakenAway) {
    Play game(R"({ "Old": {} })");
    EXPECT_FALSE(Scene::Unload(*Scene::Active())); // the last one stays
    Ref<SceneLoad> load = Scene::Load(0, Scene::Mode::Add);
    game.Run(0.1);
    EXPECT_TRUE(load->IsDone());
    EXPECT_EQ(Scene::Active()->name, "Test");
    Ref<Scene> old = Scene::Active();
    Ref<Scene> empty = Scene::New("None");
    Scene::SetActive(*empty);
    EXPECT_EQ(Object::New("New")->GetScene(), empty.Get());
    Scene::Unload(*old);
    game.Run(0.1);
    EXPECT_FALSE(old);
    EXPECT_TRUE(World::FindObject("One"));
}

TEST_F(SceneFiles, MakeWayForAnother) {
    Play game(R"({ "Old": {} })");
    Ref<Scene> old = Scene::Active(), empty = Scene::New("None");
    Scene::Unload(*old);
    game.Run(0.1);
    EXPECT_EQ(Scene::Active(), empty); // somewhere new objects have to go
}

TEST_F(SceneFiles, NeverLeaveNothingBehind) {
    Play game(R"({ "Old": {} })");
    Scene::Unload(*Scene::Active());
    Ref<Scene> empty = Scene::New("None");
    for (const Ref<Scene>& scene : Scene::All()) Scene::Unload(*scene);
    game.Run(0.1);
    EXPECT_EQ(Scene::Active(), empty);
}

TEST_F(SceneFiles, LetGoOfWhatOnlyTheyUsed) {
    RegisterShelf();
    files.Write("templates/Toy.json", R"({ "Toy": {} })");
    files.Write("scenes/Shop.json", R"({ "Shelf": { "Shelf": { "toy": "@Toy" } } })");
    for (bool byAnother : {true, false}) {
        Play game("{}");
        Scene::Load("Shop");
        game.Run(0.1);
        Resources::Load<Object>("Toy")->tag = "sold";
        Resources::UnloadUnused();
        EXPECT_EQ(Resources::Load<Object>("Toy")->tag, "sold");

        Ref<Scene> shop = Scene::Active(), empty = Scene::New("None");
        Ref<SceneLoad> change = byAnother ? Scene::Load("Second") : Scene::Unload(*shop);
        Connections links;
        change->WhenDone({&links, [](Ref<SceneLoad>) { Resources::UnloadUnused(); }});
        game.Run(0.1);
        EXPECT_EQ(Resources::Load<Object>("Toy")->tag, "") << byAnother;
    }
}

TEST_F(SceneFiles, ShareTheirWorkBetweenFramesWhereNoneMayGetLong) {
    files.Write("templates/Shelf.json", R"({ "Shelf": { "children": { "Doll": { "template": "Doll" } } } })");
    files.Write("templates/Doll.json", R"({ "Doll": { "children": { "Hat": { "template": "Hat" } } } })");
    files.Write("templates/Hat.json", R"({ "Hat": {} })");
    files.Write("scenes/Shop.json",
                R"({ "Shelf": { "template": "Shelf" }, "Sign": { "template": "Missing" } })");
    Play game(R"({ "Old": {} })");
    Ref<Object> old = &game["Old"];
    Loop::sharesWork = true;
    SceneLoad::waitForThread = false;
    const Ref<SceneLoad> load = Scene::Load("Shop");
    while (!Resources::IsLoaded<Template>("Hat")) game.Frame();
    EXPECT_FALSE(Resources::IsLoaded<Template>("Doll")) << "what needs others comes in a frame of its own";
    EXPECT_TRUE(old);
    while (!load->IsDone()) game.Frame();
    Loop::sharesWork = false;
    EXPECT_TRUE(World::FindObject("/Shelf/Doll/Hat"));
    EXPECT_EQ(Log::Counted().warnings, 1); // of the missing one
}

TEST_F(SceneFiles, CanBeCalledOffUntilTheyAreThere) {
    for (int frames : {0, 1}) {
        Play game(R"({ "Old": {} })");
        Ref<SceneLoad> load = Scene::Load("Second");
        for (int i = 0; i < frames; ++i) game.Frame();
        load->Cancel();
        game.Run(0.5);
        EXPECT_TRUE(load->IsDone());
        EXPECT_FALSE(load->Opened());
        EXPECT_TRUE(World::FindObject("Old")) << frames;
    }
}

TEST_F(SceneFiles, ThatAreMissingOrBrokenCostNothingElse) {
    Play game(R"({ "Old": {} })");
    EXPECT_FALSE(Scene::Load("Secnd"));
    EXPECT_FALSE(Scene::Load(9));
    Ref<SceneLoad> load = Scene::Load("Broken");
    game.Run(0.2);
    EXPECT_TRUE(load->IsDone());
    EXPECT_TRUE(World::FindObject("Old"));
    EXPECT_EQ(Log::Counted().errors, 3);
}

} // namespace Engine
