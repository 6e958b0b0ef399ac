#include "engine/device/Calculation.h"

#include <atomic>
#include <gmock/gmock.h>
#include <thread>

using namespace Engine;

TEST(Calculation, IsFinishedByWhoNeedsItNow) {
    int steps = 0; // by whichever thread: never two at once
    Calculation counting(Threads::Lane::Pictures, [&] { return ++steps < 1000; });
    counting.Finish();
    EXPECT_TRUE(counting.IsDone());
    EXPECT_EQ(steps, 1000);
}

TEST(Calculation, GoesOnByItself) {
    const Later<std::string> greeting(Threads::Lane::Texts, [] { return std::string("Ana"); });
    Calculation idle(Threads::Lane::Texts, [] { return false; });
    while (!idle.IsDone()) std::this_thread::yield(); // nobody asks for it
    EXPECT_EQ(greeting.Get(), "Ana");
}

TEST(Calculation, ATextNeverWaitsBehindPictures) {
    std::atomic<bool> isTextThere = false;
    Calculation picture(Threads::Lane::Pictures, [&] { return !isTextThere; });
    Calculation text(Threads::Lane::Texts, [&] { return !(isTextThere = true); });
    while (!picture.IsDone()) std::this_thread::yield();
}

TEST(Calculation, TouchesNothingOnceItIsGivenUp) {
    for (int i = 0; i < 100; ++i) {
        auto number = std::make_unique<int>(0);
        {
            const Calculation endless(Threads::Lane::Pictures, [&] { return ++*number > 0; });
            if (i % 2) std::this_thread::yield();
        }
        number.reset();
    }
}
