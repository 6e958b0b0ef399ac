#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "minigames/sport/soccer/Roles.h"

namespace Game::SportClub::Soccer::Scripts::InputSystems {

/// Whatever tells a doll what to do: buttons, keys, the opponent's mind.
class IInputSystem {
public:
    virtual ~IInputSystem() = default;
    /// -1 is left, 1 is right.
    virtual float HorizontalInput() const = 0;

    Event<> OnJump, OnForwardKick, OnUpKick;
};

using InputList = std::vector<Ref<IInputSystem>>;

/// The side from which a behaviour tree works an input.
class IInputSystemCaller {
public:
    virtual ~IInputSystemCaller() = default;
    virtual float HorizontalInput() const = 0;
    virtual void SetHorizontalInput(float to) = 0;
    virtual void Jump() = 0;
    virtual void ForwardKick() = 0;
    virtual void UpKick() = 0;
};

/// Two arrows and three buttons to tap. They answer only while the ball is in play. An arrow counts while a
/// finger is on it, also one that has slid there or has lain there since before the kick-off.
class UiInputSystem : public Component, public IInputSystem {
public:
    void Initialize(IGameStatusProvider& gameStatusProvider);
    float HorizontalInput() const override { return horizontalInput; }

    void OnCreated() override;
    void OnFrame() override;

private:
    bool IsHeld(const Engine::Button& arrow) const;
    void FindIdleThumb();

    Ref<Engine::Button> leftButton, rightButton, jumpButton, forwardKickButton, upKickButton;
    Ref<Engine::Canvas> canvas; ///< of the buttons
    FIELDS(leftButton, rightButton, jumpButton, forwardKickButton, upKickButton, canvas)

    std::optional<int> idleThumb; ///< a finger's id
    float horizontalInput = 0;
};

/// The keyboard: A and D run, Q kicks forward, E upward, Space jumps.
class StandaloneInputSystem : public Component, public IInputSystem {
public:
    /// With this it rests unless the ball is in play; without, it always listens.
    void Initialize(IGameStatusProvider& gameStatusProvider);
    float HorizontalInput() const override { return horizontalInput; }

    void OnFrame() override;

private:
    float horizontalInput = 0;
};

/// Several inputs as one, which can be switched off.
class CombinedInputSystem : public Engine::Tracked, public IInputSystem {
public:
    bool IsActive = true;

    explicit CombinedInputSystem(InputList inputSystems);
    float HorizontalInput() const override;

private:
    InputList inputSystems;
};

} // namespace Game::SportClub::Soccer::Scripts::InputSystems
