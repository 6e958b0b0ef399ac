#include "foundation/widgets/ToggleGroupComponent.h"

namespace Game::Scripts::ToggleGroupModule {

COMPONENT(ToggleGroupComponent, Component)
COMPONENT(ToggleGroupMember, Component, Switch)

void ToggleGroupComponent::RemoveToggleGroupable(IToggleGroupable& member) {
    const auto found = std::find(members.begin(), members.end(), &member);
    if (found != members.end()) members.erase(found);
}

void ToggleGroupComponent::HandleSwitch(IToggleGroupable& selected) {
    if (!IsCanHandle(selected)) return;
    if (current && current != &selected && current->IsOn) {
        current->IsOn = false;
        current->OnSwitchOff();
    }
    current = &selected;
    selected.IsOn = !selected.IsOn;
    selected.IsOn ? selected.OnSwitchOn() : selected.OnSwitchOff();
}

bool ToggleGroupComponent::IsCanHandle(const IToggleGroupable& selected) const {
    if (std::find(members.begin(), members.end(), &selected) == members.end()) return false;
    const auto isOn = [](const Ref<IToggleGroupable>& member) { return member && member->IsOn; };
    const bool isOnlyOne = selected.IsOn && std::count_if(members.begin(), members.end(), isOn) == 1;
    return !isOnlyOne || AllowSwitchOff;
}

void ToggleGroupMember::OnDestroyed() {
    if (ToggleGroup) ToggleGroup->RemoveToggleGroupable(*this);
}

} // namespace Game::Scripts::ToggleGroupModule
