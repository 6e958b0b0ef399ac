#pragma once

#include "engine/draw/Animator.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/things/switches/Switches.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location::DrawClub {

/// Lets a phone ring.
class PhoneController : public Component {
public:
    void Play() { anim->Trigger("Play"); }
    void Stop() { anim->Trigger("Stop"); }

private:
    Ref<Engine::Animator> anim;
    FIELDS(anim)
};

/// A phone that stays where it is, and shakes from one tap to the next. Its bell rings for a while.
class PhoneActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;

private:
    Steps EndRing();

    Ref<PhoneController> phoneController;
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it rings silently
    LoopSound bell;
    Running ring;
    FIELDS(phoneController, distanceSoundVolumeController)
};

/// A phone for dolls; at her ear it is a prop. It comes back silent.
class PhoneMovableActivity : public HeldItem {
public:
    void BreakAction(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<PhoneController> controller;
    FIELDS(controller)
};

/// A game pad that dolls hold for a moment.
class JoystickActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::DrawClub
