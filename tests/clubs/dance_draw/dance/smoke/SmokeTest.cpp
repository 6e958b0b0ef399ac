#include "clubs/dance_draw/dance/StageZone.h"

#include "clubs/dance_draw/dance/smoke/SmokeMachine.h"

namespace Location::RurerEdar {
namespace {

struct Smoke : testing::Test, StageZone {
    using StageZone::Run;

    /// In the order in which they go out: Full, Draining or Empty.
    static std::string Lights() {
        std::string all;
        for (const char* light : {"SmokeMachine/Light1", "SmokeMachine/Light2", "SmokeMachine/Light3"}) {
            const Color color = The<Engine::SpriteRenderer>(light).color;
            all += color.g < 0.5f ? 'E' : color.r > 0.9f ? 'D' : 'F';
        }
        return all;
    }
    static bool Hisses() { return IsHeard("SFX_smoke_machine_loop"); }
    bool IsBatteryHome() { return Distance(battery.transform->Position(), home) < 0.01f; }

    Object &machine = At("SmokeMachine"), &battery = At("LeftBattery");
    const Vec3 home = battery.transform->Position();
};

TEST_F(Smoke, RunsDownAndABatteryFillsItAgainAndAgain) {
    for (int round = 0; round < 2; ++round) {
        Touch(machine);
        Run(0.2);
        for (const char* lights : {"FFF", "DFF", "EDF", "EED"}) {
            EXPECT_EQ(Lights(), lights);
            EXPECT_TRUE(Hisses() && The<Engine::Particles>("SmokeMachine/Smoke").IsPlaying());
            Run(2.5);
        }
        Touch(machine);
        Run(4);
        EXPECT_EQ(Lights(), "EEE");
        EXPECT_FALSE(Hisses() || The<Engine::Particles>("SmokeMachine/Fog").IsPlaying());

        Carry(battery, machine);
        EXPECT_TRUE(IsHeard("SFX_battery_in"));
        Run(1);
        EXPECT_EQ(Lights(), "FFF");
        EXPECT_TRUE(IsBatteryHome() && !Hisses());
    }
}

TEST_F(Smoke, SwitchedOffItKeepsItsPowerAndRefusesBatteries) {
    Touch(machine);
    Run(6);
    Touch(machine);
    Carry(battery, machine);
    Run(10);
    EXPECT_EQ(Lights(), "EDF");
    EXPECT_TRUE(IsBatteryHome() && !Hisses());
    Touch(machine);
    Run(4.8);
    EXPECT_TRUE(Hisses());
    Run(0.4);
    EXPECT_FALSE(Hisses());
}

TEST_F(Smoke, ADollHoldsABatteryForAWhile) {
    auto& ana = Bring(-4);
    EXPECT_TRUE(Carry(battery, ana));
    Run(1);
    EXPECT_FALSE(IsBatteryHome());
    EXPECT_TRUE(RunUntil([&] { return IsBatteryHome() && !ana.isStartActivity; }));
}

} // namespace
} // namespace Location::RurerEdar
