/*
 * Switches a flag and its mark, and keeps a group down to one toggle that is on. Each switching
 * goes through Change, which consults the group's list; OnShown, OnHidden and SetGroup keep that
 * list to the toggles that are shown.
 */
#include "engine/ui/Toggle.h"

namespace Engine {

COMPONENT(Toggle, Control, Set, SetSilently, Flip)
COMPONENT(ToggleGroup, Component, SetAllOff)

void Toggle::Change(bool on, bool tells) {
    if (on == isOn) return;
    const bool isGrouped = group && IsShown();
    auto isOther = [&](const Toggle* one) { return one != this && one->isOn; };
    if (!on && isGrouped && !group->allowsNone &&
        std::none_of(group->toggles.begin(), group->toggles.end(), isOther))
        return;
    // Set before the others go off: each of them then finds this one on, and so may leave even
    // when the group doesn't allow none.
    isOn = on;
    ShowMark();
    // Runs over a copy, since listeners of the others may change the list meanwhile.
    if (on && isGrouped)
        for (Toggle* other : std::vector<Toggle*>(group->toggles))
            if (other != this && other->isOn) other->Change(false, tells);
    if (tells) onChanged.Raise(isOn);
}

void Toggle::ShowMark() {
    if (mark) mark->SetEnabled(isOn);
}

void Toggle::SetGroup(Ref<ToggleGroup> to) {
    const bool isListed = IsShown();
    if (group && isListed) std::erase(group->toggles, this);
    group = to;
    if (group && isListed) group->toggles.push_back(this);
}

void Toggle::OnPointerClick(PointerEvent& event) {
    if (IsInteractable()) Flip();
}

void Toggle::OnShown() {
    Control::OnShown();
    if (group) group->toggles.push_back(this);
}

void Toggle::OnHidden() {
    if (group) std::erase(group->toggles, this);
    Control::OnHidden();
}

void Toggle::OnFieldsSet() {
    Control::OnFieldsSet();
    ShowMark();
}

Ref<Toggle> ToggleGroup::Active() const {
    for (Toggle* toggle : toggles)
        if (toggle->isOn) return toggle;
    return nullptr;
}

void ToggleGroup::SetAllOff() {
    if (!allowsNone) return;
    for (Toggle* toggle : std::vector<Toggle*>(toggles)) toggle->Set(false);
}

} // namespace Engine
