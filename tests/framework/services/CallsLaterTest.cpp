#include "framework/services/CoroutineExtensions.h"
#include "framework/services/DelayedCallHandler.h"
#include "framework/services/NextFrameCall.h"
#include "framework/spare/services/DestroyWithDelay.h"

#include "framework/Witness.h"

#include "engine/device/Preferences.h"

#include "framework/services/MainThreadDispatcher.h"
#include <thread>

namespace KOZ {

constexpr double frame = 1.0 / 60;

struct CallsLaterTest : testing::Test {
    Engine::Play game;
    Ref<Witness> witness = KeptWitness();

    static Ref<Witness> KeptWitness() {
        Ref<Witness> witness = Object::New<Witness>("Witness");
        witness->object->KeepAcrossScenes();
        return witness;
    }
    Callback<> Hear() { return {witness.Get(), &Witness::Hear}; }
    static void ChangeScene() { Engine::Scene::FromText("Next", "{}"); }
    static void Pause(bool on) { Time::SetScale(on ? 0 : 1); }
};

// ---- in the next frame ----

TEST_F(CallsLaterTest, NextFrameCallsAllInTheirOrderThoughOneFails) {
    LogLines log;
    NextFrameCall::Add({witness.Get(), [&] {
                            witness->Hear();
                            NextFrameCall::Add(Hear()); // waits for the frame after
                        }});
    NextFrameCall::Add({witness.Get(), &Witness::Fail});
    NextFrameCall::Add(Hear());
    EXPECT_EQ(witness->Count(), 0);
    game.Frame();
    EXPECT_EQ(witness->heard, (std::vector<std::string>{"call", "fail", "call"}));
    EXPECT_TRUE(log.Has(Log::Type::Exception, "NextFrameCall std::runtime_error - no"));
    game.Frame();
    EXPECT_EQ(witness->Count(), 4);
}

TEST_F(CallsLaterTest, OneTimeCallsAreMadeOnce) {
    NextFrameCall::AddOneTimeCall(Hear());
    NextFrameCall::AddOneTimeCall(Hear());
    EXPECT_TRUE(NextFrameCall::Contains(Hear()));
    game.Run(0.1);
    EXPECT_EQ(witness->Count(), 1);
    EXPECT_FALSE(NextFrameCall::Contains(Hear()));
}

TEST_F(CallsLaterTest, NothingToCallIsAnError) {
    LogLines log;
    NextFrameCall::Add({});
    EXPECT_TRUE(log.Has(Log::Type::Error, "NextFrameCall Please remove call to empty Action"));
}

static std::atomic<int> callsFromOutside;

/// Plug-ins call from threads of their own, also before the game has used the queue itself.
TEST_F(CallsLaterTest, OtherThreadsOnlyQueue) {
    callsFromOutside = 0;
    const int objects = World::ObjectCount();
    std::vector<std::jthread> threads;
    for (int i = 0; i < 4; ++i)
        threads.emplace_back([] {
            for (int call = 0; call < 500; ++call) NextFrameCall::Add(+[] { ++callsFromOutside; });
        });
    for (int i = 0; i < 50; ++i) game.Frame();
    threads.clear();
    EXPECT_EQ(World::ObjectCount(), objects);
    game.Run(0.1);
    EXPECT_EQ(callsFromOutside, 2000);
}

// ---- after some time ----

TEST_F(CallsLaterTest, EachKindFollowsItsClockAndItsScene) {
    const struct {
        const char* name;
        std::function<Running(Callback<>)> start;
        bool runsWhilePaused, outlivesScene;
    } rows[] = {
        {"DelayedCall", [](Callback<> call) { return DelayedCallHandler::DelayedCall(call, 0.5f); }, true,
         true},
        {"DelayedCall of the scene",
         [](Callback<> call) { return DelayedCallHandler::DelayedCall(call, 0.5f, false); }, true, false},
        {"DelayedCallScaled",
         [](Callback<> call) { return DelayedCallHandler::DelayedCallScaled(call, 0.5f); }, false, true},
        {"Invoke", [](Callback<> call) { return DelayedCallHandler::Invoke(call, 0.5f); }, false, false},
        {"Invoke in real time",
         [](Callback<> call) { return DelayedCallHandler::Invoke(call, 0.5f, true, true); }, true, true},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        witness->heard.clear();
        row.start(Hear());
        game.Run(0.5 - 2 * frame);
        EXPECT_EQ(witness->Count(), 0);
        game.Run(4 * frame);
        EXPECT_EQ(witness->Count(), 1);

        row.start(Hear());
        Pause(true);
        game.Run(1);
        EXPECT_EQ(witness->Count(), row.runsWhilePaused ? 2 : 1);
        Pause(false);
        game.Run(1);
        EXPECT_EQ(witness->Count(), 2);

        row.start(Hear());
        ChangeScene();
        game.Run(1);
        EXPECT_EQ(witness->Count(), row.outlivesScene ? 3 : 2);

        Running stopped = row.start(Hear());
        CoroutineExtensions::Kill(stopped);
        game.Run(1);
        EXPECT_EQ(witness->Count(), row.outlivesScene ? 3 : 2);
    }
}

TEST_F(CallsLaterTest, ShorterThanAFrameIsTheNextFrame) {
    game.Frame();
    Running none = DelayedCallHandler::Invoke(Hear(), 0);
    EXPECT_FALSE(none);
    CoroutineExtensions::Kill(none);
    EXPECT_EQ(witness->Count(), 0);
    game.Frame();
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(CallsLaterTest, RepeatsThoughItFailsUntilItIsStopped) {
    Running repeating = DelayedCallHandler::InvokeRepeating({witness.Get(), &Witness::Fail}, 0.2f);
    game.Run(1.1);
    EXPECT_EQ(witness->Count(), 5);
    CoroutineExtensions::Kill(repeating);
    game.Run(1);
    EXPECT_EQ(witness->Count(), 5);
    EXPECT_EQ(Log::Counted().exceptions, 5);
}

TEST_F(CallsLaterTest, WrongCallsFailAtOnce) {
    EXPECT_THROW(DelayedCallHandler::Invoke({}, 1), std::invalid_argument);
    EXPECT_THROW(DelayedCallHandler::InvokeRepeating({}, 1), std::invalid_argument);
    EXPECT_THROW(DelayedCallHandler::InvokeRepeating(Hear(), 0), std::invalid_argument);
    DelayedCallHandler::DelayedCall({}, 0.1f);
    game.Run(0.3);
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(CallsLaterTest, TellsWhenOthersHaveEnded) {
    Running other = DelayedCallHandler::DelayedCall({}, 0.5f);
    CoroutineExtensions::OnComplete(other, Hear());
    game.Run(0.4);
    EXPECT_EQ(witness->Count(), 0);
    game.Run(0.2);
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(CallsLaterTest, NothingEndsWithTheNextFrame) {
    CoroutineExtensions::OnComplete(nullptr, Hear());
    EXPECT_EQ(witness->Count(), 0);
    game.Frame();
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(CallsLaterTest, WhatWasKilledIsNotComplete) {
    Running ending = DelayedCallHandler::DelayedCall({}, 0.5f);
    Running killed = DelayedCallHandler::DelayedCall({}, 1);
    CoroutineExtensions::OnComplete(killed, Hear());
    CoroutineExtensions::OnComplete(ending, {witness.Get(), [&] { witness->heard.push_back("ended"); }});
    game.Run(0.2);
    CoroutineExtensions::Kill(killed);
    game.Run(2);
    EXPECT_EQ(witness->heard, std::vector<std::string>{"ended"});
}

/// Many components ask for something later while they go.
TEST_F(CallsLaterTest, WhatALeavingSceneAsksForGoesWithIt) {
    struct Leaver : Component {
        Callback<> call;
        void OnDestroyed() override { DelayedCallHandler::Invoke(call, 0.5f); }
    };
    for (int round = 0; round < 2; ++round) {
        Object::New<Leaver>("First")->call = Hear();
        DelayedCallHandler::Invoke(Hear(), 0.5f);
        Object::New<Leaver>("Last")->call = Hear();
        ChangeScene();
        game.Run(1);
        EXPECT_EQ(witness->Count(), round);
        DelayedCallHandler::Invoke(Hear(), 0.5f);
        game.Run(1);
        EXPECT_EQ(witness->Count(), round + 1);
    }
}

TEST_F(CallsLaterTest, RemovesAnObjectAfterAWhile) {
    Engine::Scene::FromText("Next", R"({ "Spark": { "DestroyWithDelay": {} } })");
    game.Run(2.9);
    EXPECT_TRUE(World::FindObject("Spark"));
    game.Run(0.2);
    EXPECT_FALSE(World::FindObject("Spark"));
}

TEST_F(CallsLaterTest, StepsCanBeStoppedWithoutTheirHandle) {
    const auto later = [&] {
        return CoroutineHandler::InstructionCallback(Seconds(0.1f), {witness.Get(), &Witness::Hear});
    };
    const Steps onScene = later(), forGood = later();
    CoroutineHandler::StartOnScene(onScene);
    CoroutineHandler::Start(forGood);
    CoroutineHandler::Start(later());
    for (const Steps& steps : {onScene, forGood, Steps(), later()}) CoroutineHandler::Stop(steps);
    game.Run(1);
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(CallsLaterTest, OtherThreadsHandOverValues) {
    LogLines log;
    std::string heard;
    std::thread([&] {
        MainThreadDispatcher::Enqueue([] { throw std::runtime_error("no"); });
        MainThreadDispatcher::Enqueue([&, word = std::string("hello")] { heard = word; });
    }).join();
    EXPECT_EQ(heard, "");
    game.Frame();
    EXPECT_EQ(heard, "hello");
    EXPECT_TRUE(log.Has(Log::Type::Exception, "NextFrameCall"));
}

} // namespace KOZ
