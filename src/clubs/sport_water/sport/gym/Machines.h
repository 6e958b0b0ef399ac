#pragma once

#include "location/core/ActivityTaker.h"
#include "location/life/states/StateComponents.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

// Places where one doll exercises. What she does there are the rows in location/life/states.

namespace Location::SportClub {

/// While she is on it, its picture gives way to her prop, and it may be heard.
class MachineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

protected:
    virtual void ShowBody(bool show) {}
    virtual void StartSound(LoopSound& sound) {}

private:
    LoopSound loop;
};

class BikeController : public Component {
public:
    void EnableBody(bool on) { bikeBody->SetActive(on); }

private:
    Ref<Object> bikeBody;
    FIELDS(bikeBody)
};

class BikeTaker : public MachineTaker {
    void ShowBody(bool show) override { controller->EnableBody(show); }
    void StartSound(LoopSound& sound) override { sound.Play(takerType, volumeController); }

    Ref<BikeController> controller;
    Ref<DistanceSoundVolumeController> volumeController; ///< none: it is silent
    FIELDS(controller, volumeController)
};

class TreadmillTaker : public MachineTaker {
    void StartSound(LoopSound& sound) override {
        sound.Play(TakerType::TREADMILL, distanceSoundVolumeController);
    }

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it is silent
    FIELDS(distanceSoundVolumeController)
};

class StepController : public Component {
public:
    void EnableBody(bool on) { stepBody->SetActive(on); }

private:
    Ref<Object> stepBody;
    FIELDS(stepBody)
};

class StepTaker : public MachineTaker {
    void ShowBody(bool show) override { controller->EnableBody(show); }

    Ref<StepController> controller;
    FIELDS(controller)
};

/// A gyro scooter or a one-wheel; both hum alike.
class SportInventarTaker : public MachineTaker {
    void ShowBody(bool show) override { body->SetActive(show); }
    void StartSound(LoopSound& sound) override { sound.Play(ActivityType::GYROSCOOTER, volumeController); }

    Ref<Object> body;
    Ref<DistanceSoundVolumeController> volumeController; ///< none: it is silent
    FIELDS(body, volumeController)
};

class HangingHoopTaker : public MachineTaker {
    void ShowBody(bool show) override { controller->EnableHoop(show); }

    Ref<HangingHoopController> controller;
    FIELDS(controller)
};

} // namespace Location::SportClub
