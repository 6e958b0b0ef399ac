#pragma once

#include "clubs/sport_water/water/sprays/FallingWaterActivity.h"
#include "engine/draw/Particles.h"
#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// The shower's water.
class ShowerController : public Component {
public:
    void PlayWater();
    void StopWater();
    bool IsPlaying() const { return isPlaying; }

    FIELDS(water)

private:
    Ref<Engine::Particles> water;
    bool isPlaying = false;
};

/// Its tap. A doll who stands there goes on washing without water.
class ShowerActivity : public FallingWaterActivity {
public:
    FIELDS(showerController)

protected:
    bool IsRunning() const override { return showerController->IsPlaying(); }
    void Turn(bool on) override { on ? showerController->PlayWater() : showerController->StopWater(); }

private:
    Ref<ShowerController> showerController;
};

/// The place under it: a doll turns the water on when she comes, and off when she goes.
class ShowerTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

    FIELDS(activityComponent)

private:
    Ref<ShowerActivity> activityComponent;
};

} // namespace Location::WaterClub
