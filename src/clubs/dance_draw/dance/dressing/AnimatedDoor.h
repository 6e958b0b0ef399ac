#pragma once

#include "engine/draw/Animator.h"
#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

/// Moves a door, and never to where it is already.
class AnimatedDoorController : public Component {
public:
    void Open();
    void Close();
    bool IsOpened() const { return isOpened; }

    FIELDS(anim)

private:
    Ref<Engine::Animator> anim; ///< with the triggers "Open" and "Close"
    bool isOpened = false;
};

/// A door that taps open and shut.
class AnimatedDoorActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnAction();
    void OnBreakAction();

    FIELDS(doorController)

private:
    Ref<AnimatedDoorController> doorController;
};

} // namespace Location::RurerEdar
