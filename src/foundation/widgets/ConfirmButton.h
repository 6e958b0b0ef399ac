#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Control.h"

namespace Game::Scripts::Components {

/// A button that appears with sparks when there is something to be content with.
class ConfirmButton : public Component {
public:
    Event<>& OnClick() { return button->onClick; }
    void Show();
    void Hide();

    FIELDS(button, particleSystem)

private:
    Ref<Engine::Button> button;
    Ref<Engine::Particles> particleSystem;
};

} // namespace Game::Scripts::Components
