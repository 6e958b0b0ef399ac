#include "../SplashZone.h"

#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {
namespace {

TEST(Sprays, EachTapEndsItsOwnWaterAndItsOwnSound) {
    const char* taps[] = {"Shower/Tap", "Mushroom"};
    const char* waters[] = {"Shower/Water", "Mushroom/Water"};
    for (const int first : {0, 1}) {
        SplashZone club;
        const auto oldestLoop = [] { return LocationSounds::GetActionSound(ActionsTypes::WATER_FALL); };
        club.Touch(club.At(taps[first]));
        const auto firstLoop = oldestLoop();
        club.Touch(club.At(taps[1 - first]));
        club.Touch(club.At(taps[first]));
        club.Run(1);
        EXPECT_FALSE(club.Sprays(waters[first]));
        EXPECT_TRUE(club.Sprays(waters[1 - first]));
        EXPECT_TRUE(firstLoop && oldestLoop() && oldestLoop() != firstLoop);
        const float wheel = club.At("Mushroom/Wheel").transform->Angles().z;
        EXPECT_NEAR(std::remainder(wheel, 360.f), first == 0 ? -90 : 0, 0.1);
        club.Touch(club.At(taps[1 - first]));
        EXPECT_FALSE(oldestLoop());
    }
}

TEST(Sprays, ARunningShowerEndsWithTheDollWhoCameUnderIt) {
    SplashZone club;
    auto& ana = club.Bring(club.At("Shower"));
    club.Touch(club.At("Shower/Tap"));
    ASSERT_TRUE(club.Carry(ana, club.At("Shower")));
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    club.Run(1);
    EXPECT_FALSE(club.Sprays("Shower/Water") || club.IsHeard("SFX_fountain_loop"));
}

TEST(Sprays, TheGunTurnsWithinItsLimitsWhileADollStandsAtIt) {
    SplashZone club;
    const Transform& gun = *club.At("Gun/Post/Fish").transform;
    const auto& jet = *club.At("Gun/Post/Fish/Water").Get<Engine::Particles>();
    const Vec3 home = gun.Position();
    auto& ana = club.Bring(home.x + 4);
    const auto aim = [&](Vec2 from, Vec2 to) {
        const auto& camera = *Engine::Camera::Main();
        club.Drag(Vec2(camera.WorldToScreen(gun.ToWorld(from))), Vec2(camera.WorldToScreen(Vec2(home) + to)));
        return gun.Angles().z;
    };
    const float atRest = gun.Angles().z;
    EXPECT_EQ(aim({1, 0}, {0, 3}), atRest);

    ASSERT_TRUE(club.Carry(ana, club.At("Gun")));
    EXPECT_NEAR(aim({1, 0}, {0, 3}), 60, 0.1);
    const float longLife = jet.life.x, slow = jet.speed.x;
    EXPECT_NEAR(aim({1, 0}, {2, 2}), 45, 1);
    EXPECT_NEAR(aim({1, 0}, {3, -1}), 12, 0.1);
    EXPECT_TRUE(jet.life.x < longLife && jet.speed.x > slow);
    EXPECT_GT(aim({-0.25f, 0.15f}, {-1, -0.2f}), 30)
        << "pressed down at its tail, through the level behind it";
    EXPECT_EQ(gun.Position(), home);

    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    club.Run(1.5);
    EXPECT_FALSE(jet.IsPlaying());
}

} // namespace
} // namespace Location::WaterClub
