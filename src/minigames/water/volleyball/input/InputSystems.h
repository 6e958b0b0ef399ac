#pragma once

namespace Game::WaterClub::Volleyball::Scripts {

/// Where a doll is told to run.
class IInputSystem {
public:
    virtual ~IInputSystem() = default;
    /// Above 0 towards the net, below 0 away from it.
    virtual float Horizontal() const = 0;
    /// Movement is paused: what it had planned is void.
    virtual void DropPlans() {}
};

/// The keys A and D.
class KeyboardInputSystem : public Component, public IInputSystem {
public:
    float Horizontal() const override;
};

/// The sum of the arrows that are held.
class UiInputSystem : public Component, public IInputSystem {
public:
    float Horizontal() const override { return horizontal; }
    void Add(float direction) { horizontal += direction; }

private:
    float horizontal = 0;
};

/// An arrow. It counts while a finger is on it, also one that has slid there.
class InputButton : public Component {
public:
    void HandleAddInput();
    void HandleRemoveInput();

    void OnFrame() override;

private:
    float direction = 1;
    Ref<UiInputSystem> uiInputSystem;
    bool isAdded = false;
    FIELDS(direction, uiInputSystem)
};

/// The sum of several, within -1 to 1.
class CombinedInputSystem : public Engine::Tracked, public IInputSystem {
public:
    explicit CombinedInputSystem(std::vector<Ref<IInputSystem>> inputSystems)
        : inputSystems(std::move(inputSystems)) {}
    float Horizontal() const override;

private:
    std::vector<Ref<IInputSystem>> inputSystems;
};

} // namespace Game::WaterClub::Volleyball::Scripts
