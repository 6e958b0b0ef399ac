#include "Play.h"

namespace Engine {

namespace {

class Bell : public Component {
public:
    int rung = 0;
    float volume = 0;
    Event<float> onRing;
    FIELDS(onRing)

    void Ring() { ++rung; }
    void SetVolume(float to) { volume = to; }
    void Break() { throw std::runtime_error("broken"); }
};
COMPONENT(Bell, Component, Ring, SetVolume, Break)

} // namespace

TEST(Event, CallsThoseWhoWereThereWhenItBegan) {
    Play game;
    Bell& bell = *Object::New<Bell>("Bell");
    Ref<Bell> other = Object::New<Bell>("Other");
    std::string order;
    bell.onRing.Add(&bell, [&](float) {
        order += "a";
        bell.onRing.Remove(other.Get(), &Bell::Ring); // still called this time
        bell.onRing.Add(&bell, [&](float) { order += "c"; });
    });
    bell.onRing.Add(other.Get(), &Bell::Ring);
    bell.onRing.Add(&bell, [&](float) { order += "b"; });
    bell.onRing.Raise(1);
    EXPECT_EQ(order, "ab");
    EXPECT_EQ(other->rung, 1);
    bell.onRing.Raise(1);
    EXPECT_EQ(order, "ababc");
    EXPECT_EQ(other->rung, 1);
}

TEST(Event, HandlersAreCountedSkippedAndKept) {
    Play game;
    Bell& bell = *Object::New<Bell>("Bell");
    Ref<Bell> other = Object::New<Bell>("Other");
    bell.onRing.Add(other.Get(), &Bell::Ring);
    bell.onRing.Add(other.Get(), &Bell::Ring);
    bell.onRing.AddOnce(other.Get(), &Bell::Ring);
    bell.onRing.Add(other.Get(), &Bell::Break); // costs only itself
    bell.onRing.Add(other.Get(), &Bell::SetVolume);
    bell.onRing.Raise(3);
    EXPECT_EQ(other->rung, 2);
    EXPECT_EQ(other->volume, 3);
    EXPECT_EQ(Log::Counted().exceptions, 1);
    bell.onRing.Remove(other.Get(), &Bell::Ring);
    bell.onRing.Raise(3);
    EXPECT_EQ(other->rung, 3);
    Connections links;
    int calls = 0;
    bell.onRing.Add(&links, [&](float) { ++calls; });
    bell.onRing.Raise(3);
    links.Drop();
    DestroyNow(other->object);
    bell.onRing.Raise(3);
    EXPECT_EQ(calls, 1);
    EXPECT_TRUE(bell.onRing.IsEmpty());
}

TEST(Event, SceneFilesBindOperations) {
    RegisterBell();
    Play game(
        R"({ "A": { "Bell": { "onRing": ["B.Ring", "B.SetVolume", { "call": "/C.SetVolume", "with": 0.5 }, "Ring"] },
                          "children": { "B": { "Bell": {} } } }, "C": { "Bell": {} } })");
    Bell& a = game.Get<Bell>("A");
    a.onRing.RemoveAll();
    a.onRing.Raise(2);
    EXPECT_EQ(a.rung, 1);
    EXPECT_EQ(game.Get<Bell>("B").rung, 1);
    EXPECT_EQ(game.Get<Bell>("B").volume, 2);
    EXPECT_EQ(game.Get<Bell>("C").volume, 0.5f);
    EXPECT_EQ(Log::Counted().warnings, 0);
    Ref<Bell> copy = Copy(a);
    copy->onRing.Raise(1);
    EXPECT_EQ(copy->object->Find("B")->Get<Bell>()->rung, 1); // the copy rings its own
    EXPECT_EQ(game.Get<Bell>("B").rung, 1);
}

} // namespace Engine
