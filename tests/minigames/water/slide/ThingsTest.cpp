#include <gtest/gtest.h>

#include "Lane.h"
#include "minigames/water/slide/obstacles/PhysicsObstacles.h"
#include "minigames/water/slide/track/LayersSorting.h"
#include "minigames/water/slide/view/UI.h"

namespace Game::WaterSlide {

TEST(SlideFountain, LiftsOnlyTheFirstAndSetsHerDownAgain) {
    Lane lane(R"("Fountain": { "template": "WaterSlide/Things/Fountain", "at": [5, 0] })");
    lane.Her<Transform>().SetPosition({0, 0.6f});
    lane.Get<Transform>("Rival").SetPosition({0, -0.6f});
    lane.Get<Character>("Rival").BeginMovement();
    ASSERT_TRUE(lane.RunUntil([&] { return lane["Player"].Parent() || lane["Rival"].Parent(); }));
    const bool isPlayerHeld = lane["Player"].Parent();
    const char *held = isPlayerHeld ? "Player" : "Rival", *free = isPlayerHeld ? "Rival" : "Player";

    lane.Run(1);
    (isPlayerHeld ? lane.playerInput : lane.rivalInput).OnJump.Raise();
    EXPECT_FALSE(lane.Get<Jump>(held).IsJumping());
    EXPECT_LT(Distance(lane.At(held), Vec2(5, 3)), 0.5f);
    EXPECT_GT(lane.At(free).x, 7);

    lane.Run(2);
    EXPECT_FALSE(lane[held].Parent());
    EXPECT_GT(lane.At(held).x, 8);
    EXPECT_NEAR(lane.At(held).y, 0, 0.3f);
    EXPECT_FALSE(lane.Get<Engine::Collider>("Fountain").IsEnabled());
    lane.Run(3);
    EXPECT_TRUE(lane.Get<Engine::Collider>("Fountain").IsEnabled());
}

TEST(SlideWhirlpool, CatchesHerAgainOnlyAfterItsPause) {
    Lane lane(R"("Pool": { "template": "WaterSlide/Things/Whirlpool", "at": [4, 0.6] })");
    const auto isCaught = [&] { return lane.IsIn<WhirlpoolState>(); };
    ASSERT_TRUE(lane.RunUntil(isCaught));
    lane.Run(1.9);
    EXPECT_LT(Distance(lane.At("Player"), Vec2(4, 0.7f)), 0.1f);

    lane.RunTo(7);
    lane.Her<Transform>().SetPosition({});
    EXPECT_FALSE(lane.RunUntil(isCaught, 3.5));
    lane.Her<Transform>().SetPosition({});
    EXPECT_TRUE(lane.RunUntil(isCaught, 2));
}

TEST(SlideBall, FadesWhenThePlayerHitsItWhileADuckStays) {
    Lane lane(
        R"("Ball": { "template": "WaterSlide/Things/Ball", "at": [4, 0.4] }, "Duck": { "template": "WaterSlide/Things/Duck", "at": [14, -0.6] })");
    ASSERT_TRUE(lane.RunUntil([&] { return lane.IsIn<HitState>(); }));
    lane.Run(6);
    EXPECT_FALSE(lane["Ball"].IsActive());
    EXPECT_TRUE(lane["Duck"].IsActive());
    EXPECT_GT(Distance(lane.At("Duck"), Vec2(14, -0.6f)), 3);
}

TEST(SlideRival, TakesNothingOpensNothingAndOnlyShovesBalls) {
    Lane lane(
        R"("Diamond": { "template": "WaterSlide/Things/Diamond", "at": [3, 0] }, "Gift": { "template": "WaterSlide/Things/Magnet", "at": [5, 0] },
                 "Drop": { "template": "WaterSlide/Things/BallDrop", "at": [18, 0] }, "Ball": { "template": "WaterSlide/Things/Ball", "at": [9, 0.3] })");
    lane.SwapRacers();
    lane.Run(5);
    for (const char* thing : {"Diamond", "Gift", "Ball"}) EXPECT_TRUE(lane[thing].IsActive()) << thing;
    EXPECT_GT(lane.At("Ball").x, 11);
    EXPECT_GT(lane.At("/Drop/Ball1").y, 4);
}

TEST(SlideBallDrop, ItsBallsLieInHerWayWhenSheComes) {
    Lane lane(R"("Drop": { "template": "WaterSlide/Things/BallDrop", "at": [18, 0] })");
    lane.RunTo(14);
    for (const auto& [ball, y] :
         {std::pair{"/Drop/Ball1", 1.7f}, {"/Drop/Ball2", -1.8f}, {"/Drop/Ball3", 0.f}}) {
        EXPECT_NEAR(lane.At(ball).y, y, 0.4f) << ball;
        EXPECT_FALSE(lane.Get<Engine::Collider>(ball).IsTrigger());
    }
    EXPECT_TRUE(lane.RunUntil([&] { return lane.IsIn<HitState>(); }, 2));
}

TEST(SlidePaddle, SwingsBetweenItsAngles) {
    Lane lane(R"("Paddle": { "template": "WaterSlide/Things/FarPaddle", "at": [0, 20] })");
    lane.Run(20);
    float lowest = 360, highest = -360;
    for (int frame = 0; frame < 200; ++frame) {
        lane.Frame();
        lowest = std::min(lowest, lane.Get<Engine::Body>("Arm").Rotation());
        highest = std::max(highest, lane.Get<Engine::Body>("Arm").Rotation());
    }
    EXPECT_NEAR(lowest, -68, 1);
    EXPECT_NEAR(highest, -20, 1);
}

TEST(SlideMagnet, PullsWhatIsNearWhileItLasts) {
    Lane lane(R"("Gift": { "template": "WaterSlide/Things/Magnet", "at": [8, 0] },
                 "Before": { "template": "WaterSlide/Things/Diamond", "at": [0, 4] },
                 "During": { "template": "WaterSlide/Things/BigDiamond", "at": [16, 4] },
                 "Toy": { "at": [20, -4], "CircleCollider": { "radius": 0.2, "trigger": true }, "FlyableMagnetizableObject": {} },
                 "After": { "template": "WaterSlide/Things/Diamond", "at": [42, 4] })");
    lane.RunTo(46);
    EXPECT_FALSE(lane["Gift"].IsActive());
    EXPECT_EQ(lane.Her<Collector>().TotalCount(), 5);
    EXPECT_NEAR(lane.At("Toy").y, 0, 0.01f);
}

TEST(SlideMagnet, WhatItPullsWhileSheJumpsIsTakenAsSheLands) {
    Lane lane(R"("Diamond": { "template": "WaterSlide/Things/Diamond", "at": [10, 3] },
                 "Next": { "template": "WaterSlide/Things/Magnet", "at": [10, -3] })");
    lane.Her<Character>().magnet->Activate();
    const auto isPulled = [&] { return lane.At("Diamond").y < 3 && lane.At("Next").y > -3; };
    ASSERT_TRUE(lane.RunUntil(isPulled));
    lane.playerInput.OnJump.Raise();
    lane.Run(0.6);
    ASSERT_TRUE(lane.Her<Jump>().IsJumping());
    EXPECT_TRUE(lane["Diamond"].IsActive());
    EXPECT_LT(Distance(lane.At("Diamond"), lane.At("Player")), 0.5f);
    ASSERT_TRUE(lane.RunUntil([&] { return !lane.Her<Jump>().IsJumping(); }));
    lane.Run(0.1);
    EXPECT_FALSE(lane["Diamond"].IsActive() || lane["Next"].IsActive());
}

TEST(SlideMagnet, ASecondOneFillsTheBarForItsWholeTime) {
    Lane lane(
        R"("Bar": { "active": false, "size": [100, 20], "Image": {}, "MagnetUIProgress": { "filler": "." } })");
    Magnet& magnet = *lane.Her<Character>().magnet;
    lane.Get<MagnetUIProgress>("Bar").Initialize(magnet);
    magnet.Activate();
    lane.Run(3);
    magnet.Activate();
    lane.Run(3);
    EXPECT_TRUE(lane["Bar"].IsActive());
    EXPECT_NEAR(lane.Get<Engine::Image>("Bar").FillAmount(), 0.4, 0.03) << "it drains evenly";
    lane.Run(2.1);
    EXPECT_FALSE(lane["Bar"].IsActive());
}

TEST(SlideLevels, SortByHeightAndHandRacersOn) {
    Lane lane(
        R"("Level": { "LayersSorting": { "layerSortablesBehaviours": ["Low", "High", "AsHigh"] }, "PositionSortingRule": { "minOrderInLayer": 10, "step": 2 },
            "children": { "Low": { "at": [0, -1], "SortingGroup": {}, "SortingGroupLayerSortable": {} },
                          "High": { "at": [0, 3], "SortingGroup": {}, "SortingGroupLayerSortable": {} },
                          "AsHigh": { "at": [5, 3], "SortingGroup": {}, "SortingGroupLayerSortable": {} } } },
        "In": { "template": "WaterSlide/Parts/Trigger", "at": [4, 0], "TriggerSwitchLayerSortable": { "current": "/Level" }, "ParentSetTrigger": { "parent": "/Level" } },
        "Out": { "template": "WaterSlide/Parts/Trigger", "at": [12, 0], "TriggerSwitchLayerSortable": { "prev": "/Level" }, "OrderInLayerTrigger": { "orderInLayer": 77 }, "FlipTrigger": {} })");
    const auto orders = [&] {
        std::vector<int> all;
        for (const char* name : {"High", "AsHigh", "Player", "Low"})
            all.push_back(lane.Get<Engine::SortingGroup>(name).Order());
        return all;
    };
    lane.RunTo(6);
    EXPECT_EQ(orders(), (std::vector{10, 12, 14, 16}));
    EXPECT_EQ(lane["Player"].Path(), "Level/Player");
    lane.RunTo(16);
    EXPECT_EQ(orders(), (std::vector{10, 12, 77, 14}));
    EXPECT_EQ(lane["Player"].Find("Look")->transform->Scale().x, -1);
}

TEST(SlideWalls, OpenAndCloseForTheOneWhoPassesTheTrigger) {
    Lane lane(
        R"("First": { "at": [8, 0], "BoxCollider": { "size": [1, 9] } }, "Second": { "at": [20, 0], "BoxCollider": { "size": [1, 9] } },
        "Open": { "template": "WaterSlide/Parts/Trigger", "at": [4, 0],
                  "CollisionSettingsTrigger": { "disableCollisions": ["/First", "/Second"], "enableCollisions": ["/First"] } },
        "Close": { "template": "WaterSlide/Parts/Trigger", "at": [14, 0], "CollisionSettingsTrigger": { "enableCollisions": ["/Second"] } })");
    lane.Run(6);
    EXPECT_NEAR(lane.At("Player").x, 18.45f, 0.1f);
}

} // namespace Game::WaterSlide
