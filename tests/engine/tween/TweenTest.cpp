#include "engine/tween/Timeline.h"

#include "Play.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <new>

namespace {
int allocations = 0;
}
void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void* operator new(std::size_t size, const std::nothrow_t&) noexcept {
    ++allocations;
    return std::malloc(size);
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace Engine {

using testing::ElementsAre;

namespace {

constexpr float frame = 1.f / 60;

/// Writes down what it is told.
struct Diary : Component {
    std::vector<std::string> lines;
    float fill = 0;
    int count = 0;

    float Fill() const { return fill; }
    void SetFill(float to) { fill = to; }
    void Arrive() { lines.push_back("arrived"); }
    auto Note(std::string line) {
        return [this, line] { lines.push_back(line); };
    }
};

struct TweenTest : testing::Test {
    Play game{R"({ "Ball": { "at": [1, 2, 3] } })"};
    Ref<Transform> ball = game["Ball"].transform;
    Ref<Diary> diary = Object::New<Diary>("Diary");
};

} // namespace

TEST(Ease, RunsFromStartToEndInItsOwnWay) {
    const struct {
        Ease ease;
        float quarter, half;
    } rows[] = {
        {Ease::Linear, 0.25f, 0.5f},          {Ease::InSine, 0.0761f, 0.2929f},
        {Ease::InOutSine, 0.1464f, 0.5f},     {Ease::InQuad, 0.0625f, 0.25f},
        {Ease::OutQuad, 0.4375f, 0.75f},      {Ease::InOutQuad, 0.125f, 0.5f},
        {Ease::InCubic, 0.0156f, 0.125f},     {Ease::OutCubic, 0.5781f, 0.875f},
        {Ease::InOutQuart, 0.0313f, 0.5f},    {Ease::OutExpo, 0.8232f, 0.9688f},
        {Ease::InCirc, 0.0318f, 0.134f},      {Ease::OutCirc, 0.6614f, 0.866f},
        {Ease::InBack, -0.0641f, -0.0877f},   {Ease::OutBack, 0.8174f, 1.0877f},
        {Ease::OutElastic, 0.9116f, 1.0156f},
    };
    for (auto& row : rows) {
        EXPECT_EQ(Eased(row.ease, 0), 0) << EnumName(row.ease);
        EXPECT_EQ(Eased(row.ease, 1), 1) << EnumName(row.ease);
        EXPECT_NEAR(Eased(row.ease, 0.25f), row.quarter, 1e-4) << EnumName(row.ease);
        EXPECT_NEAR(Eased(row.ease, 0.5f), row.half, 1e-4) << EnumName(row.ease);
    }
}

TEST_F(TweenTest, MovesAlongItsEaseToTheExactEnd) {
    Vec3 gate{0.1f, 5.7f, -3.3f};
    Tween::Move(ball, gate, 1).Then(diary.Get(), &Diary::Arrive);
    EXPECT_EQ(ball->Position(), Vec3(1, 2, 3));
    game.Run(0.5);
    EXPECT_NEAR(ball->Position().y, 2 + 3.7f * 0.75f, 1e-4); // OutQuad, unless said otherwise
    EXPECT_TRUE(diary->lines.empty());
    game.Run(0.5);
    EXPECT_EQ(ball->Position(), gate);
    game.Run(1);
    EXPECT_THAT(diary->lines, ElementsAre("arrived"));
}

TEST_F(TweenTest, OneOfNoLengthEndsInTheNextStepNotInTheCall) {
    Tween tween = Tween::MoveX(ball, 9, 0).Then(diary.Get(), &Diary::Arrive);
    EXPECT_EQ(ball->Position().x, 1);
    game.Frame();
    EXPECT_EQ(ball->Position(), Vec3(9, 2, 3));
    EXPECT_THAT(diary->lines, ElementsAre("arrived"));
    EXPECT_TRUE(tween.IsComplete());
}

TEST_F(TweenTest, AxesAndValuesOfAnyKind) {
    Tween::MoveX(ball, 5, 0.5f);
    Tween::MoveLocalY(ball, 6, 0.5f);
    Tween::ScaleY(ball, 3, 0.5f);
    Tween::To(diary, &Diary::Fill, &Diary::SetFill, 1, 0.5f);
    Tween::To(diary, &Diary::count, 10, 0.5f).Ease(Ease::Linear);
    std::vector<float> seen;
    Tween::Count(diary, 2, 4, 0.5f, [&](float value) { seen.push_back(value); }).Ease(Ease::Linear);
    game.Run(0.25);
    EXPECT_EQ(diary->count, 5);
    EXPECT_NEAR(seen.back(), 3, 1e-4);
    game.Run(0.25);
    EXPECT_EQ(ball->Position(), Vec3(5, 6, 3));
    EXPECT_EQ(ball->Scale(), Vec3(1, 3, 1));
    EXPECT_EQ(diary->fill, 1);
    EXPECT_EQ(diary->count, 10);
    EXPECT_EQ(seen.back(), 4);
}

TEST_F(TweenTest, AllocatesNothingWhileItRuns) {
    Tween::Move(ball, {5, 5}, 1).BackAndForth();
    Timeline().Add(Tween::Scale(ball, 2, 0.2f)).Add(Tween::Turn(ball, {0, 0, 90}, 0.2f)).Loop();
    game.Run(0.5);
    int before = allocations;
    game.Run(2);
    EXPECT_EQ(allocations, before);
}

TEST_F(TweenTest, TurnsTheShortWayAndSpinsTheWholeWay) {
    ball->SetLocalAngles({0, 0, 350});
    Tween::Turn(ball, {0, 0, 10}, 1).Ease(Ease::Linear);
    game.Run(0.75);
    EXPECT_NEAR(ball->LocalAngles().z, 365, 0.01);
    game.Run(0.25);
    EXPECT_EQ(ball->LocalAngles().z, 10);
    Tween::Spin(ball, {0, 0, 360}, 1).Ease(Ease::Linear).Onward();
    game.Run(2.5);
    EXPECT_NEAR(ball->LocalAngles().z, 10 + 900, 0.01);
}

TEST_F(TweenTest, LoopsInThreeWays) {
    const struct {
        const char* name;
        const Tween& (Tween::*loop)(int) const;
        float at1_25, atEnd;
        int loops;
    } rows[] = {
        {"from the start", &Tween::Loop, 0.25f, 1, 3},
        {"back and forth", &Tween::BackAndForth, 0.75f, 1, 3},
        {"there and back", &Tween::BackAndForth, 0.75f, 0, 2},
        {"onward", &Tween::Onward, 1.25f, 3, 3},
    };
    for (auto& row : rows) {
        ball->SetPosition({});
        diary->lines.clear();
        Tween tween = Tween::MoveX(ball, 1, 1).Ease(Ease::Linear).OnLoop(diary.Get(), diary->Note("loop"));
        (tween.*row.loop)(row.loops);
        game.Run(1.25);
        EXPECT_NEAR(ball->Position().x, row.at1_25, 1e-4) << row.name;
        game.Run(2);
        EXPECT_EQ(ball->Position().x, row.atEnd) << row.name;
        EXPECT_EQ(int(diary->lines.size()), row.loops) << row.name;
    }
}

TEST_F(TweenTest, TellsOfItsCourseInOrder) {
    Tween tween = Tween::MoveX(ball, 5, 2 * frame)
                      .Delay(2 * frame)
                      .OnStart(diary.Get(), diary->Note("start"))
                      .OnUpdate(diary.Get(), diary->Note("update"))
                      .OnEnd(diary.Get(), diary->Note("end"))
                      .Then(diary.Get(), [&] {
                          diary->lines.push_back("then");
                          tween.Kill();
                          tween.Complete();
                      });
    game.Frame();
    EXPECT_TRUE(diary->lines.empty());
    EXPECT_TRUE(tween.IsActive());
    game.Run(1);
    EXPECT_THAT(diary->lines, ElementsAre("start", "update", "update", "update", "then", "end"));
}

TEST_F(TweenTest, EndsEarlyByHandleOrTarget) {
    Tween none;
    none.Kill(), none.Complete(), none.Pause(), none.Restart();
    EXPECT_FALSE(none.IsActive());

    auto move = [&](float x) {
        return Tween::MoveX(ball, x, 1)
            .Then(diary.Get(), diary->Note("then"))
            .OnEnd(diary.Get(), diary->Note("end"));
    };
    Tween killed = move(5);
    game.Run(0.5);
    killed.Kill();
    killed.Kill();
    float stopped = ball->Position().x;
    game.Run(1);
    EXPECT_EQ(ball->Position().x, stopped);
    EXPECT_FALSE(killed.IsComplete());
    EXPECT_THAT(diary->lines, ElementsAre("end"));

    move(7).Complete();
    EXPECT_EQ(ball->Position().x, 7);
    EXPECT_THAT(diary->lines, ElementsAre("end", "then", "end"));

    move(9);
    Tween::To(diary, &Diary::fill, 1, 1);
    EXPECT_TRUE(Tween::Has(ball));
    Tween::KillAll(ball);
    EXPECT_FALSE(Tween::Has(ball));
    game.Run(1);
    EXPECT_EQ(ball->Position().x, 7);
    EXPECT_EQ(diary->fill, 1); // another target
}

TEST_F(TweenTest, DiesSilentlyWithItsTargetAndWhatItIsLinkedTo) {
    Ref<Object> other = Object::New("Other");
    Tween own = Tween::MoveX(other->transform, 5, 1).OnEnd(diary.Get(), diary->Note("end"));
    Tween linked = Tween::MoveX(ball, 5, 1)
                       .LinkTo(other)
                       .Then(diary.Get(), &Diary::Arrive)
                       .OnEnd(diary.Get(), diary->Note("end"));
    other->SetActive(false);
    game.Run(0.5);
    EXPECT_TRUE(linked.IsActive());
    DestroyNow(other);
    EXPECT_FALSE(own.IsActive());
    EXPECT_FALSE(linked.IsActive());
    game.Run(1);
    EXPECT_LT(ball->Position().x, 5);
    EXPECT_TRUE(diary->lines.empty());
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

TEST_F(TweenTest, LaterOnesWinWhileTheyRun) {
    Tween::MoveX(ball, 10, 1).Ease(Ease::Linear);
    Tween::MoveX(ball, -10, 0.5f).Ease(Ease::Linear);
    game.Run(0.25);
    EXPECT_LT(ball->Position().x, 0);
    game.Run(0.75);
    EXPECT_EQ(ball->Position().x, 10);
}

TEST_F(TweenTest, AThrowingSetterCostsOneTween) {
    Tween bad = Tween::Count(diary, 0, 1, 1, [](float) { throw std::runtime_error("broken"); });
    Tween::MoveX(ball, 5, 0.1f).Then(diary.Get(), [] { throw std::runtime_error("broken"); });
    game.Run(1);
    EXPECT_EQ(ball->Position().x, 5);
    EXPECT_FALSE(bad.IsActive());
    EXPECT_EQ(Log::Counted().exceptions, 2);
}

TEST_F(TweenTest, PausesOneOrAll) {
    Tween stands = Tween::MoveX(ball, 5, 1);
    stands.Pause();
    Tween runs = Tween::MoveY(ball, 5, 1).Delay(1);
    EXPECT_EQ(Tween::PauseAll(), 1);
    EXPECT_EQ(Tween::AllPaused(), (std::vector<Tween>{stands, runs}));
    game.Run(3);
    EXPECT_EQ(ball->Position(), Vec3(1, 2, 3));
    runs.Play(), runs.Play();
    game.Run(2);
    EXPECT_EQ(ball->Position(), Vec3(1, 5, 3));
}

TEST_F(TweenTest, ClocksAndSpeed) {
    Time::SetScale(0.5f);
    Tween::MoveX(ball, 2, 1).Ease(Ease::Linear);
    Tween::MoveY(ball, 3, 1).Ease(Ease::Linear).RealTime();
    Tween::MoveZ(ball, 9, 3).Ease(Ease::Linear).BySpeed(); // 6 units at 3 a second
    game.Run(1);
    EXPECT_NEAR(ball->Position().x, 1.5f, 1e-4);
    EXPECT_EQ(ball->Position().y, 3);
    EXPECT_NEAR(ball->Position().z, 4.5f, 1e-4);
    game.Run(3);
    EXPECT_EQ(ball->Position().z, 9);

    Time::SetScale(1);
    Tween::MoveX(ball, 100, 1).Ease(Ease::Linear).PhysicsTime().OnUpdate(diary.Get(), [&] {
        EXPECT_EQ(Time::Delta(), Time::stepLength);
    });
    game.Run(0.5);
    float steps = (ball->Position().x - 2) / 98 * 50;
    EXPECT_NEAR(steps, std::round(steps), 1e-3);
    EXPECT_NEAR(steps, 25, 1.1);
}

TEST_F(TweenTest, StartsOverFromInsideItsOwnEnd) {
    int rounds = 0;
    Tween tween = Tween::MoveX(ball, 5, 0.5f);
    tween.Then(diary.Get(), [&] {
        if (++rounds < 3)
            tween.Restart();
        else
            Tween::MoveX(ball, 8, 0);
    });
    game.Run(0.6);
    EXPECT_EQ(rounds, 1);
    EXPECT_LT(ball->Position().x, 5);
    game.Run(2);
    EXPECT_EQ(rounds, 3);
    EXPECT_EQ(ball->Position().x, 8);
}

TEST_F(TweenTest, StepsCanWaitForIt) {
    struct Walker : Component {
        double arrived = 0;
        Steps Walk() {
            co_await Tween::MoveX(transform, 5, 0.5f);
            arrived = Time::Now();
            Tween::MoveX(transform, 0, 0.5f);
            co_await Seconds(0.5f); // a walk is a tween and a wait of the same length
            arrived = transform->Position().x == 0 ? Time::Now() : -1;
        }
    };
    Ref<Walker> walker = Object::New<Walker>("Walker");
    walker->Start(walker->Walk());
    game.Run(0.5);
    EXPECT_NEAR(walker->arrived, 0.5, 1e-6);
    game.Run(0.5);
    EXPECT_NEAR(walker->arrived, 1, 1e-6);
}

TEST_F(TweenTest, FollowsAPathAtEvenSpeed) {
    std::vector<int> told;
    ball->SetPosition({});
    auto follow = [&](Path path, float seconds) {
        told.clear();
        path.onPoint = {diary.Get(), [&](int point) { told.push_back(point); }};
        return Tween::Follow(ball, std::move(path), seconds).Ease(Ease::Linear);
    };
    follow({{{0, 0}, {1, 0}, {1, 3}}, Path::Bend::Straight}, 4);
    game.Frame(0);
    EXPECT_THAT(told, ElementsAre(0));
    game.Run(2);
    EXPECT_NEAR(ball->Position().y, 1, 1e-3);
    EXPECT_THAT(told, ElementsAre(0, 1));
    game.Run(2);
    EXPECT_EQ(ball->Position(), Vec3(1, 3));
    EXPECT_THAT(told, ElementsAre(0, 1, 2));

    follow({{{5, 3}, {5, 7}}}, 1).Complete(); // from where it stands: one point more
    EXPECT_THAT(told, ElementsAre(0, 1, 2));
    for (Path path : {Path{{{5, 7}}}, Path{{{5, 7}, {5, 7}}}, Path{}}) { // nothing to go, but it arrives
        Tween tween = follow(path, 0.1f);
        game.Run(0.2);
        EXPECT_TRUE(tween.IsComplete());
        EXPECT_EQ(ball->Position(), Vec3(5, 7));
    }
}

TEST(Path, BendsThroughItsPoints) {
    MeasuredPath smooth({}, {{{1, 1}, {2, 0}}});
    EXPECT_GT(smooth.Length(), 2 * std::sqrt(2.f));
    Vec3 middle = smooth.At(0.5);
    EXPECT_NEAR(middle.x, 1, 1e-3);
    EXPECT_NEAR(middle.y, 1, 1e-3);
    for (int i = 1; i <= 20; ++i)
        EXPECT_NEAR(Distance(smooth.At((i - 1) / 20.0), smooth.At(i / 20.0)), smooth.Length() / 20,
                    smooth.Length() / 200);

    MeasuredPath bezier({}, {{{0, 4}, {4, 4}, {4, 0}}, Path::Bend::Bezier});
    EXPECT_NEAR(bezier.At(0.5).x, 2, 1e-3);
    EXPECT_NEAR(bezier.At(0.5).y, 3, 1e-3);
    EXPECT_EQ(bezier.At(1), Vec3(4, 0));
}

TEST_F(TweenTest, JumpsAndWobbles) {
    ball->SetPosition({});
    Tween::Jump(ball, {4, 2}, 3, 2, 1);
    float highest = 0;
    for (int i = 0; i < 15; ++i) game.Frame(), highest = std::max(highest, ball->Position().y);
    EXPECT_NEAR(ball->Position().x, 1, 1e-4);
    EXPECT_NEAR(highest, 3.5f, 0.05);
    game.Run(0.25);
    EXPECT_NEAR(ball->Position().y, 1, 1e-3); // between the two leaps
    game.Run(0.5);
    EXPECT_EQ(ball->Position(), Vec3(4, 2));

    Tween::Wobble(ball, {0.5f, 0.5f}, 1, 5);
    game.Run(0.1);
    EXPECT_NEAR(ball->Scale().x, 1.5f, 1e-3);
    game.Run(0.2);
    EXPECT_NEAR(ball->Scale().x, 1 - 0.5f * 0.8f, 1e-3);
    game.Run(0.7);
    EXPECT_EQ(ball->Scale(), Vec3(1, 1, 1));
}

TEST_F(TweenTest, WhatIsHungOnAThingThatWobblesOrTakenOffKeepsItsSize) {
    const Ref<Object> guest = Object::New("Guest");
    ball->SetScale(2);
    Tween::Wobble(ball, {0.5f, 0.5f}, 1);
    for (int times = 0; times < 3; ++times) {
        game.Run(0.2);
        EXPECT_GT(ball->Scale().x, 2.2f);
        guest->SetParent(guest->Parent() ? nullptr : ball->object);
    }
    game.Run(1);
    EXPECT_NEAR(guest->transform->WorldScale().x, 1, 1e-5);
    EXPECT_NEAR(guest->transform->Scale().x, 0.5f, 1e-5);
}

// ---- timelines ----

TEST_F(TweenTest, ATimelineRunsItsPartsInTurn) {
    ball->SetPosition({});
    Tween show = Timeline(diary)
                     .Add(Tween::MoveX(ball, 4, 1).Ease(Ease::Linear).Then(diary.Get(), diary->Note("there")))
                     .With(Tween::MoveY(ball, 2, 0.5f))
                     .Gap(0.5f)
                     .Call(diary.Get(), diary->Note("rested"))
                     .Add(Tween::MoveX(ball, 1, 1).Ease(Ease::Linear).Relative()) // starts from 4
                     .CallAt(0.25f, diary.Get(), diary->Note("early"))
                     .Then(diary.Get(), diary->Note("over"));
    game.Run(0.5);
    EXPECT_EQ(ball->Position(), Vec3(2, 2));
    EXPECT_THAT(diary->lines, ElementsAre("early"));
    game.Run(1.5);
    EXPECT_NEAR(ball->Position().x, 4.5f, 1e-4);
    EXPECT_THAT(diary->lines, ElementsAre("early", "there", "rested"));
    game.Run(0.5);
    EXPECT_EQ(ball->Position().x, 5);
    EXPECT_THAT(diary->lines, ElementsAre("early", "there", "rested", "over"));
    EXPECT_TRUE(show.IsComplete());
}

TEST_F(TweenTest, TimelinesLoopNestAndEndAsOne) {
    ball->SetPosition({});
    auto steps = [&] {
        return Timeline()
            .Add(Tween::MoveX(ball, 1, 1).Ease(Ease::Linear))
            .Add(Tween::MoveX(ball, 3, 1).Ease(Ease::Linear))
            .Call(diary.Get(), diary->Note("end"));
    };
    Tween whole = Timeline().Gap(1).Add(steps().BackAndForth(2)).Loop(2);
    const struct {
        float seconds, x;
    } rows[] = {{0.5f, 0}, {1.5f, 0.5f}, {2.5f, 2},    {3.5f, 2}, {4.5f, 0.5f},
                {5.5f, 0}, {7.5f, 2},    {9.5f, 0.5f}, {10, 0}};
    float now = 0;
    for (auto& row : rows) {
        game.Run(row.seconds - now);
        now = row.seconds;
        EXPECT_NEAR(ball->Position().x, row.x, 1e-3) << row.seconds;
    }
    EXPECT_TRUE(whole.IsComplete());
    EXPECT_THAT(diary->lines, ElementsAre("end", "end"));

    Tween rest = steps();
    game.Run(0.5);
    rest.Complete(); // with the calls on the way
    EXPECT_EQ(ball->Position().x, 3);
    EXPECT_EQ(diary->lines.size(), 3u);

    steps();
    Tween::KillAll(ball); // parts as well; the calls still come
    game.Run(3);
    EXPECT_EQ(ball->Position().x, 3);
    EXPECT_EQ(diary->lines.size(), 4u);
}

TEST_F(TweenTest, ATimelineCanBeEndedByItsOwnCall) {
    Tween show;
    show = Timeline()
               .Call(diary.Get(), [&] { show.Kill(); })
               .Call(diary.Get(), &Diary::Arrive)
               .Then(diary.Get(), &Diary::Arrive);
    game.Run(1);
    EXPECT_TRUE(diary->lines.empty());
    Tween empty = Timeline().Then(diary.Get(), &Diary::Arrive);
    game.Frame();
    EXPECT_THAT(diary->lines, ElementsAre("arrived"));
}

} // namespace Engine
