#include "Play.h"

namespace Engine {

namespace {

class Actor : public Component {
public:
    std::string story;
    Running running;

    Steps Inner() {
        story += "i";
        co_await NextFrame();
        story += "j";
    }
    Steps Outer() {
        story += "a";
        co_await Inner();
        story += "b";
        co_await Seconds(0.5f);
        story += "c";
    }
    Steps WaitFor(Running other) {
        co_await other;
        story += "w";
    }
    Steps Fail() {
        co_await NextFrame();
        throw std::runtime_error("on purpose");
    }
    Steps EndMyself() {
        co_await NextFrame();
        DestroyNow(object);
        story += "still here";
        told = story;
        co_await NextFrame();
        told = "never";
    }
    Steps StopMyself() {
        Stop(running);
        story += "s";
        co_await NextFrame();
        story += "never";
    }
    Steps Wait(Engine::Wait until) {
        co_await until;
        story += "x";
    }
    static inline std::string told;
};

} // namespace

TEST(Steps, TheFirstStepsRunInsideTheCall) {
    Play game;
    Actor& actor = *Object::New<Actor>("Actor");
    actor.Start(actor.running, actor.Outer());
    EXPECT_EQ(actor.story, "ai");
    actor.Start(actor.WaitFor(actor.running));
    game.Frame();
    EXPECT_EQ(actor.story, "aijb");
    game.Run(0.6);
    EXPECT_EQ(actor.story, "aijbcw");
    EXPECT_FALSE(actor.running);
}

TEST(Steps, GiveWayToThoseThatAreStartedInTheSameHandle) {
    Play game;
    Actor& actor = *Object::New<Actor>("Actor");
    actor.Start(actor.running, actor.Outer());
    game.Frame();
    actor.Start(actor.running, actor.Wait(Seconds(1)));
    game.Run(1.1);
    EXPECT_EQ(actor.story, "aijbx");
}

TEST(Steps, EachWaitEndsInItsFrame) {
    struct Case {
        const char* what;
        Wait wait;
        int frames; // of 0.1 s
    };
    bool isTrue = false;
    const Case cases[] = {{"next frame", NextFrame(), 1},
                          {"no time", Seconds(0), 1},
                          {"exact time", Seconds(0.3f), 3},
                          {"more time", Seconds(0.31f), 4},
                          {"real time", RealSeconds(0.2f), 2},
                          {"frame end", FrameEnd(), 1},
                          {"physics", PhysicsStep(), 1},
                          {"physics time", PhysicsSeconds(0.2f), 2},
                          {"condition", Until([&] { return isTrue; }), 2}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.what);
        Play game;
        isTrue = false;
        Actor& actor = *Object::New<Actor>("Actor");
        game.Frame(0.1);
        actor.Start(actor.Wait(one.wait));
        int frames = 0;
        for (; actor.story.empty() && frames < 10; ++frames) {
            isTrue = frames == 1;
            game.Frame(0.1);
        }
        EXPECT_EQ(frames, one.frames);
    }
}

TEST(Steps, OnlyRealTimeRunsWhilePaused) {
    Play game;
    Actor& actor = *Object::New<Actor>("Actor");
    Time::SetScale(0);
    actor.Start(actor.Wait(Seconds(0.1f)));
    game.Run(1);
    EXPECT_EQ(actor.story, "");
    actor.Start(actor.Wait(RealSeconds(0.1f)));
    game.Run(1);
    EXPECT_EQ(actor.story, "x");
}

TEST(Steps, EndWithTheirObjectAndWithWhatTheyThrow) {
    Play game;
    Actor& actor = *Object::New<Actor>("Actor");
    actor.Start(actor.running, actor.Fail());
    game.Run(0.1);
    EXPECT_FALSE(actor.running);
    EXPECT_EQ(Log::Counted().exceptions, 1);

    actor.Start(actor.running, actor.StopMyself());
    game.Run(0.1);
    EXPECT_EQ(actor.story, "s");

    Running waiting = actor.Start(actor.Wait(Seconds(100)));
    Stop(waiting);
    EXPECT_FALSE(waiting); // so that the next one may start
    waiting = actor.Start(actor.Wait(Seconds(0.2f)));
    actor.SetEnabled(false); // does not end it
    EXPECT_TRUE(waiting);
    actor.object->SetActive(false);
    EXPECT_FALSE(actor.Start(actor.Outer())); // refused
    actor.object->SetActive(true);
    game.Run(1);
    EXPECT_EQ(actor.story, "s");

    actor.Start(actor.EndMyself());
    game.Run(0.2);
    EXPECT_EQ(Actor::told, "sstill here");
    EXPECT_EQ(Machines::Count(), 0);
}

TEST(Steps, AreLeftWaitingForNobody) {
    Play game;
    Actor& actor = *Object::New<Actor>("Actor");
    Actor& other = *Object::New<Actor>("Other");
    Running machine = other.Start(other.Wait(Seconds(100)));
    actor.Start(actor.WaitFor(machine));
    Destroy(other.object);
    game.Run(0.1);
    EXPECT_EQ(actor.story, "w");
}

TEST(Calls, ComeWhenTheyAreDue) {
    struct Clock : Component {
        int ticks = 0, once = 0;
        void Tick() {
            if (++ticks == 3) CancelCalls();
        }
        void Once() { ++once; }
    };
    Play game;
    Clock& clock = *Object::New<Clock>("Clock");
    clock.CallAfter(0.1f, &Clock::Once);
    clock.CallAfter(0.2f, &Clock::Once);
    game.Run(0.15);
    EXPECT_EQ(clock.once, 1);
    game.Run(0.15);
    EXPECT_EQ(clock.once, 2);
    clock.CallEvery(0, 0.5f, &Clock::Tick);
    EXPECT_EQ(clock.ticks, 0);
    game.Frame();
    EXPECT_EQ(clock.ticks, 1);
    game.Run(5);
    EXPECT_EQ(clock.ticks, 3);
    EXPECT_THROW(clock.CallEvery(1, 0, &Clock::Tick), std::invalid_argument);
}

} // namespace Engine
