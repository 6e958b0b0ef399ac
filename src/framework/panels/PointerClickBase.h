#pragma once

#include "engine/ui/Control.h"

namespace KOZ {

/// Base of what does something when it is tapped: buttons that change scenes, links, plain pictures. A button
/// or switch on the same object that is not interactable swallows the tap.
class PointerClickBase : public Component, public Engine::IPointerClick {
public:
    /// Also without a finger.
    virtual void Click() = 0;

    void OnPointerClick(Engine::PointerEvent&) override {
        if (!selectable || selectable->IsInteractable()) Click();
    }

protected:
    void OnCreated() override { selectable = Get<Engine::Control>(); }

    Ref<Engine::Control> selectable;
};

/// Lets others hear of taps on its object.
class PointerClickHandler : public PointerClickBase {
public:
    Event<> click;

    void Click() override { click.Raise(); }

    FIELDS(click)
};

} // namespace KOZ
