#include "foundation/spare/widgets/checks/CheckBoxButtonPanel.h"

namespace Additions::RetractableUI::Checks {

COMPONENT(CheckBoxButton, Component, Click)
COMPONENT(CheckBoxButtonPanel, RetractablePanel, DefaultSelectedButton)

void CheckBoxButtonPanel::Init(std::vector<Ref<CheckBoxButton>> buttons) {
    buttonList = std::move(buttons);
    for (const Ref<CheckBoxButton>& button : buttonList)
        button->OnClick.Add(this, &CheckBoxButtonPanel::SelectButton);
    defaultBox = Resources::Load<Engine::Sprite>(defaultButtonPath);
    selectBox = Resources::Load<Engine::Sprite>(selectButtonPath);
}

void CheckBoxButtonPanel::SelectButton(CheckBoxButton& button) {
    if (currentButton) currentButton->SetImage(defaultBox);
    button.SetImage(selectBox);
    currentButton = &button;
    OnButtonClick.Raise(button);
}

} // namespace Additions::RetractableUI::Checks
