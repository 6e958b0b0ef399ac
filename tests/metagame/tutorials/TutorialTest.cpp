/*
 * These tests cover the lessons that show a child what to do: a hand that taps or drags, a spoken
 * line, a dark screen with a hole, and hints for a child who is idle. One fixture builds a scene
 * with points, buttons, a toy and all helpers; a test makes a lesson or switches a hint on, lets
 * time pass, touches something and checks hand, voice and recorded calls. Lessons with the same
 * key share what is remembered in Preferences, which the fixture clears before each test. Hints
 * start disabled, so only the chosen ones act.
 */
#include "Play.h"
#include "StartedSounds.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Control.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/platform/AnalyticsManager.h"
#include "metagame/finger_hints/FingerManager.h"
#include "metagame/tutorials/ActionByTime.h"
#include "metagame/tutorials/ClickImage.h"
#include "metagame/tutorials/FadeTutorial.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/InputTutorial.h"
#include "metagame/tutorials/TutorialBase.h"

#include <gmock/gmock.h>

using namespace Game::Tutorial;
using KOZ_Tutorials::Finger;
using testing::ElementsAre;
namespace Device = Engine::Device;
namespace Preferences = Engine::Preferences;

namespace {

/// Tells which of its hooks were called.
struct Lesson : TutorialBase {
    std::vector<std::string> calls;

    void FinishState() override { calls.push_back(Text("state ", CurrentStepIndex())); }
    // The x of the target tells which step went dark: A at -4 is recorded as "dark -4".
    void StartStepAction(Vec3 position) override { calls.push_back(Text("dark ", int(position.x))); }
    void EndStepAction() override { calls.emplace_back("bright"); }
};

// A, B and C are bare points, Near and Far are buttons at the same height left and right, and Toy
// is a thing in the world that reacts to a touch. The three hints differ in what they count as
// playing. Bound holds a step whose calls are given as text.
struct Tutorial : testing::Test {
    Engine::Play game{R"({
        "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} },
        "A": { "at": [-4, 0] }, "B": { "at": [4, 0] }, "C": { "at": [4, 3] },
        "Toy": { "at": [4, -3], "BoxCollider": { "trigger": true }, "PointerTrigger": { "onDown": "/Late.Clear" } },
        "Fade": { "template": "Tutorials/Fade" },
        "UI": { "Canvas": { "mode": "Camera", "camera": "/Camera", "layer": "UI" }, "children": {
            "Near": { "template": "UI/Button", "at": [-200, 0] },
            "Far": { "template": "UI/Button", "at": [200, 0] },
            "Target": { "size": [100, 100], "at": [0, 200], "Image": {}, "ClickImage": { "image": ".", "backgroundImage": "../Far" } } } },
        "Late": { "ActionByTime": { "timeToStart": 1 } },
        "Waiting": { "IdleHint": { "enabled": false, "point": "/A", "line": "variduv_38", "patience": 4 } },
        "WithKeys": { "IdleHint": { "enabled": false, "point": "/A", "patience": 4, "hasKeys": true } },
        "Following": { "IdleHint": { "enabled": false, "point": "/A", "patience": 4, "followerPatience": 1, "isPuzzle": true } },
        "Bound": { "TutorialSteps": { "steps": [{ "Point": "/A", "OnStart": "/Late.Init", "OnFinish": "/Late.Clear" }] } }
    })"};
    // Declared after game and so destroyed before it, while the scene is still there.
    Connections links;
    std::vector<std::string> reported;
    Device::Platform platform = Device::About().platform;

    Tutorial() {
        // A lesson that an earlier test finished or left halfway would otherwise be skipped or
        // resumed.
        Preferences::DeleteAll();
        KOZ::AnalyticsManager::OnLogEvent.Add(&links, [this](const std::string& name, const auto&) {
            // Other events may be logged as well, so only those of lessons are gathered.
            if (name.ends_with("_tutorial")) reported.push_back(name);
        });
    }
    ~Tutorial() override {
        // A test may pretend to run on a phone, and the platform outlives the scene.
        Device::About().platform = platform;
        // No test of this fixture may log an error, whatever else it checks.
        EXPECT_EQ(Log::Counted().errors, 0);
    }

    Ref<Transform> At(const char* name) { return game[name].transform; }
    /// Tap A in the dark, drag B to C, tap C.
    Lesson& NewLesson(bool restarts = true) {
        // Each call makes another object with the same key, so a second lesson finds what the
        // first one left in Preferences.
        Lesson& lesson = *Object::New<Lesson>("Lesson");
        lesson.key = "Lesson";
        lesson.restartIfNotFinished = restarts;
        lesson.steps = {Lesson::CreateClickStep(At("A"), 0.5f, true),
                        Lesson::CreateDragStep(At("B"), At("C"), 0.5f, 1),
                        Lesson::CreateClickStep(At("C"), 0.5f)};
        return lesson;
    }
    static bool IsSeen(const Lesson& lesson) { return lesson.GetFinger()->IsShown(); }
    static Vec3 HandOf(const Lesson& lesson) { return lesson.GetFinger()->transform->Position(); }
};

} // namespace

TEST_F(Tutorial, ShowsEachStepInTurnAndIsRemembered) {
    Device::About().platform = Device::Platform::Android; // only phones report
    Lesson& lesson = NewLesson();
    lesson.Init();
    // The step waits 0.5 s: at 0.4 s there is no hand, at 0.6 s there is.
    game.Run(0.4);
    EXPECT_FALSE(IsSeen(lesson));
    game.Run(0.2);
    EXPECT_TRUE(IsSeen(lesson));
    EXPECT_EQ(lesson.GetFinger()->skeleton->Playing(), "Tap");
    At("A")->SetPosition({-3, 1});
    game.Frame();
    EXPECT_EQ(HandOf(lesson), Vec3(-3, 1)) << "it stays on a target that moves";

    lesson.NextStep();
    game.Run(0.9);
    EXPECT_FALSE(IsSeen(lesson)) << "the way there takes the delay once more";
    // It is now 1.95 s since the step began. The hand was out after about 1 s and has been
    // dragging since, so it is past the middle of the way from B at height 0 to C at height 3.
    game.Run(1.05);
    EXPECT_GT(HandOf(lesson).y, 1.5f);
    game.Run(0.3);
    EXPECT_LT(HandOf(lesson).y, 0.5f) << "the drag begins again";

    lesson.NextStep();
    EXPECT_TRUE(lesson.IsTutorialActive());
    // Only the first of these calls has a step to finish. The others must do nothing, or "state 2"
    // and the report of the end would come more than once.
    for (int more = 0; more < 4; ++more) lesson.NextStep();
    EXPECT_TRUE(lesson.IsComplete());
    // Only the first step is dark, and its state is finished before the screen gets bright. The
    // two others call neither of the dark hooks.
    EXPECT_THAT(lesson.calls, ElementsAre("dark -4", "state 0", "bright", "state 1", "state 2"));
    // The mark of a step is the key with its index. Once the whole lesson is done, the mark of the
    // first step is gone.
    EXPECT_FALSE(Preferences::Has("Lesson0"));

    Lesson& again = NewLesson();
    again.Init();
    game.Run(2);
    // A lesson that is already remembered gets no hand at all, and it reports no second start.
    EXPECT_FALSE(again.GetFinger());
    EXPECT_THAT(reported, ElementsAre("Start_tutorial", "Finish_tutorial"));
}

TEST_F(Tutorial, IsActiveButDeafBeforeItsStart) {
    Lesson& lesson = NewLesson();
    // Init hasn't been called, so this must not count as doing the first step.
    lesson.NextStep();
    EXPECT_TRUE(lesson.IsTutorialActive());
    EXPECT_EQ(lesson.CurrentStepIndex(), 0);
}

TEST_F(Tutorial, AHandOnItsWayIsStoppedToo) {
    for (auto end : {&Lesson::Stop, &Lesson::Finish}) {
        Lesson& lesson = NewLesson();
        lesson.Init();
        game.Run(1);
        lesson.NextStep();
        // Only 0.2 s of the way to the second target have passed, so the hand is on its way and
        // not yet shown. The 3 s after the end are more than it would need to arrive.
        game.Run(0.2);
        (lesson.*end)();
        game.Run(3);
        EXPECT_FALSE(IsSeen(lesson));
        EXPECT_FALSE(lesson.InStep());
    }
}

TEST_F(Tutorial, ADarkStepThatIsDroppedMakesItBrightAgain) {
    // Both ways leave the step without doing it: the screen must get bright again, but no "state
    // 0" may be recorded.
    for (auto drop : {&Lesson::ResetTutorial, &Lesson::Finish}) {
        Lesson& lesson = NewLesson();
        lesson.Init();
        game.Run(1);
        (lesson.*drop)();
        EXPECT_THAT(lesson.calls, ElementsAre("dark -4", "bright"));
        // A reset lesson starts over, so it is stopped before the next one is made.
        lesson.Stop();
    }
}

TEST_F(Tutorial, ResumesAtTheStepThatWasShownWhenItWasLeft) {
    Lesson& left = NewLesson(false);
    left.Init();
    left.NextStep();
    left.NextStep();
    game.Run(2);
    // The object goes without Stop or Finish, as when a scene is left, so the step must already
    // have been stored.
    Engine::DestroyNow(left.object);

    Lesson& resumed = NewLesson(false);
    resumed.Init();
    EXPECT_EQ(resumed.CurrentStepIndex(), 2);
    // It finds the same stored step, but restartIfNotFinished makes it begin at 0.
    Lesson& restarted = NewLesson(true);
    restarted.Init();
    EXPECT_EQ(restarted.CurrentStepIndex(), 0);

    resumed.Stop(); // now every step is marked, but not the lesson
    NewLesson(false).Init();
    // The new lesson finds no step left and completes the key. The older object sees it too,
    // because completion is looked up by key and not kept in the object.
    EXPECT_TRUE(resumed.IsComplete());
}

TEST_F(Tutorial, SaysWhatToDoAfterTheGreetingAndAgainMoreAndMoreRarely) {
    const auto isHeard = [](const char* line) { return KOZ::AudioController::IsSoundPlaying(line); };
    std::vector<int> heard; // s
    bool wasHeard = false;
    const auto listen = [&](double seconds) {
        // Checks frame by frame and notes only the moment a line begins, so a line that sounds for
        // many frames counts once.
        for (const double end = game.Played() + seconds; game.Played() < end; game.Frame()) {
            const bool isNow = isHeard("variduv_38");
            EXPECT_FALSE(isNow && isHeard("variduv_25")) << "both at once";
            if (isNow && !wasHeard) heard.push_back(int(game.Played()));
            wasHeard = isNow;
        }
    };
    Lesson& lesson = NewLesson();
    lesson.steps[0].Line = "variduv_38";
    lesson.Init();
    // The greeting starts right after the lesson does, so the line has to wait for its end.
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_25");
    listen(60);
    ASSERT_EQ(heard.size(), 3u);
    // The pauses grow from about 12 s to about 22 s. The times are cut to whole seconds, hence the
    // generous tolerance.
    EXPECT_NEAR(heard[1] - heard[0], 12, 1.5);
    EXPECT_NEAR(heard[2] - heard[1], 22, 1.5);

    lesson.ResetTutorial();
    // A reset makes the line new again: it comes within 2 s and not after the long pause it had
    // reached.
    ASSERT_TRUE(game.RunUntil([&] { return isHeard("variduv_38"); }, 2));
    lesson.NextStep();
    game.Run(0.2);
    EXPECT_FALSE(isHeard("variduv_38")) << "she has done it";
    heard.clear();
    listen(30);
    // The second step has no line of its own, and the first one's must not come back.
    EXPECT_TRUE(heard.empty());
}

TEST_F(Tutorial, AChildWhoTapsElsewhereAllTheTimeIsToldMoreAndMoreRarely) {
    const Engine::StartedSounds sounds;
    Lesson& lesson = NewLesson();
    lesson.steps = {Lesson::CreateClickStep(At("Near"), 0, true)};
    lesson.steps[0].Line = "variduv_38";
    lesson.Init();
    // Taps on an empty place every 0.7 s and returns how often the line began in that time.
    // Without a limit these taps would make it a constant nagging.
    const auto timesIn = [&](double seconds) {
        const int before = sounds.Count("VOICE variduv_38");
        for (const double end = game.Played() + seconds; game.Played() < end; game.Run(0.7))
            game.Tap(Vec2(100, 100));
        return sounds.Count("VOICE variduv_38") - before;
    };
    // The two calls run one after the other, so later covers the five minutes after the first one.
    // About as many lines in five times the time means that they have become much rarer.
    const int times = timesIn(60), later = timesIn(300);
    EXPECT_TRUE(times >= 4 && times <= 8) << times;
    EXPECT_TRUE(later >= 4 && later <= 7) << later;
}

TEST_F(Tutorial, AChildWhoIsBusyWithWhatSheMayDoIsToldOnce) {
    for (const bool isDark : {true, false}) {
        Lesson& lesson = NewLesson();
        lesson.steps = {Lesson::CreateClickStep(At("Near"), 0, isDark)};
        lesson.steps[0].Line = "variduv_38";
        lesson.Init();
        const auto isHeard = [] { return KOZ::AudioController::IsSoundPlaying("variduv_38"); };
        ASSERT_TRUE(game.RunUntil(isHeard, 2));
        // The first telling has to be over, or its rest would be taken for a second one.
        ASSERT_TRUE(game.RunUntil([&] { return !isHeard(); }, 5));
        bool isToldAgain = false;
        for (int tap = 0; tap < 5; ++tap) {
            game.Tap(Vec2(100, 100));
            // The search runs after each tap even if the line was already heard, so the child is
            // busy for up to 15 s in both cases.
            isToldAgain |= game.RunUntil(isHeard, 3);
        }
        EXPECT_EQ(isToldAgain, isDark) << "only there she seeks what is wanted";
        // Now nobody touches anything, and then the line has to return in a bright step as well.
        EXPECT_TRUE(game.RunUntil(isHeard, 25)) << "she does nothing any more";
        lesson.Stop();
        game.Run(0.5);
    }
}

TEST_F(Tutorial, AnEmptyRoomIsRarelyToldWhatToDoAndWhoComesBackIsSoon) {
    for (const bool isDark : {true, false}) {
        Lesson& lesson = NewLesson();
        lesson.steps = {Lesson::CreateClickStep(At("Near"), 0, isDark)};
        lesson.steps[0].Line = "variduv_38";
        const Engine::StartedSounds sounds;
        const auto told = [&] { return sounds.Count("VOICE variduv_38"); };
        lesson.Init();
        // An hour at 10 frames per second is 36,000 frames instead of 216,000. The touches below
        // get the usual 60 again.
        game.framesPerSecond = 10;
        game.Run(3600);
        EXPECT_TRUE(told() >= 6 && told() <= 12) << told();

        game.framesPerSecond = 60;
        // The second round shows that coming back soon is answered again, and not just the first
        // time after the long silence.
        for (int tap = 0; tap < 2; ++tap) {
            game.Run(5); // the last time is over
            const int before = told();
            game.Tap(Vec2(100, 100));
            // A tap must end the long pauses of the empty room. In the dark the child is told
            // within 15 s; in a bright step, where she may be playing, up to 61 s are allowed.
            EXPECT_TRUE(game.RunUntil([&] { return told() > before; }, isDark ? 15 : 61)) << isDark << tap;
        }
        lesson.Stop();
    }
}

TEST_F(Tutorial, ATouchThatLeadsNowhereInTheDarkMakesTheWantedThingHop) {
    Lesson& lesson = NewLesson();
    // Both steps want the same button, so the only difference between the rounds is the dark.
    lesson.steps = {Lesson::CreateClickStep(At("Near"), 0, true), Lesson::CreateClickStep(At("Near"), 0)};
    lesson.Init();
    for (const bool isDark : {true, false}) {
        game.Run(1);
        // The animation that is running now is kept to see whether the tap on the wrong button
        // starts another. It should in the dark only.
        const auto move = lesson.GetFinger()->skeleton->GetAnimations().Current(0);
        game.Tap("Far");
        EXPECT_EQ(lesson.GetFinger()->skeleton->GetAnimations().Current(0) != move, isDark);
        const auto hops = [&] { return At("Near")->Scale().x > 1.05f; };
        EXPECT_EQ(game.RunUntil(hops, 0.5), isDark);
        game.Run(1);
        // The size has to return to exactly 1, or repeated hops would leave the button bigger.
        EXPECT_EQ(At("Near")->Scale().x, 1);
        lesson.NextStep();
    }
}

TEST_F(Tutorial, StepsMayComeAndGoWhileItRuns) {
    Lesson& lesson = NewLesson();
    lesson.steps.resize(1);
    // Growing from 1 to 40 steps moves the vector's contents while the first step's own Finish is
    // running. The lesson therefore must not use a reference to a step across this call.
    lesson.steps[0].Finish = {&lesson, [&] { lesson.steps.resize(40, Lesson::CreateClickStep(At("B"), 0)); }};
    lesson.Init();
    lesson.NextStep();
    game.Run(0.2);
    EXPECT_EQ(HandOf(lesson), Vec3(4, 0));

    // The current step no longer exists, and Stop still has to hide the hand without reaching for
    // it.
    lesson.steps.clear();
    lesson.Stop();
    EXPECT_FALSE(IsSeen(lesson));
    lesson.Init();
    EXPECT_TRUE(lesson.IsTutorialActive()) << "without steps it waits";
    // Without steps the first call already completes the lesson.
    lesson.NextStep();
    EXPECT_TRUE(lesson.IsComplete());
}

TEST_F(Tutorial, StepsFromElsewhereKeepTheirCalls) {
    int raised = 0;
    // Late raises its action 1 s after Init unless Clear comes first, so the counter tells whether
    // both calls of the step arrived.
    game.Get<ActionByTime>("Late").action.Add(&links, [&] { ++raised; });
    Lesson& lesson = NewLesson();
    lesson.steps = game.Get<TutorialSteps>("Bound").steps;
    lesson.Init();
    game.Run(1.2);
    EXPECT_EQ(raised, 1);

    // The step starts again and with it the second that Late waits. After half of it the step
    // ends, and its OnFinish must cancel the action, so the counter stays at 1.
    lesson.ResetTutorial();
    game.Run(0.5);
    lesson.NextStep(true); // its end takes the late call back
    game.Run(2);
    EXPECT_EQ(raised, 1);
    // The only step is over, yet after a call with true the lesson doesn't count as complete.
    EXPECT_FALSE(lesson.IsComplete());
}

TEST_F(Tutorial, OnlyTheHoleOfTheFadeCanBeTouched) {
    std::vector<std::string> clicked;
    for (const char* name : {"Near", "Far"})
        game.Get<Engine::Button>(name).onClick.Add(&links, [&, name] { clicked.emplace_back(name); });
    // Waits until the fade has settled, taps both buttons and returns those that were reached,
    // leaving the list empty for the next call.
    auto tapBoth = [&] {
        game.Run(0.5);
        game.Tap("Near");
        game.Tap("Far");
        return std::exchange(clicked, {});
    };
    FadeTutorial& fade = game.Get<FadeTutorial>("Fade");
    EXPECT_THAT(tapBoth(), ElementsAre("Near", "Far"));
    fade.Show(At("Far")->Position());
    EXPECT_THAT(tapBoth(), ElementsAre("Far"));
    // Given the transform instead of a position, the hole has to follow the button when it moves
    // down by 3.
    fade.Show(At("Near"));
    At("Near")->Move({0, -3});
    EXPECT_THAT(tapBoth(), ElementsAre("Near"));
    fade.Hide();
    EXPECT_THAT(tapBoth(), ElementsAre("Near", "Far"));
}

TEST_F(Tutorial, TheFadeBeginsAnewEachTime) {
    FadeTutorial& fade = game.Get<FadeTutorial>("Fade");
    // A reference, so that the checks below read the colour as it is at that moment.
    const Color& dark = game.Get<Engine::Graphic>("Hole").color;
    fade.Show();
    game.Run(0.3);
    EXPECT_GT(dark.a, 0.35f);
    fade.Hide();
    game.Run(0.05);
    // Hiding works at once, while showing takes time.
    EXPECT_EQ(dark.a, 0);
    fade.Show();
    game.Run(0.05);
    // The darkness starts from nothing again and doesn't continue from the 0.35 it had passed
    // before.
    EXPECT_LT(dark.a, 0.2f);
}

TEST_F(Tutorial, EachButtonGetsAHandUntilAllAreCleared) {
    Ref<InputTutorial> hints = Object::New<InputTutorial>("Hints");
    // Given a second transform, the hand is found below the button and upside down. The other
    // button gets a hand from a call without it.
    hints->ActivateNewTutorial(At("Near"), At("Near"));
    hints->ActivateNewTutorial(At("Far"));
    game.Run(5);
    const Ref<Finger> near = game["Near"].GetBelow<Finger>();
    ASSERT_TRUE(near);
    EXPECT_NEAR(std::abs(near->transform->Angles().z), 180, 0.1);
    EXPECT_EQ(near->sortingGroup->Order(), 1);

    const auto hands = World::FindAll<Finger>();
    ASSERT_EQ(hands.size(), 2u);
    // The comparison is used as the index: if the first hand is the near one it gives 1, otherwise
    // 0, and so the other hand in both cases.
    const Ref<Finger> far = hands[hands[0] == near];
    At("Far")->Move({3, 1}); // as when the window changes
    game.Run(0.1);
    // The hand of the far button has to follow it too.
    EXPECT_LT(Distance(far->transform->Position(), At("Far")->Position()), 1e-3f);
    hints->ClearAll();
    game.Run(2);
    EXPECT_FALSE(near->IsShown());
    EXPECT_FALSE(World::Find<Finger>());
}

TEST_F(Tutorial, AClickImageTakesOneTapAtEachPoint) {
    int taps = 0;
    ClickImage& target = game.Get<ClickImage>("Target");
    target.OnComplete.Add(&links, [&] { ++taps; });
    game.Tap("Target");
    // The first tap has used up this point, so the second must not count until the image gets
    // another place.
    game.Tap("Target");
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(game.Get<Engine::Graphic>("Target").color.a, 0);

    // With true the image travels, which takes about 1 s: the tap at 0.9 s is lost and the one at
    // 1.1 s counts.
    target.SetPosition(At("Target")->Position() + Vec3(5, 0), true);
    game.Run(0.9);
    game.Tap("Target");
    EXPECT_EQ(taps, 1) << "it is still on its way";
    game.Run(0.2);
    game.Tap("Target");
    EXPECT_EQ(taps, 2);
}

TEST_F(Tutorial, AClickImagePulsesAndFadesItsBackground) {
    ClickImage& target = game.Get<ClickImage>("Target");
    const auto width = [&] { return target.Get<Engine::Rectangle>()->Area().width; };
    // The image shrinks for one second and grows for the next, so its width of 100 is about 80
    // after 1 s and 100 again after 2 s.
    target.ScaleSettings(1, true);
    target.FadeImage(0.25f, 0.5f);
    game.Run(1);
    EXPECT_NEAR(width(), 80, 1);
    // The alpha falls on the button Far, which the scene names as the background, and has reached
    // its goal after half of the second.
    EXPECT_EQ(game.Get<Engine::Graphic>("Far").color.a, 0.25f);
    game.Run(1);
    EXPECT_NEAR(width(), 100, 1);
}

TEST_F(Tutorial, LessonsMayShareOneHand) {
    const Ref<Finger> hand = KOZ_Tutorials::FingerManager::GetAvaliableFinger();
    for (const char* point : {"A", "B"}) {
        const Ref<TutorialBase> lesson = Object::New<TutorialBase>("Sharing");
        lesson->key = point;
        lesson->steps = {TutorialBase::CreateClickStep(At(point), 0)};
        // Set before Init, so that the lesson shows this hand.
        lesson->SetFinger(hand);
        lesson->Init();
        game.Run(0.2);
        EXPECT_TRUE(hand->IsShown());
        EXPECT_EQ(hand->transform->Position(), At(point)->Position());
        // This completes the lesson with its single step. It must hide the hand but leave it
        // usable, because the next round gives the same one to another lesson.
        lesson->NextStep();
        EXPECT_FALSE(hand->IsShown());
    }
}

// ---- for a child who does nothing ----

TEST_F(Tutorial, WhoDoesNothingIsShownAndToldWhatToDoUntilSheTouches) {
    auto& hint = game.Get<IdleHint>("Waiting");
    hint.SetEnabled(true);
    const auto hand = [] { return World::Find<Finger>(); };
    const auto isSaid = [] { return KOZ::AudioController::IsSoundPlaying("variduv_38"); };
    game.Press(Engine::Spot(30, 300), 2); // a thumb that holds the tablet
    // The patience is 4 s: nothing at 3.9 s, hand and line at 4.1 s. The thumb that stays on the
    // screen must not hold the hint back.
    game.Run(3.9);
    EXPECT_FALSE(hand() || isSaid());
    game.Run(0.2);
    ASSERT_TRUE(hand() && isSaid());
    At("A")->SetPosition({-3, 1});
    game.Run(2.5);
    EXPECT_EQ(hand()->transform->Position(), Vec3(-3, 1)) << "it stays on a target that moves";

    // One touch anywhere takes the hand away at once and starts the patience anew.
    game.Tap(Engine::Spot(640, 20));
    EXPECT_FALSE(hand());
    game.Run(4.1);
    EXPECT_TRUE(hand());
    EXPECT_FALSE(isSaid()) << "a hand doesn't nag, the same words do";
    EXPECT_TRUE(game.RunUntil(isSaid, 4));

    Ref<Transform> wanted = At("B");
    // From now on the hint asks this function for its target. It holds wanted by reference and
    // gives two points, so the hand drags instead of tapping.
    hint.Choose = [&] { return IdleHint::Move{wanted, At("C")}; };
    game.Run(1.8);
    EXPECT_GT(hand()->transform->Position().y, 0.5f) << "a way from B to C";
    At("B")->SetPosition({-5, -3});
    game.Run(0.1);
    EXPECT_LT(Distance(hand()->transform->Position(), Vec3(-5, -3)), 0.5f) << "it comes after B, too";
    // The hand goes within a frame when its target is inactive and is back as soon as the target
    // is, without another wait.
    wanted->object->SetActive(false);
    game.Frame();
    EXPECT_FALSE(hand()) << "what is out of sight can't be touched";
    wanted->object->SetActive(true);
    game.Frame();
    EXPECT_TRUE(hand());
    hint.SetEnabled(false);
    EXPECT_FALSE(hand());
}

TEST_F(Tutorial, WhoPlaysWithKeysNeedsNoHandButWhoPressesThemInVainDoes) {
    for (const bool hasKeys : {true, false}) {
        auto& hint = game.Get<IdleHint>(hasKeys ? "WithKeys" : "Waiting");
        hint.SetEnabled(true);
        // The key is held for 6 s, longer than the patience of 4 s.
        Engine::Keys::Press('d');
        game.Run(6);
        // With hasKeys the key counts as playing and no point is shown; without it the key is
        // pressed in vain and the hint comes. So the two must differ.
        EXPECT_NE(bool(hint.Shown().point), hasKeys);
        Engine::Keys::Release('d');
        game.Run(4.2);
        EXPECT_TRUE(hint.Shown().point);
        // Switched off, so that it doesn't show beside the hint of the next round.
        hint.SetEnabled(false);
    }
}

TEST_F(Tutorial, WhoHasJustHeardTheLineFromTheGameSeesTheHandBeforeSheHearsItAgain) {
    const Engine::StartedSounds sounds;
    KOZ::AudioController::PlayVoice("variduv_38");
    game.Get<IdleHint>("Waiting").SetEnabled(true);
    ASSERT_TRUE(game.RunUntil([] { return bool(World::Find<Finger>()); }, 4.1));
    double said = 0, pause = 6;
    // The game itself has spoken the line once, which is counted too, so the hint's first telling
    // is number 2.
    for (int times = 2; times < 5; ++times) {
        ASSERT_TRUE(game.RunUntil([&] { return sounds.Count("VOICE variduv_38") == times; }));
        // The first repeat has to wait for more than 6 s, and each later pause must be longer than
        // the one before.
        EXPECT_GT(game.Played() - said, pause);
        pause = game.Played() - said;
        said = game.Played();
    }
}

TEST_F(Tutorial, WhoFollowsTheHandAgainAndAgainHasItBackSoon) {
    const auto hand = [] { return bool(World::Find<Finger>()); };
    // Slightly beside A, but near enough to count as following the hand.
    const Vec2 there = game.InView("/A").screen + Vec2(40, -20), elsewhere{640, 600};
    game.Get<IdleHint>("Following").SetEnabled(true);
    ASSERT_TRUE(game.RunUntil(hand, 5));
    // One followed hint may be chance, so the hand still takes 4 s; from the second in a row it is
    // back after followerPatience, 1 s. A touch elsewhere breaks the row, and it takes two again.
    const struct {
        Vec2 touch;
        float pause; ///< s until the hand is back
    } touches[] = {{there, 4}, {there, 1}, {there, 1}, {elsewhere, 4}, {there, 4}, {there, 1}};
    for (int i = 0; const auto& [touch, pause] : touches) {
        SCOPED_TRACE(i++);
        // If both taps counted, the first row of the table would already bring the short pause.
        for (int tap = 0; tap < 2; ++tap) game.Tap(touch); // one wish
        // Together with the next run this pins the return of the hand to within 0.2 s of the
        // expected pause.
        game.Run(pause - 0.2f);
        EXPECT_FALSE(hand());
        game.Run(0.4f);
        ASSERT_TRUE(hand());
    }
}

TEST_F(Tutorial, WhoPlaysAPuzzleByHerselfHasTimeToThink) {
    const auto hand = [] { return bool(World::Find<Finger>()); };
    auto& hint = game.Get<IdleHint>("Following");
    hint.SetEnabled(true);
    // Returns how many seconds pass until a hand is there, which is 0 if one is shown already.
    const auto untilHand = [&] {
        const double from = game.Played();
        EXPECT_TRUE(game.RunUntil(hand, 20));
        return game.Played() - from;
    };
    // Touches that do something show that she plays by herself and give her 15 s. Following the
    // hand, tapping on nothing or trying in vain shows that she needs help, and the usual patience
    // of 4 s holds again.
    const struct {
        const char* what;
        std::function<void()> then;
        float pause; ///< s until the hand is there
    } cases[] = {
        {"she plays on, and passes what it showed at last", [&] { game.Tap("Toy"); }, 15},
        {"she presses a button", [&] { game.Tap("Far"); }, 15},
        {"she follows it", [&] { untilHand(), game.Tap(game.InView("/A").screen); }, 4},
        {"she taps on nothing", [&] { game.Tap(Vec2(640, 100)); }, 4},
        {"she tries in vain", [&] { hint.CountVainTry(); }, 4},
        {"she taps on nothing, with a thumb on a thing",
         [&] {
             // The finger stays on the toy during eight taps on nothing, about 4 s. A resting
             // thumb must not pass for playing.
             Engine::Fingers::Press(7, game.InView("Toy").screen);
             game.Run(1);
             for (int touches = 0; touches < 8; ++touches) game.Tap(Vec2(640, 100)), game.Run(0.5);
         },
         4},
    };
    for (const auto& [what, then, pause] : cases) {
        SCOPED_TRACE(what);
        // Six touches of the toy, one second apart, first make her count as playing by herself, so
        // that each case starts from the long pause.
        for (int touches = 0; touches < 6; ++touches) {
            game.Tap("Toy");
            game.Run(1);
        }
        then();
        EXPECT_NEAR(untilHand(), pause, 1.1);
    }
}

TEST_F(Tutorial, AHintThatInsistsWaitsForAnotherThatDoesAndForALesson) {
    auto &first = game.Get<IdleHint>("Waiting"), &second = game.Get<IdleHint>("Following");
    // In the first round only one hint is on. In the second both insist, and the one that came
    // first keeps its place.
    for (IdleHint* hint : {&first, &second}) {
        hint->SetEnabled(true);
        hint->Insist(true);
        // Far less than the patience of 4 s: a hint that insists doesn't wait for it.
        game.Run(0.2);
        EXPECT_TRUE(first.Shown().point);
        EXPECT_FALSE(second.Shown().point);
    }
    // The second hint still insists, so it takes over as soon as the first gives way.
    first.Insist(false);
    game.Run(0.2);
    EXPECT_FALSE(first.Shown().point);
    EXPECT_TRUE(second.Shown().point);
    // A lesson comes before hints, even one that insists.
    NewLesson().Init();
    game.Run(1);
    EXPECT_FALSE(second.Shown().point);
}

TEST_F(Tutorial, TwoLinesThatTakeTurnsBothComeMoreAndMoreRarely) {
    auto& hint = game.Get<IdleHint>("Waiting");
    hint.Choose = [this] {
        // The line changes every two seconds: seconds 0 and 1 of four give the first, 2 and 3 the
        // second. The pauses must be kept for each line, or every change would make the other one
        // new again.
        return IdleHint::Move{At("A"), {}, int(Time::Now()) % 4 < 2 ? "variduv_36" : "variduv_38"};
    };
    for (int round = 0; round < 2; ++round) { // once it was off, both are new again
        // Made anew in each round, so the counts begin at zero. Three of each line in both rounds
        // show that switching the hint off clears its pauses.
        const Engine::StartedSounds sounds;
        hint.SetEnabled(true);
        game.Run(60);
        for (const char* line : {"VOICE variduv_36", "VOICE variduv_38"}) EXPECT_EQ(sounds.Count(line), 3);
        hint.SetEnabled(false);
    }
}
