#pragma once

#include "engine/ui/Control.h"

namespace KOZ {

/// Base of what does something when it is tapped: buttons that change scenes, links, plain pictures. A button
/// or switch on the same object that is not interactable swallows the tap.
class PointerClickBase : public Component, public Engine::IPointerClick {
public:
    /// Also without a finger.
    virtual void Click() = 0;

    void OnPointerClick(Engine::PointerEvent& event) override {
        if (!selectable || selectable->IsInteractable()) ClickBy(event);
    }

protected:
    /// For heirs that care for the finger.
    virtual void ClickBy(const Engine::PointerEvent&) { Click(); }
    void OnCreated() override { selectable = Get<Engine::Control>(); }

    Ref<Engine::Control> selectable;
};

/// Lets others hear of taps on its object.
class PointerClickHandler : public PointerClickBase {
public:
    /// With what the finger did; none for a click without one.
    Event<const Engine::PointerEvent*> click;

    PointerClickHandler& OnClick(Callback<const Engine::PointerEvent*> call) {
        click.Add(std::move(call));
        return *this;
    }
    void Click() override { click.Raise(nullptr); }

    FIELDS(click)

protected:
    void ClickBy(const Engine::PointerEvent& event) override { click.Raise(&event); }
};

} // namespace KOZ
