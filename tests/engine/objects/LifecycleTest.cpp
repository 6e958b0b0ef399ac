#include "Play.h"

namespace Engine {

namespace {

std::vector<std::string> story;

/// Notes down each of its moments.
class Witness : public Component {
public:
    std::string mark;
    Ref<Object> friendObject;
    std::string inCreated; ///< what it does inside its OnCreated
    std::function<void()> inDestroyed;
    FIELDS(mark, friendObject, inCreated)

    void OnCreated() override {
        Tell("created");
        if (inCreated == "disable") SetEnabled(false);
        if (inCreated == "destroy") DestroyNow(this);
        if (inCreated == "throw") throw std::runtime_error("on purpose");
    }
    void OnShown() override { Tell("shown"); }
    void OnStarted() override { Tell("started"); }
    void OnFrame() override { Tell("frame"); }
    void OnHidden() override { Tell("hidden"); }
    void OnDestroyed() override {
        Tell("destroyed");
        if (inDestroyed) inDestroyed();
    }

private:
    void Tell(std::string_view what) { story.push_back(Text(mark.empty() ? object->name : mark, " ", what)); }
};
COMPONENT(Witness, Component)

std::string Story() {
    std::string all;
    for (const std::string& line : std::exchange(story, {})) all += all.empty() ? line : ", " + line;
    return all;
}

struct Lifecycle : testing::Test {
    Lifecycle() {
        RegisterWitness();
        story.clear();
    }
};

} // namespace

TEST_F(Lifecycle, AllAreCreatedAndShownBeforeAnyStarts) {
    Play game(
        R"({ "A": { "Witness": {}, "children": { "B": { "Witness": {} } } }, "C": { "Witness": {} } })");
    EXPECT_EQ(Story(), "A created, A shown, B created, B shown, C created, C shown");
    game.Frame();
    EXPECT_EQ(Story(), "A started, B started, C started, A frame, B frame, C frame");
}

TEST_F(Lifecycle, WhoGoesMayChangeTheTreeThatGoes) {
    const struct {
        const char *why, *who;
        void (*does)(Object& a, Object& b);
        const char* story;
        int objectsLeft;
    } cases[] = {
        {"destroys a child", "A", [](Object&, Object& b) { DestroyNow(&b); }, "A destroyed, B destroyed", 0},
        {"destroys its parent", "B", [](Object& a, Object&) { DestroyNow(&a); }, "A destroyed, B destroyed",
         0},
        {"destroys its own component", "A", [](Object& a, Object&) { DestroyNow(a.Get<Witness>()); },
         "A destroyed, B destroyed", 0},
        {"moves a child out", "A", [](Object&, Object& b) { b.SetParent(nullptr); }, "A destroyed, B shown",
         1},
        {"makes a child", "B", [](Object& a, Object&) { Object::New("C", &a); }, "A destroyed, B destroyed",
         0},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.why);
        Play game(R"({ "A": { "Witness": {}, "children": { "B": { "Witness": {} } } } })");
        const int others = World::ObjectCount() - 2;
        const Ref<Object> a = &game["A"], b = &game["B"];
        game.Get<Witness>(one.who).inDestroyed = [&] { one.does(*a, *b); };
        Story();
        DestroyNow(a);
        EXPECT_EQ(Story(), Text("A hidden, B hidden, ", one.story));
        game.Frame();
        EXPECT_EQ(World::ObjectCount() - others, one.objectsLeft);
        EXPECT_EQ(bool(b), one.objectsLeft == 1);
    }
}

TEST_F(Lifecycle, AComponentThatEndsItselfAgainGoesOnce) {
    Play game(R"({ "A": { "Witness": {} } })");
    const Ref<Witness> witness = &game.Get<Witness>("A");
    witness->inDestroyed = [&] { DestroyNow(witness); };
    Story();
    DestroyNow(witness);
    game.Frame();
    EXPECT_EQ(Story(), "A hidden, A destroyed");
}

TEST_F(Lifecycle, AKeyThatHasGoneCanBeErased) {
    Play game(R"({ "A": {}, "B": {} })");
    const Ref<Object> a = &game["A"], b = &game["B"];
    std::unordered_map<Ref<Object>, int> scores{{a, 1}, {b, 2}, {nullptr, 3}};
    DestroyNow(a);
    DestroyNow(b);
    game.Frame();
    EXPECT_EQ(scores.erase(a), 1u);
    EXPECT_EQ(scores.at(b), 2);
    EXPECT_EQ(scores.at(nullptr), 3);
}

TEST_F(Lifecycle, SwitchesCombine) {
    Play game(R"({ "A": { "active": false, "children": { "B": { "Witness": { "enabled": false } } } } })");
    Witness& b = *game["A"].Find("B")->Get<Witness>();
    EXPECT_EQ(Story(), "");
    game["A"].SetActive(true); // created although disabled
    EXPECT_EQ(Story(), "B created");
    b.SetEnabled(true);
    b.SetEnabled(true);
    game.Frame();
    EXPECT_EQ(Story(), "B shown, B started, B frame");
    game["A"].SetActive(false);
    b.SetEnabled(false);
    b.SetEnabled(true);
    game.Frame();
    EXPECT_EQ(Story(), "B hidden");
    game["A"].SetActive(true);
    game.Frame();
    EXPECT_EQ(Story(), "B shown, B frame");
}

TEST_F(Lifecycle, AComponentMayEndItselfWhileItIsCreated) {
    Play game(
        R"({ "A": { "Witness": { "inCreated": "disable" } }, "B": { "Witness": { "inCreated": "destroy" } },
                   "C": { "Witness": { "inCreated": "throw" } } })");
    game.Frame();
    EXPECT_EQ(Story(), "A created, B created, B destroyed, C created, C shown, C started, C frame");
    EXPECT_FALSE(game["B"].Get<Witness>());
    EXPECT_EQ(Log::Counted().exceptions, 1);
}

TEST_F(Lifecycle, DestroyingWaitsForTheFramesEndAndEmptiesRefs) {
    Play game(R"({ "A": { "Witness": {}, "children": { "B": { "Witness": {} } } }, "Room": {} })");
    Ref<Witness> b = game["A"].Find("B")->Get<Witness>();
    game.Frame();
    Story();
    Destroy(&game["A"]);
    EXPECT_TRUE(b);
    game.Frame();
    EXPECT_EQ(Story(), "A frame, B frame, A hidden, B hidden, A destroyed, B destroyed");
    EXPECT_FALSE(b);
    EXPECT_THROW(b->IsShown(), Absent);
    EXPECT_THROW(game["Room"].Parent()->SetActive(false), Absent); // a fault costs one callback, not the game
    EXPECT_FALSE(World::FindObject("A"));
}

TEST_F(Lifecycle, ACopyLivesAtOnceAndLeadsToItsOwnParts) {
    Play game(R"({ "A": { "at": [1, 2], "Witness": { "friendObject": "B" }, "children": { "B": {} } },
                   "Room": { "at": [10, 0] } })");
    Story();
    Ref<Witness> copy = Copy(game.Get<Witness>("A"), &game["Room"]);
    EXPECT_EQ(Story(), "A created, A shown");
    EXPECT_EQ(copy->friendObject, copy->object->Find("B"));
    EXPECT_NE(copy->friendObject, game["A"].Find("B"));
    EXPECT_EQ(copy->transform->Position(), Vec3(11, 2));
    EXPECT_EQ(CopyAt(game["A"], {5, 5}, &game["Room"])->transform->Position(), Vec3(5, 5));
    Story();
    game.Frame();
    EXPECT_EQ(Story(), "A started, A started, A started, A frame, A frame, A frame");
}

TEST_F(Lifecycle, QuitTellsAllThatHaveStartedWhileEveryObjectLives) {
    struct Saver : Component {
        void OnAppPaused(bool) override { story.push_back("saved"); }
        void OnAppQuit() override { story.push_back(World::FindObject("Doll") ? "saved" : "lost"); }
    };
    Play game(R"({ "Doll": {}, "Closed": { "active": false } })");
    Object::New<Saver>("Saver");
    Object::New<Saver>("Unborn", &game["Closed"]); // knows of no doll yet, and must not save that
    World::Pause(true);
    World::Quit();
    EXPECT_EQ(Story(), "saved, saved");
}

} // namespace Engine
