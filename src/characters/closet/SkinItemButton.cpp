/*
 * Keeps at most one button of a kind selected without any list that knows them all. Each button
 * listens to one static event, and the one that is tapped or highlighted raises it with itself as
 * sender. Buttons of the same kind then compare themselves with the sender.
 */
#include "characters/closet/SkinItemButton.h"

namespace FittingScene {

COMPONENT(SkinItemButton, Component, Button_OnClick, Highlight)

static Event<SkinItemButton&> somethingSelected;

void SkinItemButton::OnCreated() {
    somethingSelected.Add(this, &SkinItemButton::SkinItemButton_OnSucceededClick);
}

void SkinItemButton::OnShown() { SetSelectedState(false); }

void SkinItemButton::SetSelectedState(bool selected) { state->SetSelected(selected); }

void SkinItemButton::Button_OnClick() {
    if (state->IsSelected()) return;
    OnSucceededClick.Raise(itemType, skin);
    somethingSelected.Raise(*this);
}

void SkinItemButton::Highlight() {
    if (!state->IsSelected()) somethingSelected.Raise(*this);
}

void SkinItemButton::SkinItemButton_OnSucceededClick(SkinItemButton& sender) {
    // Acts only where something changes: the sender turns on, the one selected before turns off,
    // the others stay untouched.
    if (sender.itemType == itemType && state->IsSelected() != (&sender == this))
        SetSelectedState(&sender == this);
}

void SkinItemButton::SetActiveIfNotHidden(bool value) {
    // Changing kinds must not bring back what `SetHiddenState` took away; `false` still goes
    // through.
    if (value && isHidden) return;
    if (value && TakesOff()) object->SetSiblingIndex(0);
    if (value && resourceBilling->ResourceType() != GameResources::ResourceType::Diamonds)
        object->SetSiblingIndex(1);
    object->SetActive(value);
}

void SkinItemButton::SetHiddenState() {
    isHidden = true;
    object->SetActive(false);
}

} // namespace FittingScene
