#pragma once

#include "engine/Engine.h"

// Things of any kind, also of the world, of which one at a time is on. For switches of the UI the engine's
// own `ToggleGroup` is enough.
namespace Game::Scripts::ToggleGroupModule {

/// A member of a group. Its own button calls `Switch`, which asks the group.
class IToggleGroupable {
public:
    virtual ~IToggleGroupable() = default;
    bool IsOn = false; ///< set by the group
    virtual void Switch() = 0;
    virtual void OnSwitchOn() = 0;
    virtual void OnSwitchOff() = 0;
};

class ToggleGroupComponent : public Component {
public:
    bool AllowSwitchOff = false; ///< the one that is on may be switched off

    void AddToggleGroupable(IToggleGroupable& member) { members.push_back(&member); }
    void RemoveToggleGroupable(IToggleGroupable& member);
    /// Switches a member on, and the one before off; or, if that is allowed, the one that is on off.
    void HandleSwitch(IToggleGroupable& selected);

    FIELDS(AllowSwitchOff)

private:
    bool IsCanHandle(const IToggleGroupable& selected) const;

    std::vector<Ref<IToggleGroupable>> members;
    Ref<IToggleGroupable> current;
};

/// A member whose work is done by what a scene file binds to its events.
class ToggleGroupMember : public Component, public IToggleGroupable {
public:
    Event<> OnEnableSwitch, OnDisableSwitch;

    void Switch() override { ToggleGroup->HandleSwitch(*this); }
    void OnSwitchOn() override { OnEnableSwitch.Raise(); }
    void OnSwitchOff() override { OnDisableSwitch.Raise(); }

    FIELDS(ToggleGroup, OnEnableSwitch, OnDisableSwitch)

protected:
    void OnCreated() override { ToggleGroup->AddToggleGroupable(*this); }
    void OnDestroyed() override;

private:
    Ref<ToggleGroupComponent> ToggleGroup;
};

} // namespace Game::Scripts::ToggleGroupModule
