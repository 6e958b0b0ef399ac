#pragma once

#include "location/life/things/switches/Switches.h"

namespace Location::RurerEdar {

/// A button in the dance floor, which lights up and sounds. A doll presses it when she is let go on it, not
/// when she walks over it or is tapped there; of several only the first to step on it counts.
class FloorButtonController : public Component {
public:
    static inline Event<int> onClick; ///< any of them is pressed; with its id

    int ID() const { return id; }
    /// Presses it, unless it is still lit from the last press.
    void OnClick();
    /// Only the light.
    void Activate(bool activate) { lightClickController->Activate(activate); }
    /// Ends a press.
    void Deactivate();

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    void MovableActivity_endDrag(Activity& released);
    Steps DelayDeactivate();

    Ref<LigthClick> lightClickController;
    int soundId = 0; ///< which note, 0 to 7
    int id = 0;
    Running delayDeactivateRoutine;
    bool activated = false;
    Ref<Object> targetDoll; ///< who stands on it
    FIELDS(lightClickController, soundId, id)
};

/// Where a finger presses a floor button.
class DanceButtleButtonActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override { floorButtonController->OnClick(); }

private:
    Ref<FloorButtonController> floorButtonController;
    FIELDS(floorButtonController)
};

} // namespace Location::RurerEdar
