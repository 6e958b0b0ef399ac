#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "location/core/ActivityTaker.h"
#include "location/life/things/switches/Switches.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::DrawClub {

/// The taxi's tank. It is full or empty: while it is filled or runs down, it counts as what it was before.
class TaxiTankerController : public Component {
public:
    bool IsTankFull() const { return isTankFull; }
    /// Seconds that filling takes.
    float Time() const { return time; }

    /// Nothing happens when it is full or being filled.
    void StartFillUp(Callback<> whenFull);
    void StopFillUp() { Stop(fillUp); }
    /// Nothing happens when it is empty or running down.
    void StartFillDown(Callback<> whenEmpty);
    void StopFillDown() { Stop(fillDown); }

private:
    Steps Become(bool full, float seconds, Callback<> then);

    bool isTankFull = true;
    float time = 3;
    Running fillUp, fillDown;
    FIELDS(isTankFull, time)
};

/// What is seen and heard of the taxi's engine.
class TaxiCarController : public Component {
public:
    void CarOn();
    void CarOff();

private:
    void Light(bool on);
    Steps StartEngineSound();

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: only the starter is heard
    Ref<Engine::Animator> animator;                                   ///< with "Work" and "Stop"
    Ref<Engine::Particles> smoke;
    Ref<Object> light1, light2;
    Running delayStartSound;
    LoopSound engine;
    FIELDS(distanceSoundVolumeController, animator, smoke, light1, light2)
};

/// A tap starts and stops the taxi. Once it was started its tank runs down, also while it is off.
class TaxiCarActivity : public SwitchActivity {
public:
    bool IsCanUsed() const override { return tankerController->IsTankFull(); }
    void OnAction() override;
    void OnBreakAction() override { carController->CarOff(); }

private:
    Ref<TaxiCarController> carController;
    Ref<TaxiTankerController> tankerController;
    FIELDS(carController, tankerController)
};

/// The tank as a place for the nozzle. It takes it only when it is empty, and sends it home when it is full.
class TaxiTankTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return !tankerController->IsTankFull(); }
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it fills silently
    Ref<TaxiTankerController> tankerController;
    LoopSound gurgle;
    FIELDS(distanceSoundVolumeController, tankerController)
};

} // namespace Location::DrawClub
