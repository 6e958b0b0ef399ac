#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/things/switches/Switches.h"

namespace Location::DrawClub {

/// The juicer's stream, and whether a cup stands under it.
class JuiserController : public Component {
public:
    bool isHasGlass = false;

    void EnableLine(bool on) { line->SetEnabled(on); }

private:
    Ref<Engine::SpriteRenderer> line;
    FIELDS(line)
};

/// The juicer's button: it pours for a moment, or until the next tap. Without a cup it is deaf.
class JuiserActiivity : public SwitchActivity {
public:
    bool IsCanUsed() const override { return controller->isHasGlass; }
    void OnAction() override;
    void OnBreakAction() override;

private:
    Steps StopInTime();

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it pours silently
    Ref<JuiserController> controller;
    Running playRoutine;
    LoopSound pouring;
    FIELDS(distanceSoundVolumeController, controller)
};

/// The place for a cup. The juice stops when the cup is taken.
class JuiserTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<JuiserController> controller;
    Ref<JuiserActiivity> activityComponent;
    FIELDS(controller, activityComponent)
};

/// A cup counts as full from when it is put in the juicer until a doll gets it.
class EmptyGlassController : public Component {
public:
    bool IsFull() const { return isFull; }
    void Full(bool full) { isFull = full; }

private:
    bool isFull = false;
};

/// One cup of a painted stack. It is seen while it is dragged and in the juicer; its sprites start switched
/// off.
class EmptyGlassManyActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<EmptyGlassController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
