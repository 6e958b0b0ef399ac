#include "framework/SafeEvent.h"

#include "framework/Witness.h"

#include <gmock/gmock.h>

namespace KOZ {

using testing::ElementsAre;

struct SafeEventTest : testing::Test {
    Engine::Play game;
    Ref<Witness> first = Object::New<Witness>("First"), last = Object::New<Witness>("Last");
    SafeEvent<> event;
};

TEST_F(SafeEventTest, CallsEachOnceAndDropsWhoFails) {
    LogLines log;
    Ref<Witness> failing = Object::New<Witness>("Failing");
    event.Add(first.Get(), &Witness::Hear);
    event.Add(first.Get(), &Witness::Hear);
    event.Add(failing.Get(), &Witness::Fail);
    event.Add(last.Get(), &Witness::Hear);
    event.Invoke();
    event.Invoke();
    EXPECT_EQ(first->Count(), 2);
    EXPECT_EQ(failing->Count(), 1);
    EXPECT_EQ(last->Count(), 2);
    EXPECT_TRUE(log.Has(Log::Type::Exception, "SafeEvent std::runtime_error - no"));
}

TEST_F(SafeEventTest, MayBeChangedWhileItCalls) {
    event.Add(first.Get(), [&] {
        first->Hear();
        event.Remove(last.Get(), &Witness::Hear);
        event.Add(last.Get(), &Witness::Fail);
    });
    event.Add(last.Get(), &Witness::Hear);
    event.Invoke();
    EXPECT_EQ(last->Count(), 0);
    event.Invoke();
    EXPECT_THAT(last->heard, ElementsAre("fail"));
}

TEST_F(SafeEventTest, KeepsOnlyWhoJoinsDuringTheLastCall) {
    event.Add(first.Get(), [&] { event.Add(last.Get(), &Witness::Hear); });
    event.InvokeAndClear();
    EXPECT_EQ(event.Count(), 1);
    EXPECT_TRUE(event.Has({last.Get(), &Witness::Hear}));
}

TEST_F(SafeEventTest, ForgetsWhoIsGone) {
    event.Add(first.Get(), &Witness::Hear);
    Engine::DestroyNow(first);
    EXPECT_TRUE(event.IsEmpty());
    event.Invoke();
}

} // namespace KOZ
