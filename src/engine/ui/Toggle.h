#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Graphic.h"

namespace Engine {

class ToggleGroup;

/// Is on or off; a tap changes it.
class Toggle : public Control, public IPointerClick {
public:
    Event<bool> onChanged;
    Ref<Graphic> mark; ///< is seen while it is on

    bool IsOn() const { return isOn; }
    void Set(bool on) { Change(on, true); }
    /// Without telling anybody; others of its group still change.
    void SetSilently(bool on) { Change(on, false); }
    void Flip() { Set(!isOn); }
    Ref<ToggleGroup> GetGroup() const { return group; }
    void SetGroup(Ref<ToggleGroup> to);

    void OnPointerClick(PointerEvent& event) override;

    FIELDS(As(isOn, "on"), mark, group, onChanged)

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnFieldsSet() override;

private:
    friend class ToggleGroup;
    void Change(bool on, bool tells);
    void ShowMark();

    bool isOn = false;
    Ref<ToggleGroup> group;
};

/// Of its toggles only one is on.
class ToggleGroup : public Component {
public:
    bool allowsNone = false; ///< the one that is on may be switched off

    /// The shown ones.
    const std::vector<Toggle*>& Toggles() const { return toggles; }
    Ref<Toggle> Active() const;
    /// Needs `allowsNone`.
    void SetAllOff();

    FIELDS(allowsNone)

private:
    friend class Toggle;
    std::vector<Toggle*> toggles;
};

} // namespace Engine
