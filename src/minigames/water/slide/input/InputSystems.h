#pragma once

#include "engine/ui/Joystick.h"

namespace Game::WaterSlide {

/// Whoever steers a racer.
class IInputSystem {
public:
    virtual ~IInputSystem() = default;
    /// -1 to 1 on each axis.
    virtual Vec2 Direction() const = 0;

    Event<> OnJump;
};

/// The arrow keys and the space bar.
class KeyboardInputSystem : public Component, public IInputSystem {
public:
    Vec2 Direction() const override { return direction; }
    void OnFrame() override;

private:
    Vec2 direction;
};

/// The stick and the button on the screen.
class UIInputSystem : public Component, public IInputSystem {
public:
    Vec2 Direction() const override { return joystick->Direction(); }
    void OnCreated() override;

private:
    Ref<Engine::Joystick> joystick;
    Ref<Engine::Button> jumpButton;
    FIELDS(joystick, jumpButton)
};

/// Several at once: their directions add up, and each may jump.
class CombinedInputSystem : public Engine::Tracked, public IInputSystem {
public:
    explicit CombinedInputSystem(std::vector<Ref<IInputSystem>> sources);
    Vec2 Direction() const override;

private:
    std::vector<Ref<IInputSystem>> inputSystems;
};

} // namespace Game::WaterSlide
