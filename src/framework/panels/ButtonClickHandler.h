#pragma once

#include "engine/ui/Toggle.h"

namespace KOZ {

/// Prepares a control for the framework's buttons and switches: it grows from its middle, and its animation
/// goes on while the game is paused.
class ControlHandler : public Component {
public:
    bool center_pivot = true;

    FIELDS(center_pivot)

protected:
    void OnCreated() override;
};

/// Base of what a UI button does.
class ButtonClickHandler : public ControlHandler {
protected:
    virtual void OnButtonClick() = 0;
    void OnCreated() override;

    Ref<Engine::Button> button;
};

/// Base of what a UI switch does.
class ToggleButton : public ControlHandler {
public:
    void SetToggle(bool on) { toggle->Set(on); }

protected:
    virtual void OnValueChanged(bool on) = 0;
    void OnCreated() override;

    Ref<Engine::Toggle> toggle;
};

} // namespace KOZ
