#include "clubs/dance_draw/draw/QuietZone.h"

#include "clubs/dance_draw/draw/taxi/Taxi.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::DrawClub {
namespace {

struct Taxi : testing::Test, QuietZone {
    using QuietZone::Run;
    Taxi() : QuietZone("Street") {}

    /// Lamps and sound always agree.
    bool Runs() {
        const bool isLit = At("Taxi/Body/Headlight").IsShown();
        EXPECT_EQ(IsHeard("SFX_car_engine_loop"), isLit);
        return isLit;
    }
    void TapTaxi() {
        Touch(taxi);
        Run(0.5);
    }
    void RunDry() {
        TapTaxi();
        Run(9);
    }
    /// In the order in which they go out: Full, Middle or Empty.
    std::string Gauge() {
        std::string all;
        for (const char* segment : {"Pump/Gauge/1", "Pump/Gauge/2", "Pump/Gauge/3"}) {
            const Color color = The<Engine::SpriteRenderer>(segment).color;
            all += color.g < 0.5f ? 'E' : color.r > 0.9f ? 'M' : 'F';
        }
        return all;
    }
    float Needle() { return std::remainder(At("Pump/Gauge/Needle").transform->Angles().z, 360.f); }
    bool Smokes() { return The<Engine::Particles>("Taxi/Smoke").IsPlaying(); }
    bool IsFull() { return tank.Get<TaxiTankerController>()->IsTankFull(); }

    Object &taxi = At("Taxi"), &tank = At("Taxi/Tank"), &nozzle = At("Nozzle");
    const Vec3 home = nozzle.transform->Position();
};

TEST_F(Taxi, RunsDryIsFilledAndStartsAtTheFirstTap) {
    for (int round = 0; round < 2; ++round) {
        TapTaxi();
        Run(8);
        EXPECT_TRUE(Runs() && Smokes());
        Run(1);
        EXPECT_FALSE(Runs());
        TapTaxi();
        EXPECT_FALSE(Runs());

        ASSERT_TRUE(Carry(nozzle, tank));
        Run(0.2);
        for (const char* gauge : {"FFF", "MFF", "EMF", "EEM"}) {
            EXPECT_EQ(Gauge(), gauge);
            EXPECT_TRUE(IsHeard("SFX_fuel_in_car_tank") && !IsFull());
            Run(0.75);
        }
        EXPECT_FALSE(Smokes());
        EXPECT_GT(Needle(), 30);
        Run(2);
        EXPECT_NEAR(Needle(), -85, 0.1);
        EXPECT_EQ(Gauge(), "FFF");
        EXPECT_TRUE(IsFull() && IsAt(nozzle, home) && !IsHeard("SFX_fuel_in_car_tank"));
    }
}

TEST_F(Taxi, TheTankRunsDownAlsoWhileItIsOff) {
    TapTaxi();
    TapTaxi();
    EXPECT_FALSE(Runs());
    Run(5);
    TapTaxi();
    EXPECT_TRUE(Runs());
    Run(3);
    EXPECT_FALSE(Runs() || IsFull());
}

TEST_F(Taxi, ADoubleTapLeavesNoEngineSound) {
    const auto spot = InView(taxi);
    Tap(spot);
    Tap(spot);
    Run(1);
    EXPECT_FALSE(Runs());
}

TEST_F(Taxi, TheNozzleTakenOutEarlyLeavesTheTankEmpty) {
    RunDry();
    ASSERT_TRUE(Carry(nozzle, tank));
    Run(1.6);
    CarryTo(nozzle, {home.x, home.y + 2});
    Run(3);
    EXPECT_EQ(Gauge(), "FFF");
    EXPECT_NEAR(Needle(), -85, 0.1);
    EXPECT_FALSE(IsFull() || IsHeard("SFX_fuel_in_car_tank"));
    EXPECT_TRUE(Carry(nozzle, tank));
}

TEST_F(Taxi, AFullTankAndDollsRefuseTheNozzle) {
    for (Object* place : {&tank, &*Bring(home.x + 4).object}) {
        EXPECT_FALSE(Carry(nozzle, *place));
        EXPECT_TRUE(IsHeard("SFX_put_fuel_dispenser"));
        Run(1);
        EXPECT_TRUE(IsAt(nozzle, home));
    }
}

} // namespace
} // namespace Location::DrawClub
