#include "Play.h"
#include "metagame/finger_hints/FingerManager.h"
#include "metagame/finger_hints/FingerTutorial.h"
#include "metagame/finger_hints/FingerUtils.h"

using namespace KOZ_Tutorials;

namespace {

struct FingerHints : testing::Test {
    Engine::Play game{R"({ "Ball": { "at": [2, 1], "scale": 3, "turn": 40 } })"};
    Ref<Transform> ball = game["Ball"].transform;
    std::optional<FingerTutorial> hint;
    Connections links;
    int completed = 0;

    ~FingerHints() override { EXPECT_EQ(Log::Counted().errors, 0); }

    template <class... Gesture> FingerTutorial& Make(Gesture... gestures) {
        return hint.emplace(gestures...).OnComplete(Counting(completed));
    }
    Callback<> Counting(int& count) {
        return {&links, [&count] { ++count; }};
    }
    Finger& Hand() { return *hint->GetFinger(); }
    Vec3 Where() { return Hand().transform->Position(); }
    std::string Playing() { return Hand().skeleton->Playing(); }
};

} // namespace

TEST_F(FingerHints, TheHandKnowsEveryMove) {
    const Ref<Finger> finger = FingerManager::GetAvaliableFinger();
    for (const auto& [name, number] : Engine::EnumNamesOf<FingerAnimations>().names)
        EXPECT_EQ(bool(finger->skeleton->GetRig().FindAnimation(name)), name != "None") << name;
}

TEST_F(FingerHints, TheHandIsWholeInViewWhereverItPoints) {
    const Ref<Engine::Camera> camera = Object::New<Engine::Camera>("Camera");
    const Rect view = camera->View();
    const Vec2 corner = view.Max() - Vec2(1, 1); // where the outermost buttons are
    for (const Vec2 at :
         {Vec2(), Vec2(corner.x, 0), Vec2(0, -corner.y), Vec2(corner.x, -corner.y), -corner}) {
        SCOPED_TRACE(Text(at.x, ", ", at.y));
        Make(Tap(at)).Play();
        game.Run(0.2); // raised, before its rings spread
        Engine::WorldSkeleton& hand = *Hand().skeleton;
        const Rect drawn = Engine::BoundsOf(hand.PosedBounds(), hand.ToWorld());
        const Vec2 soft{0.3f, 0.3f}; // the shadow fades out
        EXPECT_TRUE(view.Contains(drawn.Min() + soft)) << drawn.Min().x << ", " << drawn.Min().y;
        EXPECT_TRUE(view.Contains(drawn.Max() - soft)) << drawn.Max().x << ", " << drawn.Max().y;
    }
}

TEST_F(FingerHints, EachGesturePlaysItsMoveForItsLength) {
    struct Case {
        std::shared_ptr<ITutorialPrimitive> gesture;
        const char* move;
        Vec3 end{2, 1};
    };
    auto of = []<class T>(T gesture) { return std::make_shared<T>(gesture); };
    const Case cases[] = {
        {of(Tap(ball)), "Tap"},
        {of(Tap(ball, true)), "Tap_Scaling"},
        {of(DoubleTap(ball)), "Double_Tap"},
        {of(Zoom(ball, ZoomType::Out)), "Zoom_Out"},
        {of(Twist(ball, RotationType::CounterClockWise)), "Twist_CounterClockWise"},
        {of(Circle(ball)), "Circle_ClockWise"},
        {of(Point(ball, Directions::Down)), "Point_Down"},
        {of(Shake(ball)), "Shake"},
        {of(Wipe(ball)), "Wipe"},
        {of(Swipe(ball, Directions::Left)), "Swipe_Left"},
        {of(Swipe(ball, Vec3(2, 5))), "Swipe_Up_Stationary", {2, 5}},
        {of(Swipe(ball, Vec3(3, -5))), "Swipe_Down_Stationary", {3, -5}},
        {of(Swipe(ball, Vec3(0, -1))), "Swipe_Left_Stationary", {0, -1}},
        {of(Swipe(ball, Vec3(4, 3))), "Swipe_Right_Stationary", {4, 3}},
        {of(Drag(ball, Vec3(6, 6), 0.8f)), "Tap_Down_Idle", {6, 6}},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.move);
        hint.emplace(FingerTutorial::Chain{one.gesture}).Play();
        game.Run(FingerUtils::GetAnimLength(Hand().skeleton->data, one.move) - 0.05);
        EXPECT_TRUE(Hand().IsShown());
        EXPECT_EQ(Playing(), one.move);
        game.Run(0.1);
        EXPECT_TRUE(Hand().IsAvaliable());
        EXPECT_FALSE(Hand().IsShown());
        EXPECT_LT(Distance(Where(), one.end), 0.01f);
    }
}

TEST_F(FingerHints, AReturnedHandIsLentAgainLikeNew) {
    Make(Twist(ball, RotationType::ClockWise).SetParent(ball)).Play();
    FingerTutorial second{Tap(ball)};
    EXPECT_NE(second.GetFinger(), hint->GetFinger());
    EXPECT_EQ(Hand().object->Parent(), ball->object);
    Hand().SetEulerAngle({0, 0, 180});
    Hand().SetScale(3);
    hint->Pause();
    hint->Stop();

    FingerTutorial third{Tap(ball).SetLoops(-1)};
    ASSERT_EQ(third.GetFinger(), hint->GetFinger());
    EXPECT_FALSE(Hand().object->Parent());
    EXPECT_NEAR(Hand().transform->Angles().z, 0, 0.01);
    EXPECT_EQ(Hand().transform->Scale(), second.GetFinger()->transform->Scale());
    EXPECT_EQ(Hand().skeleton->GetAnimations().timeScale, 1);

    third.Play();
    game.Run(0.1);
    hint->Stop();
    hint->Hide();
    EXPECT_TRUE(third.GetFinger()->IsShown()) << "its earlier owner has no say any more";
    hint->Play();
    EXPECT_NE(third.GetFinger(), hint->GetFinger());
}

TEST_F(FingerHints, HandsEndWithTheirScene) {
    Make(Tap(ball).SetLoops(-1)).Play();
    FingerManager::GetAvaliableFinger()->Release();
    Engine::Scene::FromText("Next", "{}", Engine::Scene::Mode::Replace, "the next scene");
    game.Run(0.1);
    EXPECT_FALSE(hint->GetFinger());
    hint->Stop();
    EXPECT_TRUE(FingerManager::GetAvaliableFinger());
}

TEST_F(FingerHints, AChainIsPlayedOnceForEachPass) {
    for (auto [loops, passes] : {std::pair{0, 1}, {1, 1}, {3, 3}}) {
        int taps = completed = 0;
        Make(Tap(ball).OnStart(Counting(taps)), DragNDrop(ball, Vec3(), 1)).SetLoops(loops).Play();
        game.Run(15);
        EXPECT_EQ(taps, passes);
        EXPECT_EQ(completed, 1);
    }
    EXPECT_THROW(FingerTutorial{FingerTutorial::Chain()}, std::out_of_range);
}

TEST_F(FingerHints, NextStepGoesOnByOneGesture) {
    Make(DragNDrop(ball, Vec3(), 1).SetLoops(2), Shake(ball).SetLoops(-1), Wipe(ball).SetLoops(-1)).Play();
    for (const char* move : {"Shake", "Wipe"}) {
        hint->NextStep();
        game.Run(5);
        EXPECT_EQ(Playing(), move);
    }
    hint->NextStep();
    hint->NextStep();
    EXPECT_EQ(completed, 1);
}

TEST_F(FingerHints, ADragAndDropPressesCarriesAndLifts) {
    Make(DragNDrop(ball, Vec3(8, 1), 2).SetDelay(1).SetLoops(-1)).Play();
    game.Run(0.95);
    EXPECT_FALSE(Hand().IsShown());
    for (int round = 0; round < 2; ++round) {
        game.Run(0.1);
        EXPECT_EQ(Playing(), "Tap_Down");
        EXPECT_EQ(Where(), Vec3(2, 1));
        game.Run(FingerUtils::TAP_DOWN_ANIM_LENGTH + 0.95);
        EXPECT_EQ(Playing(), "Tap_Down_Idle");
        EXPECT_NEAR(Where().x, 5, 0.1);
        game.Run(1 + FingerUtils::TAP_UP_ANIM_LENGTH - 0.05);
        EXPECT_EQ(Playing(), "Tap_Up");
    }
}

TEST_F(FingerHints, AStoppedDragAndDropStartsNoFurtherPass) {
    for (auto end : {&FingerTutorial::Stop, &FingerTutorial::Hide}) {
        int dropped = 0;
        Make(DragNDrop(ball, Vec3(), 1).SetLoops(2).OnComplete(Counting(dropped))).SetLoops(3).Play();
        game.Run(0.5);
        ((*hint).*end)();
        game.Run(0.5);
        EXPECT_FALSE(Hand().IsShown());
        game.Run(20);
        EXPECT_EQ(dropped, 1);
        EXPECT_EQ(completed, 0);
    }
}

TEST_F(FingerHints, AHintMayBeReplacedByItsOwnCalls) {
    const Callback<> replace(&links, [&] { hint.emplace(Shake(ball).SetLoops(-1)).Play(); });
    Make(DragNDrop(ball, Vec3(), 1)).OnComplete(replace).Play();
    game.Run(3);
    EXPECT_EQ(Playing(), "Shake");
    Make(DragNDrop(ball, Vec3(), 1).OnComplete(replace)).Play();
    hint->Stop();
    game.Run(3);
    EXPECT_TRUE(Hand().IsShown());
    EXPECT_EQ(completed, 1);
}

TEST_F(FingerHints, AHiddenHintKeepsWatchAndShowsFromTheStart) {
    int updates = 0;
    Make(Drag(ball, Vec3(8, 1), 2)).OnUpdate(Counting(updates)).Show();
    game.Run(0.5);
    EXPECT_FALSE(Hand().IsShown()) << "it has never played";
    hint->Play();
    game.Run(1);
    hint->Hide();
    hint->Hide();
    updates = 0;
    game.Run(3);
    EXPECT_EQ(updates, 180);
    EXPECT_FALSE(Hand().IsAvaliable());
    hint->Show();
    EXPECT_TRUE(Hand().IsShown());
    EXPECT_EQ(Where(), Vec3(2, 1));
}

TEST_F(FingerHints, APauseHoldsSwipesAndDropsButNotTaps) {
    auto endsWhilePaused = [&](auto gesture) {
        Make(gesture).Play();
        game.Run(0.2);
        hint->Pause();
        EXPECT_EQ(Hand().skeleton->GetAnimations().timeScale, 0);
        game.Run(5);
        return Hand().IsAvaliable();
    };
    EXPECT_TRUE(endsWhilePaused(Tap(ball)));
    EXPECT_FALSE(endsWhilePaused(Swipe(ball, Directions::Up)));
    EXPECT_FALSE(endsWhilePaused(DragNDrop(ball, Vec3(), 1)));
}

TEST_F(FingerHints, SomeGesturesFollowTheirTarget) {
    auto follows = [&](auto gesture) {
        Make(gesture.SetParent(ball)).Play();
        ball->Move({1, 1});
        game.Run(0.1);
        return Distance(Where(), ball->Position()) < 0.01f;
    };
    EXPECT_TRUE(follows(Tap(ball)));
    EXPECT_TRUE(follows(Zoom(ball, ZoomType::In)));
    EXPECT_FALSE(follows(Circle(ball)));
}

TEST_F(FingerHints, ATargetThatIsGoneCostsItsHintAlone) {
    EXPECT_THROW(Tap(Ref<Transform>()), std::exception);
}

TEST_F(FingerHints, ASwipeTurnsTheHandBackAndAPointDoesNot) {
    Make(Swipe(ball, Directions::Up, 30), Point(ball, Directions::Up, 50)).Play();
    EXPECT_NEAR(Hand().transform->Angles().z, 30, 0.01);
    hint->Hide();
    EXPECT_NEAR(Hand().transform->Angles().z, 0, 0.01);
    hint->NextStep();
    hint->Hide();
    EXPECT_NEAR(Hand().transform->Angles().z, 50, 0.01);
}

TEST_F(FingerHints, ADragTellsOfItsPointsAndRoundsAndComesBack) {
    int points = 0, rounds = 0;
    Make(Drag(std::vector<Vec3>{{0, 0}, {4, 0}, {4, 4}}, 2)
             .SetLoops(2, LoopType::Yoyo)
             .OnWayPointChange(Counting(points))
             .OnStepComplete(Counting(rounds)))
        .Play();
    game.Run(1.5);
    EXPECT_LT(Distance(Where(), Vec3(4, 2)), 0.15f);
    EXPECT_GT(points, 0);
    EXPECT_EQ(rounds, 0);
    game.Run(2);
    EXPECT_LT(Distance(Where(), Vec3(2, 0)), 0.15f);
    game.Run(0.6);
    EXPECT_EQ(rounds, 2);
    EXPECT_EQ(completed, 1);
}

TEST_F(FingerHints, ADurationMayBeASpeed) {
    const double press = FingerUtils::TAP_DOWN_ANIM_LENGTH;
    Make(Drag(Vec3(), Vec3(12, 0), 4).SetSpeedBase(true)).Play();
    game.Run(1);
    EXPECT_NEAR(Where().x, 4, 0.15);
    Make(DragNDrop(Vec3(), Vec3(12, 0), 4).SetSpeedBase(true)).Play();
    game.Run(press + 1);
    EXPECT_NEAR(Where().x, 4, 0.15);
}

TEST_F(FingerHints, OnlyGesturesInRealTimeGoOnWhileTheGameStands) {
    Time::SetScale(0);
    for (const bool isReal : {false, true}) {
        Make(Tap(ball).SetUpdate(isReal)).Play();
        game.Run(2);
        EXPECT_EQ(completed, int(isReal));
    }
    Time::SetScale(1);
}

TEST_F(FingerHints, APausedDropSaysSoAndThePoolCanStopIt) {
    int pauses = 0;
    Make(DragNDrop(ball, Vec3(), 2).SetLoops(-1).OnPause(Counting(pauses))).Play();
    FingerManager::Add(*hint);
    game.Run(1);
    hint->Pause();
    game.Run(1);
    EXPECT_EQ(pauses, 1);
    FingerManager::KillAll();
    EXPECT_TRUE(Hand().IsAvaliable());
    EXPECT_EQ(completed, 0);
}
