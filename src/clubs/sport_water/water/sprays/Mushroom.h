#pragma once

#include "clubs/sport_water/water/sprays/FallingWaterActivity.h"
#include "engine/draw/Particles.h"

namespace Location::WaterClub {

/// The water that rains from the mushroom's cap, and the wheel on its stem.
class WaterMushroomController : public Component {
public:
    static inline Event<> tapOn; ///< any of them begins to spout

    void WaterOn();
    void WaterOff();
    bool IsPlaying() const { return isPlaying; }

    FIELDS(tap, water)

private:
    void TurnTap(float degrees);

    Ref<Transform> tap;
    Ref<Engine::Particles> water;
    bool isPlaying = false;
};

/// What is tapped of it.
class MushroomWaterActivity : public FallingWaterActivity {
public:
    FIELDS(controller)

protected:
    bool IsRunning() const override { return controller->IsPlaying(); }
    void Turn(bool on) override;

private:
    Ref<WaterMushroomController> controller;
};

} // namespace Location::WaterClub
