#include "Play.h"
#include "foundation/time/CoroutineExtensions.h"
#include "foundation/time/FixedUpdateTimer.h"
#include "foundation/time/Timer.h"
#include "framework/audio/AudioController.h"

using namespace Engine;
using Game::Scripts::Common::FixedUpdateTimer;
using Game::Scripts::Extensions::CoroutineExtensions;

namespace {

struct Listener : Component {
    std::vector<float> heard;
    void Hear() { heard.push_back(float(Time::Now())); }
    void HearNumber(float number) { heard.push_back(number); }
};

constexpr auto clockScene =
    R"({ "Clock": { "Timer": { "timer": "Face", "timerText": "Face" }, "children": { "Face": { "Label": {} } } } })";

} // namespace

TEST(CoroutineExtensions, CallsComeInTimeOrNotAtAll) {
    Play game(R"({ "Bell": {}, "Box": {} })");
    Ref<Listener> bell = game["Bell"].Add<Listener>(), box = game["Box"].Add<Listener>();
    CoroutineExtensions::DelayedCall(*bell, 1, {bell.Get(), &Listener::Hear});
    CoroutineExtensions::DelayedCallFixedUpdate(*bell, 2, {bell.Get(), &Listener::Hear});
    Running stopped = CoroutineExtensions::DelayedCall(*bell, 1, {bell.Get(), &Listener::Hear});
    CoroutineExtensions::DelayedCall(*box, 1, {bell.Get(), &Listener::Hear});
    Stop(stopped);
    game.Run(0.5);
    game["Box"].SetActive(false); // whoever waits there waits no more
    game.Run(2);
    ASSERT_EQ(bell->heard.size(), 2u);
    EXPECT_NEAR(bell->heard[0], 1, 0.03);
    EXPECT_NEAR(bell->heard[1], 2, 0.03);
}

TEST(CoroutineExtensions, LerpGoesFromExactlyTheStartToExactlyTheEnd) {
    Play game(R"({ "Bell": {} })");
    Ref<Listener> bell = game["Bell"].Add<Listener>();
    const auto halved = [](float part) { return part / 2; };
    CoroutineExtensions::LerpUpdate(*bell, 0.5f, {bell.Get(), &Listener::HearNumber}, halved,
                                    {bell.Get(), &Listener::Hear});
    EXPECT_EQ(bell->heard, std::vector{0.f});
    game.Run(1);
    ASSERT_GE(bell->heard.size(), 30u);
    EXPECT_LE(bell->heard.size(), 34u);
    EXPECT_TRUE(std::is_sorted(bell->heard.begin(), bell->heard.end() - 1));
    EXPECT_EQ(*(bell->heard.end() - 2), 0.5f);
}

TEST(Timer, CountsDownAndSaysWhenTimeIsOver) {
    Play game(clockScene);
    Timer& timer = game.Get<Timer>("Clock");
    Object& face = *game["Clock"].FindBelow("Face");
    EXPECT_FALSE(face.IsActive());
    Ref<Listener> bell = game["Clock"].Add<Listener>();
    timer.TimeIsOver.Add(bell.Get(), &Listener::Hear);

    timer.InitializeTimer(60);
    timer.InitializeTimer(75); // starts over; seconds don't pass twice as fast
    EXPECT_TRUE(face.IsActive());
    const std::string& text = face.Get<Label>()->text;
    EXPECT_EQ(text, "01:14");
    game.Run(10.5);
    EXPECT_EQ(text, "01:04");
    game.Run(70);
    EXPECT_EQ(text, "00:00");
    ASSERT_EQ(bell->heard.size(), 1u);
    EXPECT_NEAR(bell->heard[0], 74, 0.05);
    EXPECT_EQ(timer.StopTimer(), -1);

    timer.InitializeGameTime();
    EXPECT_EQ(text, "00:00");
    game.Run(1.5);
    EXPECT_EQ(text, "00:01");
}

TEST(Timer, TellsHowLongAGameTook) {
    Play game(clockScene);
    Timer& timer = game.Get<Timer>("Clock");
    timer.InitializeTimer(3);
    game.Run(1.5);
    EXPECT_EQ(timer.StopTimer(), 2);
    game.Run(5);
    EXPECT_EQ(timer.StopTimer(), 2);
}

TEST(FixedUpdateTimer, TicksInTheLastSecondsAndEndsAtZero) {
    Play game(R"({ "Match": { "FixedUpdateTimer": { "currentTime": 7 } } })");
    FixedUpdateTimer& timer = game.Get<FixedUpdateTimer>("Match");
    Ref<Listener> bell = game["Match"].Add<Listener>();
    timer.OnCompleted.Add(bell.Get(), &Listener::Hear);
    int ticks = 0;
    bool wasPlaying = false;
    for (int frame = 0; frame < 60 * 9; ++frame) {
        game.Frame();
        const bool isPlaying = KOZ::AudioController::IsSoundPlaying("tick");
        ticks += isPlaying && !wasPlaying;
        wasPlaying = isPlaying;
    }
    EXPECT_EQ(ticks, 6);
    EXPECT_EQ(timer.CurrentTime(), 0);
    ASSERT_EQ(bell->heard.size(), 1u);
    EXPECT_NEAR(bell->heard[0], 7, 0.05);

    timer.AddTime(5);
    game.Run(2); // it has ended, so it stands still
    EXPECT_EQ(timer.CurrentTime(), 5);
    timer.Play();
    game.Run(1);
    EXPECT_NEAR(timer.CurrentTime(), 4, 0.05);
}

TEST(CoroutineExtensions, RepeatsAfterDelayAndInterval) {
    Play game(R"({ "Bell": {} })");
    Component& bell = *game["Bell"].transform;
    std::vector<long> calls;
    const Running ringing = CoroutineExtensions::RepeatingCall(
        bell, 1, 2, {&bell, [&] { calls.push_back(std::lround(game.Played())); }});
    game.Run(7.5);
    CoroutineExtensions::StopCoroutineIfNotNull(ringing);
    game.Run(3);
    EXPECT_EQ(calls, (std::vector<long>{3, 5, 7}));
}

TEST(CoroutineExtensions, LerpsOnceInEachPhysicsStep) {
    Play game(R"({ "Bell": {} })");
    Component& bell = *game["Bell"].transform;
    std::vector<long> told;
    CoroutineExtensions::LerpFixedUpdate(
        bell, 0.09f, {&bell, [&](float it) { told.push_back(std::lround(it)); }},
        [](float part) { return part * 90; }, {&bell, [&] { told.push_back(-1); }});
    game.Run(0.2);
    EXPECT_EQ(told, (std::vector<long>{0, 20, 40, 60, 80, 90, -1}));
}

TEST(CoroutineExtensions, WaitsForTheLastOfSeveral) {
    Play game(R"({ "Bell": {} })");
    Component& bell = *game["Bell"].transform;
    std::vector<Running> waits;
    for (const int frames : {0, 2, 5, 1})
        waits.push_back(CoroutineExtensions::WaitForEndOfFrames(bell, frames));
    EXPECT_FALSE(waits[0]);
    const Running all = bell.Start(CoroutineExtensions::WaitAll(waits));
    for (int frame = 0; frame < 4; ++frame) game.Frame();
    EXPECT_TRUE(all && waits[2]);
    game.Frame();
    EXPECT_FALSE(waits[2]);
    game.Frame();
    EXPECT_FALSE(all);
}
