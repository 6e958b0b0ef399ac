#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "location/core/ActivityTaker.h"
#include "location/life/things/switches/Switches.h"
#include "location/sounds/IPlayableSoundActivity.h"
#include "location/sounds/LoopSound.h"
#include "location/sounds/MusicGroup.h"

namespace Location::RurerEdar {

/// The record player's lid, platter and arm. When other music begins, the record flies home.
class VinilMachineController : public Component, public IPlayableSoundActivity {
public:
    bool IsOpen() const { return isOpen; }
    bool IsDiskIn() const { return isDiskIn; }

    /// The lid doesn't move while a record is in.
    void Open();
    void Close();
    /// Shut, it shows where a finger has to tap first.
    void ShakeLid();
    void OnDiskSet(Color color);
    void OnDiskRemove();

protected:
    void GiveWay() override { takerComponent->ResetAllActivities(); }

private:
    void MoveLid(bool open);

    Ref<ActivityTaker> takerComponent;
    Ref<Transform> glassCover; ///< with its pivot at the hinge
    Ref<Transform> traker;     ///< the arm
    Ref<Engine::SpriteRenderer> disc;
    Ref<Engine::Particles> particleNotes;
    Game::Scripts::Components::HeadShake shaking;
    bool isOpen = false, isDiskIn = false;
    FIELDS(takerComponent, glassCover, traker, disc, particleNotes)
};

/// Taps open and close the lid.
class VinilMachineActivity : public SwitchActivity {
public:
    void OnAction() override { vinilMachineController->Open(); }
    void OnBreakAction() override { vinilMachineController->Close(); }

private:
    Ref<VinilMachineController> vinilMachineController;
    FIELDS(vinilMachineController)
};

/// The platter: while the lid is open it takes a record that is carried there, and plays it. A tap takes the
/// record out.
class VinilMachineTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity& target) override;
    void OnRefused(const Activity& target) override;
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<VinilMachineController> vinilMachineController;
    Ref<PlayableSound> playableSound;
    LoopSound tune;
    FIELDS(vinilMachineController, playableSound)
};

} // namespace Location::RurerEdar
