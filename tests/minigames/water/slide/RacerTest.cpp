#include <gtest/gtest.h>

#include <set>

#include "Lane.h"
#include "engine/physics/Physics.h"
#include "minigames/water/slide/input/EnemyInputSystem.h"
#include "minigames/water/slide/movement/Speed.h"
#include "minigames/water/slide/view/FxSoundPlayer.h"

namespace Game::WaterSlide {

TEST(SlideRacer, SteersOnlyAcrossTheSlide) {
    const struct {
        Vec2 slide, stick, velocity;
    } cases[]{{{1, 0}, {1, -1}, {5, -3.6f}},
              {{0, -1}, {-1, 1}, {-3.6f, -5}},
              {{0.6f, 0.8f}, {1, 0}, {5.88f, 4}},
              {{0, 0}, {1, 1}, {0, 0}}};
    Lane lane;
    for (const auto& [slide, stick, velocity] : cases) {
        lane.Her<MovementDirectionSetter>().SetMovementDirectionCalculation(
            std::make_shared<ConstantMovementDirectionCalculation>(slide));
        lane.playerInput.direction = stick;
        lane.Run(1.5);
        EXPECT_LT(Distance(lane.Velocity(), velocity), 0.01f) << slide.x << ", " << slide.y;
    }
}

TEST(SlideRacer, JoinsACurveWhereSheIsAndStopsAtItsEnd) {
    Lane lane(
        R"("Curve": { "at": [4, 0], "BoxCollider": { "size": [1, 4], "trigger": true }, "Path": { "cubicBezierSpline": "." },
        "CubicBezierSpline": { "controlPoints": [[-6, -30], [-6, -10], [-6, 0], [0, 0], [6, 0], [10, 4], [10, 10]] },
        "PathSetMovementDirectionCalculation": { "path": "." } })");
    lane.Run(8);
    EXPECT_LT(Distance(lane.At("Player"), Vec2(14, 10)), 2);
    EXPECT_EQ(lane.Velocity(), Vec2());
}

TEST(SlideRacer, TheLaterSpeedZoneLastsItsWholeTime) {
    Lane lane(
        R"("Fast": { "template": "WaterSlide/Things/Boost", "at": [4, 0] }, "Slow": { "template": "WaterSlide/Things/Lilies", "at": [12, 0] })");
    const float& speed = lane.Her<MovementMultiplierModifier>().targetMultiplier;
    ASSERT_TRUE(lane.RunUntil([&] { return lane.IsIn<SpeedUpState>(); }));
    EXPECT_FLOAT_EQ(speed, 9);
    ASSERT_TRUE(lane.RunUntil([&] { return lane.IsIn<SpeedDownState>(); }, 1.3));
    lane.Run(1.3);
    EXPECT_FLOAT_EQ(speed, 2.5f);
    lane.Run(0.2);
    EXPECT_FLOAT_EQ(speed, 5);
}

TEST(SlideRacer, ShowsOnlyWhatMattersMoreAndThenIdlesAgain) {
    Lane lane;
    auto& moves = lane.Her<AnimationStateMachine>();
    moves.Enter<HitState>();
    moves.Enter<IdleState>();
    EXPECT_TRUE(lane.IsIn<HitState>());
    moves.Enter<WinState>();
    moves.Enter<LoseState>();
    lane.Run(1.5); // the hit's end has passed
    EXPECT_TRUE(lane.IsIn<WinState>());
    lane.Run(1);
    EXPECT_TRUE(lane.IsIn<IdleState>());

    std::set<std::string> idles;
    for (int second = 0; second < 60; ++second) {
        lane.Run(1);
        idles.insert(lane["Player"].GetBelow<Engine::WorldSkeleton>()->Playing());
    }
    EXPECT_EQ(idles, (std::set<std::string>{"water_slide_sit_idle", "water_slide_sit_idle2",
                                            "water_slide_sit_idle3"}));
    EXPECT_EQ(lane.Her<IdleState>().AnimationFor(0.6f), "water_slide_sit_idle2");
}

TEST(SlideJump, ClearsDiamondsAndObstaclesAndIsFaster) {
    Lane lane(
        R"("Diamond": { "template": "WaterSlide/Things/Diamond", "at": [7, 0] }, "Pool": { "template": "WaterSlide/Things/Whirlpool", "at": [7, 0] },
                 "Later": { "template": "WaterSlide/Things/BigDiamond", "at": [15, 0] })");
    lane.RunTo(4);
    lane.playerInput.OnJump.Raise();
    lane.Run(0.5);
    EXPECT_GT(lane.Velocity().x, 6);
    EXPECT_GT(lane.Her<Engine::Collider>().Offset().y, 0.2f);
    lane.Run(2);
    EXPECT_EQ(lane.Her<Collector>().TotalCount(), 5);
    EXPECT_FLOAT_EQ(lane.Velocity().x, 5);
    EXPECT_EQ(lane.Her<Engine::Collider>().Offset(), Vec2());
}

TEST(SlideJump, APaddleOnWhichSheLandsDoesNotShoveHerOffTheSlide) {
    Lane lane(R"("Paddle": { "template": "WaterSlide/Things/FarPaddle", "at": [4, 1] })");
    lane.playerInput.OnJump.Raise();
    EXPECT_TRUE(lane.RunTo(9));
    EXPECT_NEAR(lane.At("Player").y, 0, 0.1f);
}

TEST(SlideJump, SplashesWhereSheLands) {
    Lane lane;
    const auto drops = [&] { return lane["Player"].FindBelow("Landing")->Get<Engine::Particles>()->Count(); };
    lane.playerInput.OnJump.Raise();
    lane.Run(0.5);
    ASSERT_TRUE(lane.Her<Jump>().IsJumping());
    EXPECT_EQ(drops(), 0);
    ASSERT_TRUE(lane.RunUntil([&] { return !lane.Her<Jump>().IsJumping(); }));
    lane.Run(0.1);
    EXPECT_GT(drops(), 20);
}

TEST(SlideJump, TheRacersMeetAgainOnlyWhenBothAreDown) {
    Lane lane;
    const auto doMeet = [] { return Engine::Physics::DoLayersMeet(Layers::Player(), Layers::Enemy()); };
    lane.playerInput.OnJump.Raise();
    lane.Run(0.6);
    lane.rivalInput.OnJump.Raise();
    lane.Run(0.7);
    ASSERT_FALSE(lane.Her<Jump>().IsJumping());
    EXPECT_FALSE(doMeet());
    lane.Run(0.5);
    EXPECT_TRUE(doMeet());
}

TEST(SlideJump, IsRefusedBesideTheRivalAndEndsWithTheRace) {
    Lane lane;
    lane.Get<Transform>("Rival").SetPosition({0, 1});
    lane.playerInput.OnJump.Raise();
    EXPECT_FALSE(lane.Her<Jump>().IsJumping());

    lane.RunTo(4);
    lane.playerInput.OnJump.Raise();
    EXPECT_TRUE(lane.Her<Jump>().IsJumping());
    lane.Her<AnimationStateMachine>().Enter<WinState>();
    EXPECT_FALSE(lane.Her<Jump>().IsJumping());
    lane.playerInput.OnJump.Raise();
    EXPECT_FALSE(lane.Her<Jump>().IsJumping());
}

TEST(SlideInput, KeysAndStickAddUpToOneAtMost) {
    Engine::Play game(R"({ "namespace": "Game.WaterSlide", "Keys": { "KeyboardInputSystem": {} } })");
    Lane::Input stick;
    stick.direction = {1, -1};
    CombinedInputSystem both({&game.Get<KeyboardInputSystem>("Keys"), &stick});
    int jumps = 0;
    both.OnJump.Add(&both, [&] { ++jumps; });

    for (const int key : {Engine::Keys::right, Engine::Keys::up, int(' ')}) Engine::Keys::Press(key);
    game.Run(0.2);
    stick.OnJump.Raise();
    EXPECT_EQ(both.Direction(), Vec2(1, 0));
    EXPECT_EQ(jumps, 2);
}

TEST(SlideRival, SteersAndJumpsOnlyDuringTheRace) {
    struct Referee : Engine::Tracked, IGameStateProvider {
        GameState now = GameState::NotStarted;
        GameState State() const override { return now; }
    } referee;
    Engine::Play game(R"({ "namespace": "Game.WaterSlide", "Rival": { "EnemyInputSystem": {} } })");
    game.framesPerSecond = 60; // in each of them she may jump
    auto& rival = game.Get<EnemyInputSystem>("Rival");
    rival.Initialize(&referee);
    int jumps = 0;
    rival.OnJump.Add(&rival, [&] { ++jumps; });
    game.Run(6);
    EXPECT_EQ(rival.Direction(), Vec2());

    referee.now = GameState::InProcess;
    std::set<std::pair<float, float>> directions;
    for (int second = 0; second < 30; ++second) {
        game.Run(1);
        directions.emplace(rival.Direction().x, rival.Direction().y);
    }
    EXPECT_EQ(directions, (std::set<std::pair<float, float>>{{-1, -1}, {-1, 1}, {1, -1}, {1, 1}}));

    referee.now = GameState::Completed;
    const Vec2 last = rival.Direction();
    game.Run(12);
    EXPECT_EQ(rival.Direction(), last);
    EXPECT_EQ(jumps, 6);
}

TEST(SlideSounds, GetSofterWithDistance) {
    Lane lane;
    EXPECT_FLOAT_EQ(FxSoundPlayer::Instance->VolumeAt({3, 0}), 1);
    EXPECT_FLOAT_EQ(FxSoundPlayer::Instance->VolumeAt({0, -14}), 0.5f);
    EXPECT_FLOAT_EQ(FxSoundPlayer::Instance->VolumeAt({30, 0}), 0);
}

} // namespace Game::WaterSlide
